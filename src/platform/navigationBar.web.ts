/*
 * Gives null, so callers need no check of the platform itself.
 */
import type { NavigationBar } from './navigationBar';

export const loadNavigationBar = (): NavigationBar | null => null;
