import { readFile } from 'node:fs/promises';
import path from 'node:path';
import { errorPage } from './errorPage.ts';
import { html } from './http.ts';
import type { Route } from './router.ts';
import type { World } from './state.ts';

/** Small pages that people made and shared. The id's pattern leaves no way out of the folder. */
export const artifactRoutes: Route<World>[] = [
  {
    method: 'GET',
    path: '/artifacts/:id',
    answer: async (world, _request, id) => {
      if (!/^[\w-]{4,64}$/.test(id)) return errorPage(404);
      try {
        const file = path.join(world.folders.games, 'artifacts', `${id}.html`);
        return html(200, await readFile(file, 'utf8'));
      } catch {
        return errorPage(404);
      }
    },
  },
];
