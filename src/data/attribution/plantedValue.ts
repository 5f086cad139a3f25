import { E2E_INJECTION_ENABLED } from '@/data/build/env';

/** What an automation build finds in a global in place of the platform's answer; nothing in any other build. */
export const plantedValue = (name: `e2e${string}`): unknown =>
  E2E_INJECTION_ENABLED ? Reflect.get(globalThis, name) : undefined;
