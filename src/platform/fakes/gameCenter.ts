/*
 * Null, as at first, stands for a device without the module.
 */
import type { GameCenter } from '../gameCenter';

export const fakeGameCenter: { module: GameCenter | null } = { module: null };

export const loadGameCenter = (): GameCenter | null => fakeGameCenter.module;
