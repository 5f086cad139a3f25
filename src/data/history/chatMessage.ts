/** What a conversation is made of once its frames are read. */
export type HistoryChatMessage = {
  from: 'user' | 'agent';
  /** None for what user and agent say. */
  kind?: 'machine' | 'plan' | 'notice';
  text?: string;
  /** What else the agent said on the way to its answer. */
  reasoning?: string;
  dot?: true;
  /** Hours and minutes on the device's clock; empty when unknown. */
  at: string;
  atMs?: number;
  /** The same at every reading of the same frames. */
  mkey: string;
  machine?: MachineSummary;
  plan?: HistoryPlan;
  notice?: TurnNotice;
  /** The id that the sender's device gave it. */
  cid?: string;
  /** Data addresses. */
  images?: string[];
  author?: GuestAuthor;
};

export type MachineItem = {
  kind: 'edit' | 'exec' | 'subagent';
  label: string;
  meta: string;
  ok: boolean;
};

/** What the agent did with tools. Counts of nothing are left out. */
export type MachineSummary = {
  status: 'done' | 'failed';
  counts: { run?: number; edited?: number; subagents?: number };
  elapsedLabel: string;
  items: MachineItem[];
};

export type HistoryPlan = { steps: unknown[]; explanation?: string };

/** Why a turn failed. */
export type TurnNotice = {
  turnId: string;
  reason: string;
  message: string;
  /** When there is quota again, in the gateway's own measure. */
  resetsAt?: number;
  /** The error as JSON. */
  errorDetail?: string;
};

export type GuestAuthor = { kind: 'guest'; name: string; userId?: string };
