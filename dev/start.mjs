import { handOver, installPackages } from './machine.mjs';

// `npm start [-- --port 9000]`; `npm run dev` adds --live.
installPackages();
handOver('node', ['dev/serve.ts', ...process.argv.slice(2)]);
