import { execFile } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { promisify } from 'node:util';

const root = path.resolve(import.meta.dirname, '../..');

/** React Native and Expo themselves; no list of linked packages names them. */
const CORE_PACKAGES = ['react-native', 'expo-modules-core'].map((name) =>
  path.join(root, 'node_modules', name),
);

async function linkedPackages(command: string): Promise<string[]> {
  const args = [command, '--platform', 'android', '--json'];
  const { stdout } = await promisify(execFile)('expo-modules-autolinking', args, {
    cwd: root,
    maxBuffer: 64 * 1024 * 1024,
  });
  return Array.from(stdout.matchAll(/"sourceDir":"([^"]+)"/g), ([, folder = '']) =>
    folder.replace(/\/android$/, ''),
  );
}

const NATIVE_SOURCE = /\.(kt|java|h|cpp)$/;
const MODULE_SPEC = /(^|\/)(Native\w+)\.[jt]s$/;
const NOT_ANDROID = /(^|\/)(node_modules|ios|apple|lib|build|__tests__)\//;

function addNames(folder: string, names: Set<string>): void {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(
    (file) => !NOT_ANDROID.test(file),
  );
  const read = (file: string) => readFileSync(path.join(folder, file), 'utf8');

  const classes = new Set<string>();
  for (const source of files.filter((file) => NATIVE_SOURCE.test(file)).map(read)) {
    for (const [, quoted, classed] of source.matchAll(/"([A-Za-z][\w$]*)"|\b([A-Z]\w*)::class/g))
      names.add(quoted ?? classed ?? '');
    for (const [name] of source.matchAll(/\bNative\w+?(?=(Cxx)?Spec\b)/g)) classes.add(name);
  }
  // Many modules get their name from the JavaScript that describes them: the class `NativeThingSpec`
  // is made from `NativeThing.ts`.
  for (const file of files.filter((name) => classes.has(MODULE_SPEC.exec(name)?.[2] ?? ''))) {
    const asked = /TurboModuleRegistry\s*\.get\w*(?:<\w+>)?\(\s*'(\w+)'/.exec(read(file));
    if (asked?.[1]) names.add(asked[1]);
  }
}

/**
 * Every name that the native code of the Android app knows. A module or view that isn't here can't be
 * there either.
 */
export async function linkedNames(): Promise<Set<string>> {
  const linked = await Promise.all(['resolve', 'react-native-config'].map(linkedPackages));
  const names = new Set<string>();
  for (const folder of new Set([...CORE_PACKAGES, ...linked.flat()])) addNames(folder, names);
  return names;
}
