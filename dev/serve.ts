import { parseArgs } from 'node:util';

import { ensurePetCareBuild, ensureWebBuild, LOCAL_PORT, startLiveBuild } from './webBuild.ts';
import { startWorld } from './gateway/world.ts';

/** The whole local world in one process: the app, its gateway and the game pages. */
const { values } = parseArgs({
  options: {
    port: { type: 'string' },
    live: { type: 'boolean', default: false },
    'pet-care': { type: 'boolean', default: false },
  },
});
/** What the agent client's builds sign in with during tests. */
const testPhones = process.env.EXPO_PUBLIC_AGENT_TEST_PHONES?.split(',').map((phone: string) =>
  phone.trim(),
);
const testCode = process.env.EXPO_PUBLIC_AGENT_TEST_OTP;
const testLogin = testPhones && testCode ? { phones: testPhones, code: testCode } : undefined;
const port = Number(values.port ?? process.env.PORT ?? LOCAL_PORT);

async function main(): Promise<void> {
  const buildOnce = values['pet-care'] ? ensurePetCareBuild : ensureWebBuild;
  const app = values.live ? await startLiveBuild(port) : { appDir: buildOnce() };
  await startWorld({ port, ...app, testLogin, log: console.log });
  console.log(`\n  The arcade is open: http://localhost:${port}\n`);
}

main().catch((error: unknown) => {
  const taken = error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';
  console.error(
    taken ? `Port ${port} is taken. Choose another: npm start -- --port ${port + 10}` : error,
  );
  process.exit(1);
});
