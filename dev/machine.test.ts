/** @jest-environment node */
import { spawnSync } from 'node:child_process';
import { copyFileSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

/**
 * Each test gets its own project root. The spaces in its name make sure that the scripts cope with
 * such paths.
 */
let home: string;
beforeEach(() => {
  home = mkdtempSync(path.join(tmpdir(), 'a folder of games '));
  const bin = path.join(home, 'node_modules/.bin');
  for (const folder of [bin, path.join(home, 'dev')]) mkdirSync(folder, { recursive: true });
  // machine.mjs takes the folder above its own as the root, so these copies work on the temporary
  // home and not on the real project.
  for (const file of ['start.mjs', 'machine.mjs']) {
    copyFileSync(path.join(__dirname, file), path.join(home, 'dev', file));
  }
  // Children search node_modules/.bin first, so these scripts answer instead of the real tools and
  // print how they were called.
  for (const tool of ['npm', 'node']) {
    writeFileSync(path.join(bin, tool), `#!/bin/sh\necho ${tool} "$@"\n`, { mode: 0o755 });
  }
});
afterEach(() => rmSync(home, { recursive: true }));

/** `npm start`, on a Node that takes itself for another. */
function start(platform: string, version: string) {
  const machine = Object.entries({ platform, arch: 'x64', versions: { node: version } });
  const disguise = machine.map(
    ([name, value]) => `Object.defineProperty(process,'${name}',{value:${JSON.stringify(value)}})`,
  );
  // The real Node runs here. The --import code runs before start.mjs, so the version check already
  // sees the changed process.
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    ['--import', `data:text/javascript,${disguise.join(';')}`, path.join(home, 'dev/start.mjs')],
    { encoding: 'utf8' },
  );
  return { status, lines: (stdout + stderr).trim().split('\n') };
}

test.each([
  ['linux', '20.10.0'],
  ['darwin', '22.18.0'],
])('on %s with Node %s the packages are installed, then the world starts', (platform, version) => {
  const { status, lines } = start(platform, version);
  // The first line is the notice that an installation begins: home has no lock file of installed
  // packages.
  expect(lines.slice(1)).toEqual([expect.stringMatching(/^npm ci/), 'node dev/serve.ts']);
  expect(status).toBe(0);
});

test('an old Node is named, and nothing is installed', () => {
  expect(start('darwin', '22.17.1')).toEqual({
    status: 1,
    lines: ['Node 22.17.1 is too old: install Node 24, or 22 from 22.18 on.'],
  });
});
