import { chromiumPath, installPackages, run } from './machine.mjs';

// Everything that must hold, on a machine that has only Node and npm.
installPackages();
// The journeys come last; what they lack should show at once.
chromiumPath();
run('tsc', ['--noEmit']);
run('eslint', ['.', '--max-warnings', '0']);
run('prettier', ['--check', '--log-level', 'warn', '.']);
// The second run sees the app alone, and so what only tests use.
run('knip', []);
run('knip', ['--production', '--include', 'files']);
run('jest', []);
run('node', [
  '--test',
  // One after the other: each would build the app.
  '--test-concurrency=1',
  '--test-force-exit',
  'dev/android/*.check.ts',
  'dev/release/release.check.ts',
]);
await import('./journeys.mjs');
