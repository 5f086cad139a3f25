import { isRecord } from '@/data/http/jsonFields';
import { createSignal } from '@/data/signals/signal';

import { isGuestSession } from '@/data/session/sessionKind';

/** Tells that the gateway refused something because the user is only a guest and has to sign in. */
const loginRequired = createSignal();

export const subscribeLoginRequiredSignal = loginRequired.subscribe;

// --- refused requests

export function detectLoginRequiredSignal(body: unknown): boolean {
  if (!isRecord(body) || !isRecord(body.signal)) return false;
  const { login_required, loginRequired, type, kind } = body.signal;
  return (
    login_required === true ||
    loginRequired === true ||
    type === 'login_required' ||
    kind === 'login_required'
  );
}

/** Takes the body of any failed answer. */
export function noteLoginRequiredCandidate(body: unknown): void {
  if (isGuestSession() && detectLoginRequiredSignal(body)) loginRequired.emit();
}

export function noteHostLoginRequested(): boolean {
  if (!isGuestSession()) return false;
  loginRequired.emit();
  return true;
}

// --- failed tools of an agent's conversation

const TOOL_MARKS = [
  /"(type|kind)"\s*:\s*"login_required"/,
  /"login_required"\s*:\s*true/,
  /guest_assetgen_login_required/,
];

function jsonText(value: unknown): string | undefined {
  try {
    return JSON.stringify(value);
  } catch {
    return undefined;
  }
}

export function detectLoginRequiredInToolFailure(params: unknown): boolean {
  if (!isRecord(params) || !isRecord(params.item)) return false;
  const { status, errorCode, errorMessage, result, error } = params.item;
  if (status !== 'failed' && typeof errorMessage !== 'string') return false;
  const text = [
    ...[errorCode, errorMessage].filter((part) => typeof part === 'string'),
    ...[result, error].map(jsonText),
  ].join('\n');
  return TOOL_MARKS.some((mark) => mark.test(text));
}

export function noteLoginRequiredToolFailureFrames(frames: readonly { params?: unknown }[]): void {
  if (!isGuestSession()) return;
  if (frames.some((frame) => detectLoginRequiredInToolFailure(frame.params))) loginRequired.emit();
}
