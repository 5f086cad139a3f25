/*
 * Reads the port and the app's folder from the command line, starts the world and prints its two
 * addresses.
 */
import { parseArgs } from 'node:util';
import { startWorld } from './world.ts';

/** Runs the local world alone: `node dev/gateway/main.ts --port 8080 --app dist-web`. */
const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '8080' },
    app: { type: 'string', default: 'dist-web' },
  },
});

try {
  const { port } = await startWorld({ port: Number(values.port), appDir: values.app });
  console.log(`App      http://localhost:${port}`);
  console.log(`Gateway  http://vzk.localhost:${port}`);
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  // Setting the code instead of exiting at once lets the error message be written out first.
  process.exitCode = 1;
}
