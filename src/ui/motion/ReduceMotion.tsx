import { createContext, useContext, useState, type ReactNode } from 'react';
import { ReducedMotionConfig, ReduceMotion } from 'react-native-reanimated';

import { useReduceMotion } from './motion';

const Setting = createContext(false);

/** Whether to do without motion, for the many small parts of a screen: they share the root's answer. */
export const useIsStill = (): boolean => useContext(Setting);

/** Has everything inside follow the system's setting while the app runs. */
export function FollowReduceMotion({ children }: { children: ReactNode }) {
  const isStill = useReduceMotion();
  const [wasStill, setWasStill] = useState(false);
  if (isStill && !wasStill) setWasStill(true);
  return (
    <Setting value={isStill}>
      {/* By itself the library keeps to what was set when the app started. */}
      {wasStill && (
        <ReducedMotionConfig mode={isStill ? ReduceMotion.Always : ReduceMotion.Never} />
      )}
      {children}
    </Setting>
  );
}
