/*
 * Hands its children on as they are, without a view around them.
 */
import type { ReactNode } from 'react';

export const TapFilter = ({ children }: { children: ReactNode }): ReactNode => children;
