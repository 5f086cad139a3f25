import { NS } from '@/data/storage/kv';

// Read once before any test runs: reading them takes longer than a test may.
import './lifecycleTelemetry';
import './pixelIdentity';

/** For tests: a start of the app in a fresh process, which finds what an earlier one has stored. */

const GATEWAY = 'https://gateway.test';
const PIXEL = 'https://pixel.test/pixel.jpg';

type Stored = { entries: Map<string, string>; secure: Map<string, string> };
type Pixel = Record<string, string>;
/** What the gateway knows of a token; nothing means that it does not answer. */
type Accounts = Map<string, { user_id: string; account_user_id?: string }>;

export function fakeLaunch(before?: Stored) {
  jest.clearAllTimers();
  jest.resetModules();
  const load = <T extends object>(path: string): T => jest.requireActual<T>(path);
  const record = load<typeof import('@/data/build/buildRecord')>('@/data/build/buildRecord');
  jest.doMock('@/data/build/buildRecord', () => ({
    ...record,
    GENERATED_ENV: { ...record.GENERATED_ENV, gatewayOrigin: GATEWAY, pixelEndpoint: PIXEL },
  }));
  jest.doMock('@/data/build/brand.gen', () => ({
    ...load<object>('@/data/build/brand.gen'),
    ADJUST_APP_TOKEN_ANDROID: 'abcdefgh1234',
  }));

  const stores = load<typeof import('@/platform/fakes/keyValueStore')>(
    '@/platform/fakes/keyValueStore',
  );
  const { fakeSecureEntries: secure } = load<typeof import('@/platform/fakes/secureStore')>(
    '@/platform/fakes/secureStore',
  );
  const entries = stores.fakeEntries(NS);
  before?.entries.forEach((value, key) => entries.set(key, value));
  before?.secure.forEach((value, key) => secure.set(key, value));

  const pixels: Pixel[] = [];
  const accounts: Accounts = new Map();
  const introspected: string[] = [];
  const uploads: string[] = [];
  globalThis.fetch = jest.fn(async (url: string, init?: RequestInit) => {
    if (url.startsWith(PIXEL)) {
      pixels.push(Object.fromEntries(new URL(url).searchParams));
    } else if (url === `${GATEWAY}/dovex/auth/introspect`) {
      const token = new Headers(init?.headers).get('authorization')?.slice('Bearer '.length) ?? '';
      introspected.push(token);
      const account = accounts.get(token);
      if (!account) throw new Error('offline');
      return new Response(JSON.stringify(account));
    } else {
      uploads.push(url);
    }
    return new Response();
  }) as typeof fetch;

  return {
    entries,
    secure,
    pixels,
    accounts,
    introspected,
    uploads,
    attribution: load<typeof import('@/platform/fakes/attributionSdk')>(
      '@/platform/fakes/attributionSdk',
    ),
    appState: load<typeof import('@/platform/fakes/appState')>('@/platform/fakes/appState'),
    session: load<typeof import('@/data/session/sessionStore')>('@/data/session/sessionStore'),
    lifecycle: load<typeof import('@/data/signals/appLifecycle')>('@/data/signals/appLifecycle'),
    epoch: load<typeof import('@/data/signals/backgroundEpoch')>('@/data/signals/backgroundEpoch'),
    telemetry: load<typeof import('./lifecycleTelemetry')>('./lifecycleTelemetry'),
    identity: load<typeof import('./pixelIdentity')>('./pixelIdentity'),
  };
}
