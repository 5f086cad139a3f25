import { createContext, useContext } from 'react';

/** A window without notches and bars. */
export const SafeAreaInsetsContext = createContext({ top: 0, bottom: 0, left: 0, right: 0 });

export const useSafeAreaInsets = () => useContext(SafeAreaInsetsContext);
