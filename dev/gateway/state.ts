import path from 'node:path';
import { createAccounts } from './accounts.ts';
import { createOutcomes } from './desk.ts';
import { createDeviceSignIns } from './deviceSignIn.ts';
import { createFaults } from './faults.ts';
import { createGames } from './games.ts';
import { createGems } from './gems.ts';
import type { Hosts } from './hosts.ts';
import { createLikes } from './likes.ts';
import { createPurchases } from './purchases.ts';
import { createPushDevices } from './push.ts';
import { createRequestLog } from './requestLog.ts';
import { createSms } from './sms.ts';
import type { TestLogin } from './sms.ts';
import { createSockets } from './sockets.ts';
import { createStandIns } from './standIns.ts';
import { createCompressedFiles } from './staticApp.ts';
import { createThreads } from './threads.ts';

/**
 * Everything one running world remembers. A new concern adds its own plain state here, and names the part
 * of the world that it needs (`GemWorld`) instead of importing this.
 */
export type World = ReturnType<typeof createState>;

type WorldFolders = {
  /** The exported browser build. */
  app: string;
  games: string;
  posters: string;
};

export function foldersOf(appDir: string, projectDir: string): WorldFolders {
  return {
    app: path.resolve(projectDir, appDir),
    games: path.join(projectDir, 'dev', 'games'),
    posters: path.join(projectDir, 'dev', 'art', 'posters'),
  };
}

type Setting = {
  hosts: Hosts;
  folders: WorldFolders;
  /** Where the bundler listens, while the app is being worked on. */
  appPort: number | undefined;
  testLogin: TestLogin | undefined;
  listedGames?: number;
  /** Writes a line on the gateway's console, and nowhere else. */
  print: (line: string) => void;
};

export function createState(setting: Setting) {
  return {
    ...setting,
    accounts: createAccounts(),
    compressedFiles: createCompressedFiles(),
    deviceSignIns: createDeviceSignIns(),
    faults: createFaults(),
    games: createGames(setting.listedGames),
    gems: createGems(),
    likes: createLikes(),
    log: createRequestLog(),
    outcomes: createOutcomes(),
    purchases: createPurchases(),
    pushDevices: createPushDevices(),
    sms: createSms(),
    sockets: createSockets(),
    standIns: createStandIns(),
    threads: createThreads(),
  };
}
