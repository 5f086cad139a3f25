/*
 * Gives null at once, and as its import is of a type alone, the browser loads no expo-application.
 */
import type { ReferrerReader } from './installReferrer';

export const installReferrerReader = (): ReferrerReader | null => null;
