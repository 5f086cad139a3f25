import { startTestWorld } from '../gateway/testWorld.ts';

const HOST = 'gateway.test';

/** The local world's gateway, for a phone whose app believes it at another address. */
export async function startGateway() {
  const world = await startTestWorld();
  const answer: typeof fetch = async (input, { method, headers, body, signal } = {}) => {
    const { host, pathname, search } = new URL(String(input));
    if (host !== HOST) throw new TypeError(`Nobody answers at ${host}.`);
    const {
      status,
      bytes,
      text,
      headers: answered,
    } = await world.call(pathname + search, {
      method,
      headers: Object.fromEntries(new Headers(headers)),
      body: typeof body === 'string' ? JSON.parse(body) : undefined,
    });
    signal?.throwIfAborted();
    const type = answered['content-type'] ?? 'text/plain';
    // The gateway names the pages of games by its own address.
    const content = /json/.test(type)
      ? text.replaceAll(
          new RegExp(`http://([a-z.-]*)vzk.localhost:${world.port}`, 'g'),
          `https://$1${HOST}`,
        )
      : new Uint8Array(bytes);
    return new Response(status === 204 ? null : content, {
      status,
      headers: { 'content-type': type },
    });
  };
  return { ...world, fetch: answer };
}
