import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { createHash } from 'node:crypto';
import path from 'node:path';

/** What the commands need of the machine: the installed packages, the right Node and a browser. */
export const root = path.resolve(
  import.meta.dirname ?? path.dirname(new URL(import.meta.url).pathname),
  '..',
);

const bin = path.join(root, 'node_modules', '.bin');
const installMark = path.join(root, 'node_modules', '.installed-from');

/** Children find the project's own tools first, the bundled Node among them. */
const childEnv = {
  ...process.env,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  PATH: `${bin}${path.delimiter}${process.env.PATH}`,
};

export function installPackages() {
  const wanted = createHash('sha256')
    .update(readFileSync(path.join(root, 'package-lock.json')))
    .digest('hex');
  if (existsSync(installMark) && readFileSync(installMark, 'utf8') === wanted) return;
  console.log('Installing packages…');
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel', 'error']);
  writeFileSync(installMark, wanted);
}

/** Runs a tool to its end; a failure ends this process with the tool's own exit code. */
export function run(command, args, env = {}) {
  const { status, error } = spawnSync(command, args, {
    cwd: root,
    env: { ...childEnv, ...env },
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (error) throw error;
  if (status !== 0) process.exit(status ?? 1);
}

/** Hands this process over to another command: its output, its signals, its exit code. */
export function handOver(command, args, env = {}) {
  const child = spawn(command, args, {
    cwd: root,
    env: { ...childEnv, ...env },
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  // The terminal sends Ctrl-C to the child too; this process only waits for it.
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
  child.on('exit', (code) => process.exit(code ?? 1));
}

const findOnPath = (name) => {
  const { status, stdout } = spawnSync('which', [name], { encoding: 'utf8' });
  return status === 0 ? stdout.trim() : null;
};

const findChromium = () =>
  process.env.CHROMIUM_PATH ??
  ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
    .map(findOnPath)
    .find(Boolean);

/** The path of a Chromium; on Debian and its kin one is installed when there is none. */
export function chromiumPath() {
  const found = findChromium();
  if (found) return found;
  if (findOnPath('apt-get')) {
    console.log('Installing Chromium…');
    const asRoot = process.getuid?.() === 0 ? [] : ['sudo'];
    for (const args of [
      ['apt-get', 'update', '-qq'],
      ['apt-get', 'install', '-y', '-qq', '--no-install-recommends', 'chromium'],
    ]) {
      const [command, ...rest] = [...asRoot, ...args];
      run(command, rest, { DEBIAN_FRONTEND: 'noninteractive' });
    }
    const installed = findChromium();
    if (installed) return installed;
  }
  console.error('The browser journeys need Chromium: install it, or name it in CHROMIUM_PATH.');
  process.exit(1);
}
