import { clock } from '@/data/clock';
import { requestGateway } from '@/data/http/gatewayRequest';
import { filledText } from '@/data/http/jsonFields';

/** A session that the gateway gave without asking the user. Its token is not stored yet. */
export type PlatformCredential = { token: string; identity: string; displayName?: string };

export type ExchangeFailure = { reason: string; elapsedMs: number; message?: string };

type Exchange = {
  origin: string;
  /** The platform's short word, such as "pgs". */
  platform: string;
  payload: Record<string, unknown>;
  deviceId?: string;
  guestToken?: string;
  displayName?: string;
  timeoutMs?: number;
  onFail?(failure: ExchangeFailure): void;
};

const PLATFORM_EXCHANGE_TIMEOUT_MS = 8000;

/** Trades a platform's proof of who the player is for a session. */
export async function exchangePlatformCredential(
  exchange: Exchange,
): Promise<PlatformCredential | undefined> {
  const { origin, platform, payload } = exchange;
  const startedMs = clock.monotonic();

  const fail = (reason: string, message?: string): undefined => {
    const elapsedMs = Math.round(clock.monotonic() - startedMs);
    try {
      exchange.onFail?.({ reason, elapsedMs, ...(message ? { message } : null) });
    } catch {
      // The exchange has failed either way.
    }
  };

  const answer = await requestGateway('/dovex/auth/platform', {
    origin,
    timeoutMs: exchange.timeoutMs ?? PLATFORM_EXCHANGE_TIMEOUT_MS,
    body: {
      platform,
      payload,
      deviceId: exchange.deviceId || undefined,
      guestToken: exchange.guestToken || undefined,
      displayName: exchange.displayName || undefined,
    },
  });
  if (answer.kind === 'timeout') return fail('timeout');
  if (answer.kind === 'network') {
    return fail('network', answer.message.split('\n')[0]?.slice(0, 120));
  }
  if (!answer.ok) return fail(`http:${answer.status}`);

  const token = filledText(answer.body.token);
  if (!token) return fail('bad-body');
  const displayName = filledText(answer.body.display_name);
  return {
    token,
    identity: filledText(answer.body.identity) ?? `${platform}:unknown`,
    ...(displayName ? { displayName } : null),
  };
}
