import type { ReferrerReader } from '../installReferrer';

/** Absent until a test puts one in. */
export const fakeInstallReferrer: { read: ReferrerReader | null } = { read: null };

export const installReferrerReader = (): ReferrerReader | null => fakeInstallReferrer.read;
