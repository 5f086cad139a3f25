/** @jest-environment node */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { brotliDecompressSync } from 'node:zlib';
import { startTestWorld } from './testWorld.ts';
import type { TestWorld } from './testWorld.ts';
import { startWorld } from './world.ts';

/**
 * The build is a folder inside this one, so that a file can lie next to it, one step outside of
 * what may be served.
 */
const root = mkdtempSync(path.join(tmpdir(), 'world-'));
const appDir = path.join(root, 'build');
/**
 * "0a" 16 times gives 32 hex digits, the look of a file named after its content. The test of the
 * app's files expects it to be cached as immutable.
 */
const script = `main-${'0a'.repeat(16)}.js`;
let world: TestWorld;

beforeAll(async () => {
  mkdirSync(appDir);
  writeFileSync(path.join(root, 'secret.txt'), 'secret');
  writeFileSync(path.join(appDir, 'index.html'), '<html><head></head><body>the app</body></html>');
  writeFileSync(path.join(appDir, script), 'const gateway = "http://vzk.localhost:8080";');
  writeFileSync(path.join(appDir, 'favicon.ico'), 'icon of the brand');
  world = await startTestWorld(appDir);
});
afterAll(async () => {
  await world.close();
  rmSync(root, { recursive: true });
});

test.each([
  '127.0.0.1',
  'example.com',
  'play.vzk.localhost',
  'play-a.b.vzk.localhost',
  'x.localhost',
])('the host %s is refused', async (name) => {
  // The port is the right one, so it is the name alone that leads to the refusal.
  expect((await world.call('/', { host: `${name}:${world.port}` })).status).toBe(421);
});

test('a taken port is told in words', async () => {
  // The world from `beforeAll` holds this port. The error gets a new message but keeps its code,
  // so callers can still tell it apart.
  await expect(startWorld({ port: world.port, appDir })).rejects.toMatchObject({
    code: 'EADDRINUSE',
    message: expect.stringContaining(`Port ${world.port} is taken`),
  });
});

test('the gateway opens itself to the app alone, refusals included', async () => {
  const app = `http://localhost:${world.port}`;
  const ask = (origin: string, method = 'GET') =>
    world.call('/dovex/settings', { method, headers: { origin } });
  // Without a token the answer is 401. It must carry the CORS headers all the same, or the browser
  // would hide the status from the app.
  const refusal = await ask(app);
  expect(refusal.status).toBe(401);
  expect(refusal.headers).toMatchObject({
    'access-control-allow-origin': app,
    'access-control-expose-headers': 'x-gems-verify-reason, Retry-After, Content-Length',
    vary: 'Origin',
  });
  expect(refusal.headers['access-control-allow-credentials']).toBeUndefined();
  const preflight = await ask(app, 'OPTIONS');
  expect(preflight.headers['access-control-allow-methods']).toContain('PATCH');
  expect(preflight.headers['access-control-allow-headers']).toContain('authorization');
  // A foreign preflight is answered as well, but without the allowing header, and that makes the
  // browser hold back the real request.
  const foreign = await ask('http://example.com', 'OPTIONS');
  expect(foreign.headers['access-control-allow-origin']).toBeUndefined();
});

test("the gateway's own pages have the app's icon", async () => {
  const { status, text } = await world.call('/favicon.ico', { host: 'gateway' });
  expect([status, text]).toEqual([200, 'icon of the brand']);
});

test('no foreign page changes anything', async () => {
  const signIn = (origin: string) =>
    world.call('/dovex/auth/guest', {
      method: 'POST',
      headers: { origin },
      body: { deviceId: 'x' },
    });
  const gateway = `vzk.localhost:${world.port}`;
  // "null" is what a sandboxed frame sends as its origin. A game page is refused although its host
  // ends in the gateway's own.
  for (const origin of ['https://evil.test', 'null', `http://play-sky-stack.${gateway}`])
    expect((await signIn(origin)).status).toBe(403);
  expect((await signIn(`http://${gateway}`)).status).toBe(200);
});

test('a body that is too large is refused', async () => {
  // The JSON around the text adds 15 bytes, so 1,000,016 are sent.
  const answer = await world.post('/dovex/auth/guest', { deviceId: 'x'.repeat(1_000_001) });
  expect(answer.status).toBe(413);
});

test("the app's routes load its page, its files come compressed for this port", async () => {
  // Paths that are no files get the page, so that the app can route them itself. A missing script
  // gets 404 instead, as HTML in its place would fail to run.
  for (const route of ['/', '/arcade', '/artifacts/abcd']) {
    expect((await world.call(route, { host: 'app' })).text).toContain('the app');
  }
  expect((await world.call('/missing.js', { host: 'app' })).status).toBe(404);

  const load = (encoding: string) =>
    world.call(`/${script}`, { host: 'app', headers: { 'accept-encoding': encoding } });
  const compressed = await load('gzip, br');
  // The file on disk names port 8080. The answer must name the port of this world, so the text is
  // replaced before it is compressed. Brotli is chosen although gzip stands first in the header.
  const text = `const gateway = "http://vzk.localhost:${world.port}";`;
  expect(compressed.headers['cache-control']).toContain('immutable');
  expect(brotliDecompressSync(compressed.bytes).toString()).toBe(text);
  expect((await load('identity')).bytes.toString()).toBe(text);
});

test.each(['/../secret.txt', '/..%2fsecret.txt', '/%2e%2e/secret.txt', '/x/../../secret.txt'])(
  '%s does not leave the build',
  async (address) => {
    // The path is decoded once before the file is looked up, so "/..%2fsecret.txt" turns into
    // "/../secret.txt". `call` sends each spelling unchanged, whereas a URL object would already
    // have resolved the dots.
    const answer = await world.call(address, { host: 'app' });
    expect([answer.status, answer.text.includes('secret')]).toEqual([404, false]);
  },
);
