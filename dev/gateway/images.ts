import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { notFound } from './http.ts';
import type { Reply } from './http.ts';
import type { Route } from './router.ts';
import type { World } from './state.ts';

/** Only slugs of the game table become file names. */
export async function answerPoster(world: World, slug: string): Promise<Reply> {
  const game = world.games.get(slug);
  if (!game) return notFound();
  try {
    const file = `${game.copyOf ?? slug}.webp`;
    const body = await readFile(path.join(world.folders.posters, file));
    const headers = { 'content-type': 'image/webp', 'cache-control': 'public, max-age=3600' };
    return { status: 200, headers, body };
  } catch {
    return notFound();
  }
}

/** One picture per game serves every use. Thumbs go by slug, the others by game key. */
export const imageRoutes: Route<World>[] = [
  {
    method: 'GET',
    path: '/gamehub/thumbs/:file',
    answer: (world, _request, file) => answerPoster(world, /^(.+)\.webp$/.exec(file)?.[1] ?? ''),
  },
  ...['/arcade/game-posters/:file', '/arcade/game-shots/:file'].map((pattern): Route<World> => ({
    method: 'GET',
    path: pattern,
    answer: (world, _request, file) =>
      answerPoster(world, /^live-(.+)\.webp$/.exec(file)?.[1] ?? ''),
  })),
];
