import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

/** What the commands need of the machine: the installed packages, the right Node and a browser. */
export const root = fileURLToPath(new URL('..', import.meta.url));

const bin = path.join(root, 'node_modules', '.bin');
const installedLock = 'node_modules/.package-lock.json';

/** Children find the project's own tools first, the bundled Node among them. */
const childEnv = {
  ...process.env,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  PATH: `${bin}${path.delimiter}${process.env.PATH}`,
};

const packagesOf = (lockFile) =>
  JSON.parse(readFileSync(path.join(root, lockFile), 'utf8')).packages;

/** npm notes what it has installed, whoever asked for it. Packages of other systems are left out there. */
function hasAllPackages() {
  if (!existsSync(path.join(root, installedLock))) return false;
  const installed = packagesOf(installedLock);
  return Object.entries(packagesOf('package-lock.json')).every(
    ([place, { version, optional }]) =>
      place === '' || (installed[place] ? installed[place].version === version : optional),
  );
}

/** The tools are TypeScript, run as it is. Where npm brings a newer Node along, any will do. */
function checkNode() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  const isNewEnough = major > 22 || (major === 22 && minor >= 18);
  if (isNewEnough || (process.platform === 'linux' && process.arch === 'x64')) return;
  console.error(`Node ${process.versions.node} is too old: install Node 24, or 22 from 22.18 on.`);
  process.exit(1);
}

export function installPackages() {
  checkNode();
  if (hasAllPackages()) return;
  console.log('Installing the packages of package-lock.json…');
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel', 'error']);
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
    console.log('Installing Chromium for the journeys, with apt-get…');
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
