import { test as base, expect, request } from '@playwright/test';

import type { LoggedRequest } from '../dev/gateway/requestLog.ts';
import { startWorld } from '../dev/gateway/world.ts';

type Pixel = [name: string, value: string][];
type TelemetryEvent = { name: string; event_id: string; props: Record<string, unknown> };
type Request = Omit<LoggedRequest, 'query'> & { query: Record<string, string> };
type Log = { requests: Request[]; events: TelemetryEvent[]; pixels: Pixel[] };

/** A fault of the gateway, as its own switches describe it. */
type Fault = {
  path: string;
  method?: string;
  times?: number;
  status?: number;
  body?: unknown;
  delayMs?: number;
  lose?: boolean;
};

export type World = Awaited<ReturnType<typeof openWorld>>;

/** App, gateway and games of one journey alone, with the gateway's switches and its log. */
async function openWorld(appDir: string) {
  const { port, close } = await startWorld({ port: 0, appDir, log: () => {} });
  const gateway = `vzk.localhost:${port}`;
  const control = await request.newContext({
    baseURL: `http://127.0.0.1:${port}`,
    extraHTTPHeaders: { host: gateway, 'x-dev-gateway': '1' },
  });

  async function change(method: string, path: string, data?: unknown): Promise<void> {
    const answer = await control.fetch(`/__dev/${path}`, { method, data });
    expect(answer.status(), `${method} ${path}`).toBe(200);
  }

  const readLog = async (): Promise<Log> => (await control.get('/__dev/log')).json();

  return {
    appOrigin: `http://localhost:${port}`,
    gatewayOrigin: `http://${gateway}`,
    pageOrigin: (slug: string) => `http://play-${slug}.${gateway}`,

    addFault: (fault: Fault) => change('POST', 'faults', fault),
    clearFaults: () => change('DELETE', 'faults'),
    changeGame: (slug: string, row: { hidden?: boolean; pageStatus?: number }) =>
      change('PATCH', `games/${slug}`, row),
    setGems: (user: string, gems: number) => change('PATCH', `users/${user}`, { gems }),
    /** What the next purchases in the phone's store come to. */
    planPurchases: (...outcomes: string[]) => change('PUT', 'store', { outcomes }),
    /** How the next ads end; the last outcome stays. */
    planAds: (...outcomes: string[]) => change('PUT', 'ads', { outcomes }),
    /** What these apps answer the next questions of a sign-in; the last outcome stays. */
    planSignIns: (provider: 'apple' | 'wechat', ...outcomes: string[]) =>
      change('PUT', provider, { outcomes }),
    /** A new account and a session of it. */
    async signInPlayer(): Promise<{ token: string; identity: string }> {
      const data = { platform: 'pgs', payload: { serverAuthCode: 'player' } };
      return (await control.post('/dovex/auth/platform', { data })).json();
    },
    /** The same by phone: the app can't renew this session by itself. */
    async signInByPhone(phone: string): Promise<string> {
      await control.post('/dovex/auth/sms/send', { data: { phone } });
      const data = { phone, code: await this.smsCode(phone), shell_origin: 'journey' };
      return (await (await control.post('/dovex/auth/sms/verify', { data })).json()).token;
    },
    /** The gateway forgets the session; the app doesn't know yet. */
    async endSession(token: string): Promise<void> {
      const headers = { authorization: `Bearer ${token}` };
      expect((await control.post('/dovex/auth/logout', { headers })).status()).toBe(200);
    },
    /** The code that was last sent to a phone, as the gateway's console shows it. */
    async smsCode(phone: string): Promise<string> {
      const { codes }: { codes: { phone: string; code: string }[] } = await (
        await control.get('/__dev/sms')
      ).json();
      return codes.findLast((sent) => sent.phone === phone)?.code ?? '';
    },
    clearLog: () => change('DELETE', 'log'),

    /** The requests for a path of the gateway, in order of arrival. */
    async requests(path: string): Promise<Request[]> {
      const { requests } = await readLog();
      return requests.filter((entry) => entry.host === gateway && entry.path === path);
    },
    /** The addresses at which a game's page was opened to be played. */
    async opens(slug: string): Promise<URLSearchParams[]> {
      const { requests } = await readLog();
      return requests
        .filter(({ host }) => host === `play-${slug}.${gateway}`)
        .map(({ query }) => new URLSearchParams(query))
        .filter((query) => query.has('chrome'));
    },
    events: async () => (await readLog()).events,
    pixels: async () => (await readLog()).pixels,

    async close() {
      await control.dispose();
      await close();
    },
  };
}

export const test = base.extend<{ world: World; appDir: string }>({
  /** The build that is opened. */
  appDir: ['dist-web', { option: true }],
  world: async ({ appDir }, provide) => {
    const world = await openWorld(appDir);
    await provide(world);
    await world.close();
  },
  baseURL: ({ world }, provide) => provide(world.appOrigin),
});

export { expect };

/** The first value that a pixel carries under a name. */
export const valueOf = (pixel: Pixel, name: string): string | undefined =>
  pixel.find(([key]) => key === name)?.[1];
