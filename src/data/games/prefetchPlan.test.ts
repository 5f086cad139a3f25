/*
 * Checks how the plan for a game's page is made, against a fake gateway that is installed anew
 * before each test. The budget is tried on planFromManifest alone, which needs no network. The
 * other tests go through discoverPlan, which asks for the manifest first and reads the page and
 * its scripts only when that yields nothing usable, so the answers must be set up before the call.
 */
import { installFakeGateway } from '@/data/http/fakeGateway';

import { discoverPlan, planFromManifest } from './prefetchPlan';

const PAGE = 'https://play-a.gw.test/';

let gateway: ReturnType<typeof installFakeGateway>;
beforeEach(() => {
  gateway = installFakeGateway();
});
afterEach(() => jest.restoreAllMocks());

test.each([
  [6_000_000, ['1.js'], 4_000_000],
  [16_000_000, ['1.js', '2.js', '3.js'], 8_000_000],
])('a budget of %i bytes', (budget, files, bytes) => {
  // The sizes are 4, 3 and 1 MB in this order. With 6 MB the second item would make 7 MB, and the
  // plan ends there although the 1 MB item would still fit; with 16 MB all three are taken, 8 MB
  // in sum.
  const items = [4, 3, 1].map((mb, at) => ({ u: `${PAGE}${at + 1}.js`, b: mb * 1_000_000 }));
  expect(planFromManifest(PAGE, { items }, budget)).toMatchObject({
    urls: [PAGE, ...files.map((file) => PAGE + file)],
    bytes,
  });
});

test('only what lies on the host of the page counts', async () => {
  const items = [
    null,
    { u: 5 },
    { u: 'https://cdn.test/x.js', b: 1 },
    { u: 'http://play-a.gw.test/x.js', b: 1 },
    { u: PAGE, b: 10 },
    { u: `${PAGE}f.woff2`, m: 'cors' },
  ];
  gateway.answer('/downloads/vzk-prefetch/a.json', { body: { v: 1, items } });
  await expect(discoverPlan(PAGE)).resolves.toEqual({
    pageUrl: PAGE,
    urls: [PAGE, `${PAGE}f.woff2`],
    corsUrls: [`${PAGE}f.woff2`],
    bytes: 10,
    source: 'manifest',
  });
});

test('the page is fetched at the address that will be opened, and not at its bare one too', async () => {
  // The item matches the opened address without its query, so its 10 bytes count but no second
  // address is added. Those bytes alone keep the plan from falling back to the page.
  const opened = `${PAGE}?chrome=shell&lang=en`;
  gateway.answer('/downloads/vzk-prefetch/a.json', { body: { v: 1, items: [{ u: PAGE, b: 10 }] } });
  await expect(discoverPlan(opened)).resolves.toMatchObject({ urls: [opened], bytes: 10 });
});

const MARKUP = `<!doctype html><title>Game</title>
  <LINK rel='stylesheet' HREF=a.css><link rel="icon" href="icon.png">
  <link rel="preload" as="font" href="/f.woff2" crossorigin>
  <script type="module" src="./app.js?v=1"></script><script>var src="no.js"</script>
  <script src="http://other.test/x.js"></script><script src="gone.js"></script>`;

test.each([
  ['no manifest', { status: 404 }],
  ['a manifest of another version', { body: { v: 2, items: [{ u: `${PAGE}x.js` }] } }],
  ['a manifest of nothing', { body: { v: 1, items: [] } }],
])('with %s the page tells what it loads', async (_name, manifest) => {
  gateway.answer('/downloads/vzk-prefetch/a.json', manifest);
  gateway.answer(PAGE, { body: MARKUP });
  gateway.answer(`${PAGE}app.js`, { body: `import"./chunk-1.js";x('./a/b.js')` });
  gateway.answer(`${PAGE}gone.js`, 'no network');
  // Each script is followed at once by its chunks, then come the other assets. './a/b.js' is no
  // chunk, as a chunk's name holds no further slash, and gone.js stays listed though its text
  // can't be read.
  const [app, chunk] = [`${PAGE}app.js?v=1`, `${PAGE}chunk-1.js`];
  await expect(discoverPlan(PAGE)).resolves.toEqual({
    pageUrl: PAGE,
    urls: [PAGE, app, chunk, `${PAGE}gone.js`, `${PAGE}a.css`, `${PAGE}f.woff2`],
    corsUrls: [`${PAGE}f.woff2`, app, chunk],
  });
});

test('a page without end is cut, and one that cannot be reached fails', async () => {
  const page = 'https://elsewhere.test/';
  const scripts = Array.from({ length: 30 }, (_, at) => `<script src="${at}.js"></script>`);
  gateway.answer(page, { body: scripts.join('') });
  const { urls } = await discoverPlan(page);
  // The page and the scripts 0 to 22 make 24 addresses.
  expect([urls.length, urls.at(-1)]).toEqual([24, `${page}22.js`]);
  // A host that doesn't begin with "play-" has no manifest name, so the gateway isn't asked.
  expect(gateway.requestsTo('/downloads')).toEqual([]);

  gateway.answer(page, 'no network');
  await expect(discoverPlan(page)).rejects.toThrow('Network request failed');
});
