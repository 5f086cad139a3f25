/*
 * Drives the agent client inside a browser page against the local gateway, with the browser's own
 * fetch, timers and WebSocket. A route turns each requested TypeScript source into a module the
 * page can import. The test sets up that route, loads the page, fetches a guest session and then
 * runs the client through a thread, a remote turn and two lists. Only a plain object of results
 * returns to Node, where it is compared.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';

import type { Page } from '@playwright/test';
import ts from 'typescript';

import { expect, test } from './world.ts';
import type { World } from './world.ts';

/**
 * The agent client in a real browser. The app does not load it, so its own files are served beside the
 * app, one by one, with their types taken out.
 */
async function serveSources(page: Page): Promise<void> {
  await page.route('**/sources/**', async (route) => {
    // A request for /sources/agent/DovexClient reads src/agent/DovexClient.ts.
    const file = new URL(route.request().url()).pathname.replace('/sources/', 'src/');
    const source = readFileSync(path.resolve(`${file}.ts`), 'utf8');
    const { outputText } = ts.transpileModule(source, {
      compilerOptions: { module: ts.ModuleKind.ESNext, target: ts.ScriptTarget.ES2022 },
    });
    // Browsers can't resolve '@/', so '@/x' becomes '/sources/x', which leads back to this route.
    const body = outputText.replaceAll("from '@/", "from '/sources/");
    await route.fulfill({ contentType: 'text/javascript', body });
  });
  // A browser has no process, and a module reading process.env would throw. Init scripts take
  // effect from the next navigation on, so serveSources must run before page.goto.
  await page.addInitScript('globalThis.process = { env: {} }');
}

async function signIn(page: Page, world: World): Promise<string> {
  return page.evaluate(async (origin) => {
    const answer = await fetch(`${origin}/dovex/auth/guest`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ deviceId: 'browser' }),
    });
    return (await answer.json()).token;
  }, world.gatewayOrigin);
}

test('the agent client speaks with the gateway from a browser', async ({ page, world }) => {
  await serveSources(page);
  await page.goto('/');
  const token = await signIn(page, world);
  const seen = await page.evaluate(
    async ([origin, session]) => {
      const load = (file: string) => import(`/sources/agent/${file}`);
      const { DovexClient } = await load('DovexClient');
      const { RcSyncWsClient } = await load('historyStream/RcSyncWsClient');
      const { sendRemoteControlTurn } = await load('desk/remoteControl');

      // A browser's own functions, given as they are.
      const client = new DovexClient({
        gatewayOrigin: origin,
        fetch,
        timers: { setTimeout, clearTimeout, now: Date.now },
        rand: Math.random,
      });
      await client.loginWithToken(session);
      const threadId = await client.startThread();
      const stream = new RcSyncWsClient({
        url: `${origin.replace('http', 'ws')}/rt/sync`,
        token: session,
        peerId: 'browser',
        log: () => {},
      });
      await stream.connect();
      const target = { deskId: 'desk-1', threadId };
      const sent = await sendRemoteControlTurn({ origin, token: session, target, text: 'hello' });
      // Looks once per frame until the stream reports 4 as this thread's head. The loop has no
      // limit of its own; if the number never comes, the test's timeout ends it.
      while (stream.threadHeads().get(threadId) !== 4) await new Promise(requestAnimationFrame);
      const { models } = await client.fetchModelCatalog();
      const threads = await client.listThreads();
      stream.close();
      client.close();
      return { sent, threads: threads.length, models: models.length };
    },
    [world.gatewayOrigin, token] as const,
  );
  expect(seen).toEqual({
    sent: { intent: 'start', deduped: false, queued: false },
    threads: 1,
    models: 3,
  });
});
