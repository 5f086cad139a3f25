/**
 * How the app asks for anything. On Android its requests would carry the cookies of the web views, and a game page can
 * set so many of them that every server refuses the rest.
 */
export const fetchWithoutCookies: typeof fetch = (address, request) =>
  // eslint-disable-next-line no-restricted-globals -- the one place
  fetch(address, { ...request, credentials: 'omit' });
