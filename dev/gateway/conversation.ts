import type { User } from './accounts.ts';
import type { ThreadWorld } from './threads.ts';

/** One open socket, as its conversation sees it. */
export type Peer = {
  user: User;
  send: (message: unknown) => void;
  /** Whether the gateway turns away whoever says hello now. */
  isUnwelcome: () => boolean;
};

export type Conversation = {
  onMessage: (message: unknown) => void;
  onClose: () => void;
};

export type Converse = (world: ThreadWorld, peer: Peer) => Conversation;
