import type { GmsStatusModule } from '../gmsStatus';

/** Absent until a test puts one in. */
export const fakeGms: { module: GmsStatusModule | null } = { module: null };

export const loadGmsStatus = (): GmsStatusModule | null => fakeGms.module;
