import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';

/** The browser form of the app, built for the local world. */
export const LOCAL_PORT = 8080;

const root = path.resolve(import.meta.dirname, '..');
const outDir = path.join(root, 'dist-web');
const stamp = path.join(outDir, '.built-from');
const sources = ['src', 'assets', 'index.ts', 'app.config.ts', 'package-lock.json'];

/** The settings that point the app at the gateway of this machine. */
const buildEnv = (port: number) => ({
  ...process.env,
  EXPO_PUBLIC_BUILD_RECORD: JSON.stringify({
    gatewayOrigin: `http://vzk.localhost:${port}`,
    playHost: `play.vzk.localhost:${port}`,
    pixelEndpoint: `http://vzk.localhost:${port}/pixel.jpg`,
    tfInternal: '1',
  }),
});

function fingerprint(): string {
  const hash = createHash('sha256');
  const add = (file: string) => {
    const full = path.join(root, file);
    if (statSync(full).isDirectory()) {
      for (const name of readdirSync(full).sort()) add(path.join(file, name));
    } else if (!/\.test\.tsx?$/.test(file)) {
      hash.update(file).update(readFileSync(full));
    }
  };
  sources.forEach(add);
  return hash.digest('hex');
}

/** Builds when the sources changed since the last build. One build serves every port. */
export function ensureWebBuild(): string {
  const wanted = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return outDir;
  console.log('Building the app for the browser…');
  const { status } = spawnSync(
    'expo',
    ['export', '--platform', 'web', '--output-dir', 'dist-web'],
    {
      cwd: root,
      env: { ...buildEnv(LOCAL_PORT), CI: '1' },
      stdio: ['ignore', 'ignore', 'inherit'],
    },
  );
  if (status !== 0) throw new Error('The browser build failed; its messages stand above.');
  writeFileSync(stamp, wanted);
  return outDir;
}

/** Starts the bundler with live reload; the local world passes the app's requests on to it. */
export async function startLiveBuild(port: number): Promise<{ appPort: number }> {
  const appPort = port + 1;
  const bundler = spawn('expo', ['start', '--port', String(appPort)], {
    cwd: root,
    env: buildEnv(port),
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  process.on('exit', () => bundler.kill());
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit(0));
  bundler.on('exit', (code) => process.exit(code ?? 1));
  for (;;) {
    const up = await fetch(`http://localhost:${appPort}/status`).then(
      (answer) => answer.ok,
      () => false,
    );
    if (up) return { appPort };
    await new Promise((resolve) => setTimeout(resolve, 250));
  }
}
