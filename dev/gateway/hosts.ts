/** The three kinds of address that one port serves, told apart by the Host header. */
export type Hosts = { app: string; gateway: string; port: number };

export type Site = { kind: 'app' } | { kind: 'gateway' } | { kind: 'page'; slug: string };

export function hostsOn(port: number): Hosts {
  return { app: `localhost:${port}`, gateway: `vzk.localhost:${port}`, port };
}

export function originOf(host: string): string {
  return `http://${host}`;
}

/**
 * Whether a request may change anything: those of the app and of the gateway's own pages may, as may those
 * that no web page sends. A phone's socket names the gateway itself.
 */
export function isWelcome(hosts: Hosts, origin: string | undefined): boolean {
  return origin === undefined || [hosts.app, hosts.gateway].map(originOf).includes(origin);
}

export function pageHost(hosts: Hosts, slug: string): string {
  return `play-${slug}.${hosts.gateway}`;
}

/** Any other host gets no site. A foreign name that resolves to this machine must not reach the gateway. */
export function siteOf(hosts: Hosts, host: string | undefined): Site | undefined {
  const name = (host ?? '').toLowerCase();
  if (name === hosts.app) return { kind: 'app' };
  if (name === hosts.gateway) return { kind: 'gateway' };
  const slug = /^play-([a-z0-9][a-z0-9-]*)\./.exec(name)?.[1];
  return slug !== undefined && name === pageHost(hosts, slug) ? { kind: 'page', slug } : undefined;
}
