import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';

import { exportWhenChanged, gatewaySettings, root } from './exportApp.ts';

/** The browser form of the app, built for the local world. */
export const LOCAL_PORT = 8080;

/** The settings that point the app at the gateway of this machine. */
const buildRecord = (port: number) => ({
  gatewayOrigin: `http://vzk.localhost:${port}`,
  playHost: `play.vzk.localhost:${port}`,
  pixelEndpoint: `http://vzk.localhost:${port}/pixel.jpg`,
  tfInternal: '1',
});

/** The gateway plays the maker's own site as well. */
const makerSite = (port: number) => ({ EXPO_PUBLIC_MAKER_WEB_HOST: `vzk.localhost:${port}` });

/** One build serves every port. */
export const ensureWebBuild = (): string =>
  exportWhenChanged({
    platform: 'web',
    outDir: 'dist-web',
    buildRecord: buildRecord(LOCAL_PORT),
    settings: makerSite(LOCAL_PORT),
  });

/** The same screens under the pet-care brand, whose users sign in with WeChat here. */
export const ensurePetCareBuild = (): string =>
  exportWhenChanged({
    platform: 'web',
    outDir: 'dist-qeb',
    buildRecord: {
      ...buildRecord(LOCAL_PORT),
      loginSso: 'wechat',
      wechatAppId: 'wx-local',
      wechatUniversalLink: 'https://app.example/wechat/',
    },
    settings: {
      ...makerSite(LOCAL_PORT),
      EXPO_PUBLIC_BRAND_ID: 'qeb',
      EXPO_PUBLIC_PRODUCT_NAME: 'Nolvane',
    },
  });

/** Starts the bundler with live reload; the local world passes the app's requests on to it. */
export async function startLiveBuild(port: number): Promise<{ appPort: number }> {
  const appPort = port + 1;
  const bundler = spawn('expo', ['start', '--port', String(appPort)], {
    cwd: root,
    env: {
      ...process.env,
      ...makerSite(port),
      ...gatewaySettings(buildRecord(port)),
    },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // Its own address shows the app without its world.
  createInterface({ input: bundler.stdout }).on('line', (line) => {
    if (!/^(Waiting on|Logs for your project)/.test(line)) console.log(line);
  });
  process.on('exit', () => bundler.kill());
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit(0));
  bundler.on('exit', (code) => process.exit(code ?? 1));
  for (;;) {
    const up = await fetch(`http://localhost:${appPort}/status`).then(
      (answer) => answer.ok,
      () => false,
    );
    if (up) return { appPort };
    await new Promise((resolve) => setTimeout(resolve, 250));
  }
}
