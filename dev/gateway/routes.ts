import { appSignInRoutes } from './appSignIns.ts';
import { artifactRoutes } from './artifacts.ts';
import { controlRoutes } from './control.ts';
import { deskRoutes } from './desk.ts';
import { deviceSignInRoutes } from './deviceSignIn.ts';
import { experimentRoutes } from './experiments.ts';
import { gemRoutes } from './gems.ts';
import { gameRoutes } from './games.ts';
import { historyRoutes } from './history.ts';
import { imageRoutes } from './images.ts';
import { likeRoutes } from './likes.ts';
import { makerSiteRoutes } from './makerSite.ts';
import { modelRoutes } from './models.ts';
import { playAuthorizeRoutes } from './playAuthorize.ts';
import { prefetchRoutes } from './prefetch.ts';
import { purchaseRoutes } from './purchases.ts';
import { pushRoutes } from './push.ts';
import type { Route } from './router.ts';
import { settingsRoutes } from './settings.ts';
import { signInRoutes } from './signIn.ts';
import { smsRoutes } from './sms.ts';
import { socketRoutes } from './sockets.ts';
import { standInRoutes } from './standIns.ts';
import type { World } from './state.ts';
import { telemetryRoutes } from './telemetry.ts';

/** Every endpoint of the gateway's own host. A new one is a file with its routes and a line here. */
export const gatewayRoutes: Route<World>[] = [
  ...appSignInRoutes,
  ...artifactRoutes,
  ...controlRoutes,
  ...deskRoutes,
  ...deviceSignInRoutes,
  ...experimentRoutes,
  ...gameRoutes,
  ...gemRoutes,
  ...historyRoutes,
  ...imageRoutes,
  ...likeRoutes,
  ...makerSiteRoutes,
  ...modelRoutes,
  ...playAuthorizeRoutes,
  ...prefetchRoutes,
  ...purchaseRoutes,
  ...pushRoutes,
  ...settingsRoutes,
  ...signInRoutes,
  ...smsRoutes,
  ...socketRoutes,
  ...standInRoutes,
  ...telemetryRoutes,
];
