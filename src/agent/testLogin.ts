// Nothing calls this yet: the agent's sign-in for testers will.
/**
 * Test logins: fictional numbers that the gateway keeps, and the one code it takes for them. Both are
 * settings of the build without a default, and no build of the arcade holds them.
 */
export const TEST_POOL: readonly string[] = (process.env.EXPO_PUBLIC_AGENT_TEST_PHONES ?? '')
  .split(',')
  .map((phone: string) => phone.trim())
  .filter(Boolean);

export const DEFAULT_TEST_OTP = (process.env.EXPO_PUBLIC_AGENT_TEST_OTP ?? '').trim();

const TURN_MS = 12 * 60 * 1000;

/** The numbers take turns. Undefined when the build has none. */
export const pickTestPhone = (nowMs: number): string | undefined =>
  TEST_POOL[Math.floor(nowMs / TURN_MS) % TEST_POOL.length];
