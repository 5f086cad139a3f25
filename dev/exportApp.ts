import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { listGames } from './gateway/games.ts';
import { snapshotText } from './release/snapshot.ts';

export const root = path.resolve(import.meta.dirname, '..');

const SOURCES = [
  'src',
  'assets',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'dev/gateway/gameTable.ts',
];

// Android's JavaScript stays readable: a phone would get bytecode instead, which only a phone can run.
const PLATFORM_OPTIONS = { web: [], android: ['--no-bytecode', '--no-minify'] };

type BuildRecord = Record<string, string> & { gatewayOrigin: string };

/** What tells a build of its gateway and, as in a release, of the games there. */
export function gatewaySettings(buildRecord: BuildRecord): Record<string, string> {
  const { gatewayOrigin: origin } = buildRecord;
  const snapshot = path.join(root, `.expo/games-${new URL(origin).host.replace(/\W/g, '-')}.json`);
  mkdirSync(path.dirname(snapshot), { recursive: true });
  writeFileSync(snapshot, snapshotText({ origin, stage: 'beta', games: listGames(origin) }));
  return { EXPO_PUBLIC_BUILD_RECORD: JSON.stringify(buildRecord), GAMES_SNAPSHOT: snapshot };
}

type Export = {
  platform: keyof typeof PLATFORM_OPTIONS;
  outDir: string;
  /** What the app is told at build time. */
  buildRecord?: BuildRecord;
  /** Settings that are variables of its own. */
  settings?: Record<string, string>;
  project?: string;
};

export function exportApp({
  platform,
  outDir,
  buildRecord,
  settings,
  project = root,
}: Export): string {
  const out = path.join(root, outDir);
  const { status, stderr } = spawnSync(
    'expo',
    ['export', '--platform', platform, '--output-dir', out, ...PLATFORM_OPTIONS[platform]],
    {
      cwd: project,
      env: {
        ...process.env,
        ...settings,
        ...(buildRecord && gatewaySettings(buildRecord)),
        CI: '1',
      },
      stdio: ['ignore', 'ignore', 'pipe'],
      encoding: 'utf8',
    },
  );
  if (status !== 0) throw new Error(`The ${platform} build failed.\n${stderr}`);
  return out;
}

/** Tells whether the sources or the settings of a build have changed. */
function fingerprint({ buildRecord, settings }: Export): string {
  const publicSettings = Object.entries({ ...process.env, ...settings })
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_') && name !== 'EXPO_PUBLIC_BUILD_RECORD')
    .sort();
  const hash = createHash('sha256').update(JSON.stringify([publicSettings, buildRecord]));
  const add = (file: string) => {
    const full = path.join(root, file);
    if (statSync(full).isDirectory()) {
      for (const name of readdirSync(full).sort()) add(path.join(file, name));
    } else if (!/\.test\.tsx?$/.test(file)) {
      hash.update(file).update(readFileSync(full));
    }
  };
  SOURCES.forEach(add);
  return hash.digest('hex');
}

/** Builds when something changed since the last build. */
export function exportWhenChanged(wanted: Export): string {
  const stamp = path.join(root, wanted.outDir, '.built-from');
  const sources = fingerprint(wanted);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === sources) return path.dirname(stamp);
  console.log(`Building the app for ${wanted.platform}…`);
  const out = exportApp(wanted);
  writeFileSync(stamp, sources);
  return out;
}
