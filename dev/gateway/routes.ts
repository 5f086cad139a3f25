import { artifactRoutes } from './artifacts.ts';
import { controlRoutes } from './control.ts';
import { experimentRoutes } from './experiments.ts';
import { gemRoutes } from './gems.ts';
import { gameRoutes } from './games.ts';
import { imageRoutes } from './images.ts';
import { likeRoutes } from './likes.ts';
import { playAuthorizeRoutes } from './playAuthorize.ts';
import { prefetchRoutes } from './prefetch.ts';
import type { Route } from './router.ts';
import { settingsRoutes } from './settings.ts';
import { signInRoutes } from './signIn.ts';
import { smsRoutes } from './sms.ts';
import { telemetryRoutes } from './telemetry.ts';

/** Every endpoint of the gateway's own host. A new one is a file with its routes and a line here. */
export const gatewayRoutes: Route[] = [
  ...artifactRoutes,
  ...controlRoutes,
  ...experimentRoutes,
  ...gameRoutes,
  ...gemRoutes,
  ...imageRoutes,
  ...likeRoutes,
  ...playAuthorizeRoutes,
  ...prefetchRoutes,
  ...settingsRoutes,
  ...signInRoutes,
  ...smsRoutes,
  ...telemetryRoutes,
];
