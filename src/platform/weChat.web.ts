import { nextOutcome } from './localWorld';
import type { WeChat } from './weChat';

/** A browser has no WeChat, so this one plays it for the local world, which says how its user decides. */
const ERROR_CODES = new Map<unknown, number>([
  ['approved', 0],
  ['cancelled', -2],
  ['denied', -4],
]);

const listeners = new Set<(result: unknown) => void>();

export const loadWeChat = (): WeChat | null => ({
  register: async () => true,
  isInstalled: async () => (await nextOutcome('wechat')) !== 'absent',
  async requestAuth(_scope, state) {
    const errCode = ERROR_CODES.get(await nextOutcome('wechat'));
    const result = { state, errCode, code: errCode === 0 ? 'dev-player' : undefined };
    // "silent": the user stays in WeChat and decides nothing.
    if (errCode !== undefined) setTimeout(() => listeners.forEach((listener) => listener(result)));
    return true;
  },
  onAuthResult(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
});
