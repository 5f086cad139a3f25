/*
 * Leaves the browser without attribution: its loader answers null, as where the native half is
 * missing.
 */
import type { AttributionSdk } from './attributionSdk';

export const loadAttributionSdk = (): AttributionSdk | null => null;
