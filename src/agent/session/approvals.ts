import { isRecord } from '@/data/http/jsonFields';

import { askText, textOrEmpty } from './askText';

/** Leave that the agent asks for: to run a command, to change files, to let a tool act. */

export const APPROVAL_METHOD_SUFFIX = '/requestApproval';
const COMMAND_MAX_LENGTH = 160;
const MAX_SHELLS = 3;

type ApprovalKind = 'fileChange' | 'mcp' | 'command';

export type DecodedApproval = {
  kind: ApprovalKind;
  itemId: string;
  turnId: string;
  command: string;
  cwd: string;
  reason: string;
  paths: string[];
};

export const isApprovalRequestMethod = (method: string): boolean =>
  method.endsWith(APPROVAL_METHOD_SUFFIX);

export function approvalKindOf(method: string): ApprovalKind {
  if (/fileChange|applyPatch/.test(method)) return 'fileChange';
  return /mcp|elicitation/.test(method) ? 'mcp' : 'command';
}

const IN_SHELL = /^\s*(?:\S*\/)?(?:bash|sh|zsh)\s+-l?c\s+(['"])([\s\S]*)\1\s*$/;

/** What a person wants to read: the command, not the shells it is wrapped in. */
function readableCommand(raw: unknown): string {
  let command = askText(raw).trim();
  for (let shells = 0; shells < MAX_SHELLS; shells += 1) {
    const inner = IN_SHELL.exec(command)?.[2];
    if (inner === undefined) break;
    command = inner.trim();
  }
  return command.slice(0, COMMAND_MAX_LENGTH);
}

export function decodeApprovalRequest(
  method: string,
  params: Record<string, unknown>,
): DecodedApproval {
  const { itemId, turnId, cwd, reason, paths, call } = params;
  return {
    kind: approvalKindOf(method),
    itemId: textOrEmpty(itemId),
    turnId: textOrEmpty(turnId),
    command: readableCommand(params.command ?? (isRecord(call) ? call.command : undefined)),
    cwd: textOrEmpty(cwd),
    reason: textOrEmpty(reason),
    paths: Array.isArray(paths) ? paths.filter((path) => typeof path === 'string') : [],
  };
}

/** The decision goes to the agent as it is. */
export const encodeApprovalReply = (kind: ApprovalKind, decision: unknown) =>
  kind === 'mcp' ? { action: decision, content: null } : { decision };
