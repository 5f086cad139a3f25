import { installPackages, run } from './machine.mjs';

// Everything that must hold, on a machine that has only Node and npm.
installPackages();
run('tsc', ['--noEmit']);
run('eslint', ['.', '--max-warnings', '0']);
run('prettier', ['--check', '--log-level', 'warn', '.']);
run('jest', []);
await import('./journeys.mjs');
