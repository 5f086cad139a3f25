import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { errorPage } from './errorPage.ts';
import { html, json } from './http.ts';
import type { GatewayRequest, Reply } from './http.ts';
import { answerPoster } from './images.ts';
import type { World } from './state.ts';

/** The page of a game, told by `data-game` which game it is; undefined while the file is missing. */
async function readGamePage(world: World, slug: string): Promise<string | undefined> {
  const game = world.games.get(slug);
  if (!game) return undefined;
  try {
    const page = await readFile(path.join(world.folders.games, game.file), 'utf8');
    return page.replace(/<html\b/i, (tag) => `${tag} data-game="${game.copyOf ?? slug}"`);
  } catch {
    return undefined;
  }
}

export async function answerGamePage(world: World, slug: string): Promise<Reply> {
  const status = world.games.get(slug)?.pageStatus ?? 404;
  if (status >= 300) return errorPage(status);
  const page = await readGamePage(world, slug);
  return page === undefined ? errorPage(404) : html(status, page);
}

/** A game's host has its page and, for the browser's tab, its picture. */
export async function answerPageHost(
  world: World,
  slug: string,
  { method, path: address }: GatewayRequest,
): Promise<Reply> {
  if (method !== 'GET' && method !== 'HEAD') return json(405, { error: 'method_not_allowed' });
  if (address === '/') return answerGamePage(world, slug);
  if (address === '/favicon.ico') return answerPoster(world, slug);
  return errorPage(404);
}
