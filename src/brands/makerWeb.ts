/** The maker's own site. Every release names it, and the local world plays it. */
const host = process.env.EXPO_PUBLIC_MAKER_WEB_HOST || 'localhost';

export const makerWeb = `${/\blocalhost\b/.test(host) ? 'http' : 'https'}://${host}`;
export const makerMailDomain = host.replace(/^www\.|:\d+$/g, '');
