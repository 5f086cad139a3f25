import { spawnSync } from 'node:child_process';
import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  realpathSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

/**
 * Checks the types of the local modules without an Android SDK. The compiler reads React Native's and
 * Expo's own sources beside ours. Those lack most of Android, so only what it says of our files counts.
 */
const root = path.resolve(import.meta.dirname, '../..');
const modules = path.join(root, 'modules');

const LIBRARIES = [
  'expo-modules-core/android/src/main/java',
  'expo-modules-core/android/src/withoutCompose',
  'react-native/ReactAndroid/src/main/java',
  'react-native-webview/android/src/main/java',
  'react-native-webview/android/src/newarch',
];

/** The folder of the package that npm has put on the path. */
function findCompiler(): string {
  const folders = process.env.PATH?.split(path.delimiter) ?? [];
  for (const folder of folders) {
    try {
      return path.resolve(realpathSync(path.join(folder, 'kotlinc-js')), '../..');
    } catch {
      // not here
    }
  }
  throw new Error('Start this with "npm run check:kotlin", which brings the compiler.');
}

/** Java wants a file for each public type. */
function writePlatform(folder: string): void {
  const [, ...packages] = readFileSync(
    path.join(import.meta.dirname, 'platform.txt'),
    'utf8',
  ).split(/^package (?=.*;$)/m);
  for (const [, name = '', types = ''] of packages.map(
    (text) => /^(.*);\n([^]*)$/.exec(text) ?? [],
  )) {
    const notes = name === 'androidx.annotation' ? '' : 'import androidx.annotation.*;';
    const place = path.join(folder, ...name.split('.'));
    mkdirSync(place, { recursive: true });
    for (const type of types.trim().split(/\n(?=public )/)) {
      const title = /(?:class|interface) (\w+)/.exec(type)?.[1];
      writeFileSync(path.join(place, `${title}.java`), `package ${name};\n${notes}\n${type}\n`);
    }
  }
}

function compile(sources: string[], out: string): string[] {
  const lib = path.join(findCompiler(), 'lib');
  const jars = (...names: string[]) =>
    names.map((name) => path.join(lib, `${name}.jar`)).join(path.delimiter);
  const shared = [
    'kotlin-stdlib',
    'kotlin-reflect',
    'kotlinx-coroutines-core-jvm',
    'annotations-13.0',
  ];
  const { error, stderr } = spawnSync(
    'java',
    [
      '-Xmx3g',
      ...['-cp', jars('kotlin-compiler', 'kotlin-script-runtime', ...shared)],
      'org.jetbrains.kotlin.cli.jvm.K2JVMCompiler',
      ...['-no-stdlib', '-no-reflect', '-Xreport-all-warnings'],
      ...['-cp', jars(...shared), '-d', out],
      ...sources,
    ],
    { cwd: root, encoding: 'utf8', maxBuffer: 1 << 28 },
  );
  if (error) throw new Error(`Java 17 is needed: ${error.message}`);
  return stderr.split('\n');
}

const work = mkdtempSync(path.join(tmpdir(), 'kotlin-'));
try {
  writePlatform(work);
  // Must be refused: else a compiler that gave up early would look like a clean result.
  const canary = path.join(work, 'Canary.kt');
  writeFileSync(canary, 'val canary: String = android.os.SystemClock.elapsedRealtime()\n');
  const said = compile(
    [
      ...readdirSync(modules).map((name) => path.join(modules, name, 'android/src/main/java')),
      work,
      ...LIBRARIES.map((folder) => path.join(root, 'node_modules', folder)),
    ],
    path.join(work, 'out'),
  );
  // The compiler names files by their way from the folder that it runs in.
  const ours = said.filter((line) => path.resolve(root, line).startsWith(modules));
  const isThrough = said.some((line) => line.startsWith(canary) && line.includes('error:'));
  if (ours.length > 0) console.error(ours.join('\n'));
  else if (!isThrough) console.error(`The compiler gave up:\n${said.slice(0, 20).join('\n')}`);
  else console.log('The Kotlin of the local modules is sound.');
  process.exitCode = isThrough && ours.length === 0 ? 0 : 1;
} finally {
  rmSync(work, { recursive: true });
}
