/*
 * Makes a game's page, then its poster, to measure them, and answers with their addresses and
 * sizes. Without a page there is no list; without a poster the list holds the page alone.
 */
import { answerGamePage } from './gamePage.ts';
import { originOf, pageHost } from './hosts.ts';
import { json, notFound } from './http.ts';
import { answerPoster } from './images.ts';
import type { Route } from './router.ts';
import type { World } from './state.ts';

/** What the app may load ahead of a game: everything that the game's host serves. */
export const prefetchRoutes: Route<World>[] = [
  {
    method: 'GET',
    path: '/downloads/vzk-prefetch/:file',
    answer: async (world, _request, file) => {
      // "pong.json" gives the slug "pong".
      const slug = /^(.+)\.json$/.exec(file)?.[1] ?? '';
      const page = await answerGamePage(world, slug);
      if (page.status >= 300) return notFound();
      const origin = originOf(pageHost(world.hosts, slug));
      // Counted in bytes, not characters: "é" is 2 here, while its length is 1.
      const items = [{ u: `${origin}/`, b: Buffer.byteLength(page.body ?? '') }];
      const poster = await answerPoster(world, slug);
      if (poster.status === 200) {
        items.push({ u: `${origin}/favicon.ico`, b: Buffer.byteLength(poster.body ?? '') });
      }
      return json(200, { v: 1, items });
    },
  },
];
