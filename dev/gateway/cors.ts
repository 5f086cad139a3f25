import { originOf } from './hosts.ts';
import type { Hosts } from './hosts.ts';
import type { GatewayRequest } from './http.ts';

const PUBLIC_PATHS = /^\/(gamehub\/thumbs|arcade\/game-(posters|shots)|downloads\/vzk-prefetch)\//;

/** Without these the browser hides them from the app, and its retry rules never run. */
const EXPOSED_HEADERS = 'x-gems-verify-reason, Retry-After, Content-Length';

/**
 * Goes with every answer, refusals too. Game pages, images and manifests are open to every origin,
 * the rest of the gateway to the app alone, and the app's own host to nobody.
 */
export function corsHeaders(hosts: Hosts, request: GatewayRequest): Record<string, string> {
  if (request.site.kind === 'app') return {};
  const isPublic = request.site.kind === 'page' || PUBLIC_PATHS.test(request.path);
  const app = originOf(hosts.app);
  const headers: Record<string, string> = isPublic ? {} : { vary: 'Origin' };
  if (!isPublic && request.headers.origin !== app) return headers;
  headers['access-control-allow-origin'] = isPublic ? '*' : app;
  headers['access-control-expose-headers'] = EXPOSED_HEADERS;
  if (request.method === 'OPTIONS') {
    headers['access-control-allow-methods'] = 'GET, HEAD, POST, PUT, PATCH, DELETE';
    headers['access-control-allow-headers'] =
      'authorization, content-type, x-talvo-internal-build, x-talvo-shell-origin, x-rc-peer-id';
    headers['access-control-max-age'] = '600';
  }
  return headers;
}
