import type { WeChat } from '../weChat';

/** Absent, as on every device so far, until a test puts one in. */
export const fakeWeChat: { module: WeChat | null } = { module: null };

export const loadWeChat = (): WeChat | null => fakeWeChat.module;
