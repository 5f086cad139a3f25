import { execFile } from 'node:child_process';
import { globSync } from 'node:fs';
import { stat } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';

import { exportWhenChanged, root } from '../exportApp.ts';

const hermesFolder = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' };

/** The JavaScript of an exported Android app. */
export const bundleIn = (folder: string): string => {
  const [bundle] = globSync('_expo/static/js/android/*.js', { cwd: folder });
  if (!bundle) throw new Error(`There is no Android bundle in ${folder}.`);
  return path.join(folder, bundle);
};

/** The Android app as a release would be, with a gateway that nobody answers for. */
export const buildAndroidApp = (): string =>
  bundleIn(
    exportWhenChanged({
      platform: 'android',
      outDir: 'dist-android',
      buildRecord: {
        gatewayOrigin: 'https://gateway.test',
        playHost: 'play.gateway.test',
        pixelEndpoint: 'https://gateway.test/pixel.jpg',
        tfInternal: '1',
      },
      settings: {
        EXPO_PUBLIC_MAKER_WEB_HOST: 'gateway.test',
        EXPO_PUBLIC_ADJUST_APP_TOKEN_ANDROID: 'attribution1',
      },
    }),
  );

/** Makes the bytecode that a phone runs, which also tells whether its engine takes the bundle. */
export async function compileForPhone(bundle: string, optimise: boolean): Promise<number> {
  const folder = hermesFolder[process.platform as keyof typeof hermesFolder];
  const compiler = path.join(root, 'node_modules/hermes-compiler/hermesc', folder, 'hermesc');
  const out = `${bundle}.hbc`;
  await promisify(execFile)(compiler, [
    '-emit-binary',
    optimise ? '-O' : '-O0',
    '-w',
    '-out',
    out,
    bundle,
  ]);
  return (await stat(out)).size;
}
