/*
 * Builds the app and a small yardstick app, has a separate Node process time their starts, and
 * turns the results into benchmark rows. Starts, figures and bytecode sizes keep one order, the
 * app first and the yardstick second, and the rows depend on it.
 */
import { execFileSync } from 'node:child_process';
import path from 'node:path';

import { buildAndroidApp, bundleIn, compileForPhone } from '../android/build.ts';
import { exportApp } from '../exportApp.ts';
import type { AndroidStart, StartFigures } from './androidStarts.ts';
import type { BenchRow } from './measure.ts';

/** A phone's engine only interprets, and has its bytecode ready before the start. */
const LIKE_A_PHONE = ['--no-opt', '--no-maglev', '--no-sparkplug', '--no-flush-bytecode'];
const FEWER_COLLECTIONS = ['--expose-gc', '--single-threaded-gc', '--min-semi-space-size=128'];

/** Until the games stand on the screen, beside a list of seven rows made with the same libraries. */
export async function measureAndroidStart(): Promise<BenchRow[]> {
  const list = exportApp({
    platform: 'android',
    outDir: 'dist-yardstick-android',
    project: path.join(import.meta.dirname, 'yardstick'),
  });
  const starts: AndroidStart[] = [
    { bundle: buildAndroidApp(), awaitedText: 'Sky Stack' },
    { bundle: bundleIn(list), awaitedText: 'Game 7' },
  ];
  const script = path.join(import.meta.dirname, 'androidStarts.ts');
  // The engine flags must stand before the script, or Node would pass them to it as arguments. Its
  // standard output is parsed as a whole, so the script may print nothing but the JSON.
  const output = execFileSync(
    'node',
    [...LIKE_A_PHONE, ...FEWER_COLLECTIONS, script, JSON.stringify(starts)],
    { encoding: 'utf8' },
  );
  const figures = JSON.parse(output) as StartFigures[];
  const sizes = await Promise.all(starts.map(({ bundle }) => compileForPhone(bundle, true)));
  // Takes the pair by position; a missing figure becomes NaN instead of undefined.
  const row = (what: string, unit: string, [ours = NaN, yardstick = NaN]: number[]): BenchRow => ({
    what,
    unit,
    ours,
    yardstick,
    than: 'small list',
  });
  return [
    row(
      'Android: script time to the games',
      'ms',
      figures.map(({ cpuMs }) => cpuMs),
    ),
    row(
      'Android: loaded until then',
      'modules',
      figures.map(({ modules }) => modules),
    ),
    row(
      'Android: bytecode',
      'kB',
      sizes.map((bytes) => bytes / 1024),
    ),
  ];
}
