/*
 * Runs the release tools as child processes in a temporary project made of links, and compares the
 * Android files and the snapshot they write with what the settings ask for. One helper spawns a
 * command; two others wrap it and differ in the exit code they demand. The tests share that
 * project and one folder for their own files, and a prebuild replaces the Android project of the
 * one before it. The checks of single values at the end call readSettings directly, without a
 * child process.
 */
import assert from 'node:assert/strict';
import { execFile, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { after, test } from 'node:test';
import { promisify } from 'node:util';

import { root } from '../exportApp.ts';
import { GAME_TABLE } from '../gateway/gameTable.ts';
import { startTestWorld } from '../gateway/testWorld.ts';
import { readSettings } from './settings.ts';

/** What the settings of a release make of the Android project, in a copy that nobody works in. */
const project = mkdtempSync(path.join(tmpdir(), 'arcade-'));
// Removing the folder takes away the links in it, not the files they lead to.
after(() => rmSync(project, { recursive: true }));
// android is not linked, so prebuild generates a new one inside the temporary folder and leaves
// the developer's own alone.
for (const name of readdirSync(root)) {
  if (/^(android|ios|dist-.*|\..*)$/.test(name)) continue;
  symlinkSync(path.join(root, name), path.join(project, name));
}
/** What the tests make stays apart: under the other names lie files of the real project. */
const made = path.join(project, '.made');
// The loop above links no name that begins with a dot, so this one is still free.
mkdirSync(made);

type Settings = Record<string, string>;

/**
 * GAMES_SNAPSHOT is emptied so that a value from the developer's shell does not count; the test's
 * own settings come last and can set it again. Other variables of the shell do pass through.
 */
function start(command: string, args: string[], settings: Settings) {
  const env = { ...process.env, CI: '1', GAMES_SNAPSHOT: '', ...settings };
  return spawnSync(command, args, { cwd: project, env, encoding: 'utf8' });
}

/**
 * Expects success and gives back stderr, because warnings of a run that succeeded are read from
 * there.
 */
function run(command: string, args: string[], settings: Settings = {}) {
  const { status, stderr } = start(command, args, settings);
  assert.equal(status, 0, stderr);
  return stderr;
}

/**
 * Expects exit code 1 exactly. A child that a signal ended has the status null and fails the
 * assertion too.
 */
function faultOf(command: string, args: string[], settings: Settings) {
  const { status, stderr } = start(command, args, settings);
  assert.equal(status, 1, stderr);
  return stderr;
}

/**
 * With --clean the android folder is made anew, so read() shows what the latest prebuild wrote.
 * Call this before read().
 */
const prebuild = (settings: Settings) =>
  run('expo', ['prebuild', '--platform', 'android', '--no-install', '--clean'], settings);
const read = (file: string) => readFileSync(path.join(project, 'android/app', file), 'utf8');

/**
 * The origin ends in a slash on purpose: the manifest must still name the bare host, gateway.test.
 */
const HOSTS = {
  EXPO_PUBLIC_GATEWAY_ORIGIN: 'https://gateway.test/',
  EXPO_PUBLIC_PLAY_HOST: 'play.gateway.test',
  EXPO_PUBLIC_MAKER_WEB_HOST: 'www.maker.test',
};
const UPDATES = { ...HOSTS, EXPO_PUBLIC_UPDATES_URL: 'https://updates.test/manifest.json' };

test('a release has its key, its number, its links and signed updates', () => {
  const [keys, certificates] = ['keys', 'certificates'].map((name) => path.join(made, name));
  run('expo-updates', [
    'codesigning:generate',
    ...['--key-output-directory', String(keys)],
    ...['--certificate-output-directory', String(certificates)],
    ...['--certificate-validity-duration-years', '10'],
    ...['--certificate-common-name', 'Arcade'],
  ]);
  // Holds just the fields that isForThisApp follows: client, client_info, android_client_info,
  // package_name.
  const services = path.join(made, 'google-services.json');
  const android_client_info = { package_name: 'com.ferrowindinc.lumbradonow' };
  writeFileSync(services, JSON.stringify({ client: [{ client_info: { android_client_info } }] }));
  prebuild({
    ...UPDATES,
    GOOGLE_SERVICES_FILE: services,
    UPDATES_CERTIFICATE: `${certificates}/certificate.pem`,
    ANDROID_VERSION_CODE: '57',
    ANDROID_UPLOAD_KEYSTORE_PASSWORD: 'not-for-files',
  });
  const gradle = read('build.gradle');
  assert.match(gradle, /versionCode 57\n/);
  assert.match(gradle, /release \{\s+signingConfig = signingConfigs.upload/);
  // The password was in the environment of the prebuild. Gradle looks it up by name when it
  // builds, so its value must not end up in the generated file.
  assert.doesNotMatch(gradle, /not-for-files/);
  // [^}]+ allows no closing brace between the two calls, so both stand in the same block, with
  // forgetUsedLink first.
  assert.match(
    read('src/main/java/com/ferrowindinc/lumbradonow/MainActivity.kt'),
    /forgetUsedLink\(this, savedInstanceState\)[^}]+super\.onCreate/,
  );
  const manifest = read('src/main/AndroidManifest.xml');
  assert.match(manifest, /android:host="gateway.test" android:pathPrefix="\/arcade"/);
  assert.match(manifest, /default_notification_icon" android:resource="@drawable\/notif/);
  assert.match(manifest, /updates.ENABLED" android:value="true"/);
  // The manifest carries the text of the certificate itself, not the path that the setting gave.
  assert.match(manifest, /updates.CODE_SIGNING_CERTIFICATE" android:value="-----BEGIN CERT/);
  // The file exists and is valid PEM, but it is a key, so it does not parse as a certificate.
  const asCertificate = { UPDATES_CERTIFICATE: `${keys}/private-key.pem` };
  assert.throws(() => readSettings(asCertificate, false), /UPDATES_CERTIFICATE must be/);
});

test("updates that nobody signs stay off, and the build's record counts like the settings", () => {
  // HOSTS names a gateway as well. The manifest must show recorded.test, so the record wins over
  // the setting.
  const record = { gatewayOrigin: 'https://recorded.test', updatesUrl: 'https://updates.test/m' };
  const said = prebuild({ ...HOSTS, EXPO_PUBLIC_BUILD_RECORD: JSON.stringify(record) });
  // prebuild demands exit code 0, so a certificate that is not set brings a warning and does not
  // stop the build.
  assert.match(said, /Updates stay off: UPDATES_CERTIFICATE is missing/);
  const manifest = read('src/main/AndroidManifest.xml');
  assert.match(manifest, /updates.ENABLED" android:value="false"/);
  assert.match(manifest, /android:host="recorded.test" android:pathPrefix="\/arcade"/);
});

const takeSnapshot = path.join(root, 'dev/release/takeSnapshot.ts');

test('the games that ship with a release are those of its gateway on that day', async () => {
  const world = await startTestWorld();
  // Puts the test world behind a real port, since the script under test fetches over HTTP from
  // another process. Only the address and this one header are passed on.
  const gateway = createServer(async ({ url = '', headers }, answer) => {
    const internal = String(headers['x-talvo-internal-build']);
    answer.end((await world.call(url, { headers: { 'x-talvo-internal-build': internal } })).bytes);
  });
  // Port 0 lets the system choose a free one, which is known only once the server listens.
  await once(gateway.listen(0), 'listening');
  const { port } = gateway.address() as AddressInfo;
  // The file must lie under the folder that expo runs in, because isSnapshot refuses paths outside
  // it.
  const file = path.join(made, 'games.json');
  // EXPO_PUBLIC_GATEWAY_ORIGIN takes https alone. The local http origin therefore comes in through
  // the build's record, whose fields only have to be texts.
  const settings = {
    GAMES_SNAPSHOT: file,
    EXPO_PUBLIC_BUILD_RECORD: JSON.stringify({ gatewayOrigin: `http://localhost:${port}` }),
    EXPO_PUBLIC_MAKER_WEB_HOST: HOSTS.EXPO_PUBLIC_MAKER_WEB_HOST,
    EXPO_PUBLIC_PLAY_HOST: HOSTS.EXPO_PUBLIC_PLAY_HOST,
    EXPO_PUBLIC_STORE_FREEZE_DATE: '2999-01-01',
  };
  // This has to be asynchronous: the gateway answers from this very process, and spawnSync would
  // block it while the child waits for an answer.
  await promisify(execFile)('node', [takeSnapshot], { env: { ...process.env, ...settings } });
  gateway.close();
  await world.close();
  const { plays, landing } = JSON.parse(readFileSync(file, 'utf8'));
  const slugs = (rows: { slug: string }[]) => rows.map(({ slug }) => slug).sort();
  // A hidden store game is left out here and so falls among the others below, just as snapshotText
  // puts hidden rows under landing.
  const inStore = Object.entries(GAME_TABLE)
    .filter(([, { stage, hidden }]) => stage === 'store' && !hidden)
    .map(([slug]) => slug);
  assert.deepEqual(slugs(plays), inStore.sort());
  // Ads lead to the others too, even to those that only testers see.
  const others = Object.keys(GAME_TABLE).filter((slug) => !inStore.includes(slug));
  assert.deepEqual(slugs(landing), others.sort());
  assert.match(plays[0].playUrl, /^http:\/\/play-/);
  run('prettier', ['--check', file]);

  // Without the freeze date the same settings make a beta build, which the store snapshot taken
  // above no longer fits.
  const forTesters = { ...settings, EXPO_PUBLIC_STORE_FREEZE_DATE: '' };
  assert.match(
    faultOf('expo', ['prebuild', '--platform', 'android'], forTesters),
    /GAMES_SNAPSHOT has the store games of .+, but this build has the beta games of /,
  );
});

test('a snapshot that fails says why in one line', () => {
  const take = (settings: Settings) => faultOf('node', [takeSnapshot], settings);
  // Without the m flag, ^ and $ hold for the whole of stderr, and the dot in the next pattern
  // matches no line break. A stack trace would fail both.
  assert.match(take({ GAMES_SNAPSHOT: '' }), /^GAMES_SNAPSHOT must name the file to write\.\n$/);
  // none.json does not exist, and need not: the script leaves GAMES_SNAPSHOT out when it checks
  // the settings.
  const offline = { ...HOSTS, GAMES_SNAPSHOT: path.join(made, 'none.json') };
  assert.match(take(offline), /^The gateway does not answer at https:.+\n$/);
});

test('an empty setting is absent, and a release needs its hosts', () => {
  const empty = { ...HOSTS, ADMOB_ANDROID_APP_ID: '', EXPO_PUBLIC_PLAY_HOST: '' };
  assert.equal(readSettings(empty, false).ADMOB_ANDROID_APP_ID, undefined);
  // The fault follows the heading directly and ends the message, so it is the only one.
  assert.throws(() => readSettings(empty, true), /:\nEXPO_PUBLIC_PLAY_HOST is missing\.$/);
  const record = JSON.stringify({ playHost: 'play.vzk.localhost:8080' });
  // Passes by not throwing: the playHost of the record makes up for the empty setting.
  readSettings({ ...empty, EXPO_PUBLIC_BUILD_RECORD: record }, true);
});

// Each row is a name and the values it must refuse. Some come close: 2026-02-30 has the right
// digits but is no day, package.json is JSON without the fields looked for, and assets is a
// folder.
for (const [name, ...values] of [
  ['ANDROID_VERSION_CODE', '0', '1.5', 'x'],
  ['ADMOB_ANDROID_APP_ID', 'ca-app-pub-3940256099942544/3347511713'],
  ['EXPO_PUBLIC_ADJUST_EVENT_TOKENS_ANDROID', 'play_start', 'play_start=abc123;publish=def456'],
  ['EXPO_PUBLIC_BUILD_RECORD', 'playHost=play.gateway.test', '[]', '{"region":1}'],
  ['EXPO_PUBLIC_GATEWAY_ORIGIN', 'http://gateway.test', 'gateway.test', 'https://a.example/b'],
  ['EXPO_PUBLIC_MAKER_WEB_HOST', 'https://maker.test', 'maker.example', 'maker.example:8080'],
  ['EXPO_PUBLIC_PLAY_HOST', 'gateway.test', 'play.games.example'],
  ['EXPO_PUBLIC_STORE_FREEZE_DATE', '12.10.2026', '2026-13-45', '2026-02-30', '2026-10-12T00'],
  ['GAMES_SNAPSHOT', 'no/such/file', 'package.json'],
  ['GOOGLE_SERVICES_FILE', 'no/such/file', 'package.json', 'assets'],
] as const) {
  test(`${name} is refused when it is malformed`, () => {
    for (const value of values) {
      // As a release, these settings also lack hosts, so an error comes in any case. Only the name
      // together with the quoted value proves that this value was refused.
      const isNamed = ({ message }: Error) =>
        message.includes(`${name} must be `) && message.includes(`, not "${value}"`);
      assert.throws(() => readSettings({ [name]: value }, true), isNamed);
    }
  });
}
