import { View, type ViewProps } from 'react-native';

export type FocusedViewProps = ViewProps & { inFront: boolean };

/** As soon as it is in front, it takes the keyboard and the screen reader from what lies beneath. */
export const FocusedView = ({ inFront, ...props }: FocusedViewProps) => (
  <View {...props} hasTVPreferredFocus={inFront} />
);
