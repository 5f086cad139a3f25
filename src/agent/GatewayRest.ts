import { clock } from '@/data/clock';
import { fieldsOf } from '@/data/http/jsonFields';

import { readModelCatalog, type ModelCatalog } from './modelCatalog';
import { defaultFetch, type HttpTransport } from './socket/socketBasics';
import { DEFAULT_TEST_OTP, pickTestPhone, TEST_POOL } from './testLogin';

export type TestLogin = { token: string; phone: string };

/** What the agent client asks the gateway without a socket. */
export class GatewayRest {
  private readonly origin: string;
  private readonly fetch: HttpTransport;

  constructor({ origin, fetch = defaultFetch() }: { origin: string; fetch?: HttpTransport }) {
    this.origin = origin.replace(/\/+$/, '');
    // Called on its own: a browser's `fetch` fails as the method of another object.
    this.fetch = (url, request) => fetch(url, request);
  }

  /** Signs in with a fictional number. Any other is refused before a request is made. */
  async loginTestPool(
    phone = pickTestPhone(clock.now()),
    code = DEFAULT_TEST_OTP,
  ): Promise<TestLogin> {
    if (phone === undefined) throw new Error('no test login: this build has no test numbers');
    if (!TEST_POOL.includes(phone)) {
      throw new Error(
        `refusing non-test phone ${phone}: only fictional TEST_POOL numbers may be used`,
      );
    }
    if (!code) throw new Error('no test login: this build has no code for the test numbers');

    const sent = await this.postJson('/dovex/auth/sms/send', { phone });
    if (sent.status !== 200) {
      throw new Error(`sms/send failed http=${sent.status} for test phone ${phone}`);
    }
    const { status, body } = await this.postJson('/dovex/auth/sms/verify', { phone, code });
    if (status !== 200 || typeof body.token !== 'string' || !body.token) {
      throw new Error(`sms/verify failed http=${status} for test phone ${phone}`);
    }
    return { token: body.token, phone };
  }

  async fetchModelCatalog(token: string): Promise<ModelCatalog> {
    const response = await this.fetch(this.url('/dovex/models'), {
      method: 'GET',
      headers: { authorization: `Bearer ${token}` },
    });
    if (!response.ok) throw new Error(`models failed http=${response.status}`);
    return readModelCatalog(await response.json());
  }

  private url(path: string): string {
    return this.origin + path;
  }

  private async postJson(path: string, fields: Record<string, string>) {
    const response = await this.fetch(this.url(path), {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(fields),
    });
    const body = await response.json().catch(() => undefined);
    return { status: response.status, body: fieldsOf(body) };
  }
}
