/*
 * Reads the options, gets the web app ready and then starts the local world on the chosen port.
 * The app is either built beforehand or served by a live build, and what that step returns is
 * handed on to the world. Errors from any step end in one handler, which prints the message and
 * exits with code 1.
 */
import { parseArgs } from 'node:util';

import { ensurePetCareBuild, ensureWebBuild, LOCAL_PORT, startLiveBuild } from './webBuild.ts';
import { startWorld } from './gateway/world.ts';

/** The whole local world in one process: the app, its gateway and the game pages. */
const OPTIONS = {
  port: { type: 'string' },
  games: { type: 'string', default: '0' },
  live: { type: 'boolean', default: false },
  'pet-care': { type: 'boolean', default: false },
} as const;

function readOptions() {
  // Without the "--" before them, npm takes the options for settings of its own.
  const lost = Object.keys(OPTIONS).find(
    (name) => `npm_config_${name.replace('-', '_')}` in process.env,
  );
  // npm start --live without the separator sets npm_config_live and passes nothing on, so the
  // option would be lost silently.
  if (lost) throw new Error(`Put "--" before the options: npm start -- --${lost}`);
  const { values } = parseArgs({ options: OPTIONS });
  // The option wins over PORT, and PORT over the default. An empty PORT becomes 0 and is refused
  // below.
  const port = Number(values.port ?? process.env.PORT ?? LOCAL_PORT);
  if (!Number.isInteger(port) || port < 1 || port > 65_534) {
    throw new Error('Name a port between 1 and 65534 like this: npm start -- --port 9000');
  }
  // An empty text would turn into 0, so it is made NaN and refused. The default '0' is a text that
  // is not empty and passes.
  const games = Number(values.games || NaN);
  if (!Number.isInteger(games) || games < 0) {
    throw new Error('Name a number of games like this: npm start -- --games 1000');
  }
  return { ...values, port, games };
}

/** What the agent client's builds sign in with during tests. */
const testPhones = process.env.EXPO_PUBLIC_AGENT_TEST_PHONES?.split(',').map((phone: string) =>
  phone.trim(),
);
const testCode = process.env.EXPO_PUBLIC_AGENT_TEST_OTP;
/**
 * Both the phones and the code are needed; with one alone there is no test login.
 */
const testLogin = testPhones && testCode ? { phones: testPhones, code: testCode } : undefined;

async function main(): Promise<void> {
  const { port, games, live, 'pet-care': isPetCare } = readOptions();
  const buildOnce = isPetCare ? ensurePetCareBuild : ensureWebBuild;
  const app = live ? await startLiveBuild(port) : { appDir: buildOnce() };
  await startWorld({ port, ...app, testLogin, listedGames: games, log: console.log });
  console.log(`\n  The arcade is open: http://localhost:${port}\n`);
}

main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});
