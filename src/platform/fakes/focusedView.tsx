/*
 * A plain View; inFront is taken out, since View has no such prop.
 */
import { View } from 'react-native';

import type { FocusedViewProps } from '../focusedView';

export const FocusedView = ({ inFront: _, ...props }: FocusedViewProps) => <View {...props} />;
