import { chromiumPath, installPackages, run } from './machine.mjs';

// The journeys alone: `npm run e2e -- play` runs those of one file.
installPackages();
run('playwright', ['test', ...process.argv.slice(2)], { CHROMIUM_PATH: chromiumPath() });
