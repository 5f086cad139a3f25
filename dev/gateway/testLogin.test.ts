/** @jest-environment node */
import type { DovexClient } from '@/agent/DovexClient';
import { startAgentWorld, type AgentWorld } from './agentWorld.ts';

const PHONES = ['+8613900000001', '+8613900000002'];

let world: AgentWorld;
let client: DovexClient;
/**
 * Neither this list nor the next is emptied between tests. The first test opens no socket, so the
 * second still starts from empty lists.
 */
const sockets: { readyState: number }[] = [];
/** How the earlier sockets stood when a new one was opened. */
const statesBefore: number[][] = [];

beforeEach(async () => {
  world = await startAgentWorld('no-build', { phones: PHONES, code: '246810' });
  process.env.EXPO_PUBLIC_AGENT_TEST_PHONES = PHONES.join();
  process.env.EXPO_PUBLIC_AGENT_TEST_OTP = '246810';
  // The import above is for types alone. With the registry reset, the client's module is evaluated
  // anew, after the variables are set.
  jest.resetModules();
  const agent = jest.requireActual<typeof import('@/agent/DovexClient')>('@/agent/DovexClient');
  client = new agent.DovexClient({
    gatewayOrigin: world.origin,
    fetch: world.fetch,
    webSocket(...given) {
      // Noted before the new socket joins the list, so the first opening records an empty array.
      statesBefore.push(sockets.map(({ readyState }) => readyState));
      const socket = world.webSocket(...given);
      sockets.push(socket);
      return socket;
    },
  });
});
afterEach(async () => {
  client.close();
  delete process.env.EXPO_PUBLIC_AGENT_TEST_PHONES;
  delete process.env.EXPO_PUBLIC_AGENT_TEST_OTP;
  await world.close();
});

test('a sign-in that is closed meanwhile opens nothing', async () => {
  // Not awaited, so that the close comes while the sign-in is under way.
  const login = client.login(PHONES[0]);
  client.close();
  await expect(login).rejects.toThrow('client closed');
  expect(client.sessionToken).toBe('');
  expect(statesBefore).toEqual([]);
});

test('a test number signs in with the code of the build, and one session follows the other', async () => {
  const first = await client.login(PHONES[1]);
  expect(first.phone).toBe(PHONES[1]);
  const second = await client.login(PHONES[0]);
  // Two openings: none stood before the first, and the first was already closing, though not yet
  // closed, at the second.
  expect(statesBefore).toEqual([[], [WebSocket.CLOSING]]);
  expect(client.sessionToken).toBe(second.token);
  expect(await client.listThreads()).toEqual([]);
  expect(world.lines.join()).not.toContain('246810');

  // 201 is a success in HTTP, yet the client takes it for a failure.
  await world.control('POST', 'faults', { path: '/dovex/auth/sms/send', status: 201 });
  await expect(client.login(PHONES[0])).rejects.toThrow(
    `sms/send failed http=201 for test phone ${PHONES[0]}`,
  );
  await world.control('POST', 'faults', { path: '/dovex/auth/sms/verify', body: { token: 5 } });
  await expect(client.login(PHONES[0])).rejects.toThrow('sms/verify failed http=200');
  // Neither failed sign-in replaced the session that was there.
  expect(client.sessionToken).toBe(second.token);
});
