import { globSync, readFileSync } from 'node:fs';
import type { KnipConfig } from 'knip';

/**
 * Finds files, exports and packages that nothing uses. A test is a use of an export, but none of a file.
 * Code may come before its caller when it says so: a file in its first line ("// Nothing calls this yet:
 * the store's screen will."), a single export of a used file by the tag `@uncalled` in its comment. Who
 * calls it takes that away.
 */
const filesThatWait = globSync('src/**/*.{ts,tsx}').filter((file) =>
  /^\/\/ Nothing calls (this|these) yet/.test(readFileSync(file, 'utf8')),
);

const config: KnipConfig = {
  // What ends in "!" belongs to the app; the rest are tools and tests.
  entry: [
    ...filesThatWait.map((file) => `${file}!`),
    'dev/*.mjs',
    'dev/serve.ts',
    'dev/art/reel.mjs',
    'dev/art/render.mjs',
    'dev/bench/run.ts',
    'dev/**/*.check.ts',
    // Jest puts these in the place of the phone's facilities.
    'src/platform/fakes/*',
  ],
  project: [
    'src/**/*.{ts,tsx}!',
    '!src/**/{*.test,fake*}.{ts,tsx}!',
    '!src/platform/fakes/*!',
    'dev/**/*.{ts,mjs}',
    'e2e/**/*.ts',
  ],
  tags: ['-uncalled'],
  treatTagHintsAsErrors: true,
  // One thing may have a name for each of its uses.
  exclude: ['duplicates'],
  ignoreExportsUsedInFile: true,
  // Only the check of the Kotlin modules needs it, and says so.
  ignoreBinaries: ['java'],
  ignoreDependencies: [
    // Named in settings, where they aren't seen.
    '@babel/plugin-transform-dynamic-import',
    // Parts of jest-expo and expo.
    'babel-jest',
    'babel-preset-expo',
    // Comes with react-native-nitro-modules.
    'nitro-core',
  ],
};

export default config;
