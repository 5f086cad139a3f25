/*
 * Plays through the list of tasks and the page of a single one, with the gateway refusing requests
 * at chosen moments. Faults are set just before the step that should meet them, and the logged
 * queries then show what the app asked for. The arcade is opened first, so that a later direct
 * visit to the tasks finds a player already there.
 */
import type { Page } from '@playwright/test';

import { openArcade, openArcadeSignedIn, pressBack, store } from './app.ts';
import { expect, test } from './world.ts';

const HISTORY = '/rt/zelk/remote/control/history';

const rows = (page: Page) => page.getByTestId('arcade-tasks-row');

test('a player reads what an agent did, also before the newest messages', async ({
  page,
  world,
}) => {
  await openArcade(page);
  await page.goto('/tasks');
  await expect(rows(page)).toHaveCount(7);
  expect((await world.requests(HISTORY))[0]?.query).toEqual({ listable: '1', limit: '20' });

  await rows(page).filter({ hasText: 'slows enemies down' }).click();
  const older = page.getByTestId('arcade-task-older');
  await expect(older).toBeVisible();
  // It begins with what was said last.
  await expect(page.getByTestId('arcade-task-refresh')).toBeInViewport();
  await expect(older).not.toBeInViewport();
  // The page's path ends as the gateway's does: /tasks/abc becomes the history path followed by
  // /abc.
  const path = new URL(page.url()).pathname.replace('/tasks', HISTORY);
  await world.addFault({ path, status: 500 });
  // In one go, as a busy machine has it: the list must not wait to be told that it was scrolled.
  await older.evaluate((button: HTMLElement) => {
    button.scrollIntoView();
    button.click();
  });
  await expect(page.getByText("Couldn't load task content")).toBeInViewport();
  await older.scrollIntoViewIfNeeded();
  // Holds this very element. A locator would look up the first message anew and find an older one
  // once the earlier messages are in.
  const read = await page.getByTestId('arcade-task-user').first().elementHandle();
  // Without a box the place is NaN, which fails the comparison below instead of passing it.
  const place = async () => Math.round((await read?.boundingBox())?.y ?? NaN);
  const before = await place();
  await older.click();
  // Three by now: the opening, the refused one and its repetition.
  await expect.poll(() => world.requests(path)).toHaveLength(3);
  await expect(page.getByText("Couldn't load task content")).toHaveCount(0);
  // The message being read may move by less than 3 pixels when older ones are put above it.
  expect(Math.abs((await place()) - before)).toBeLessThan(3);
  await older.click();
  await expect(older).toHaveCount(0);
  await expect(page.getByTestId('arcade-task-user').first()).toHaveText(
    'You askedI want a tower that slows enemies down.',
  );
  const [newest, failed, second] = (await world.requests(path)).map(({ query }) => query);
  expect(newest).toEqual({ limit: '240', body_min: '12' });
  expect(failed).toEqual({ ...newest, before: expect.stringMatching(/^\d+$/) });
  // The repetition asks from the same `before`, so the failure has skipped no messages.
  expect(second).toEqual(failed);
});

test('a list that does not come can be asked for again, or left for the games', async ({
  page,
  world,
}) => {
  await openArcade(page);
  const body = { code: 'auth_dependency_unavailable' };
  // Must be in place before the visit, whose first request is the one to fail.
  await world.addFault({ path: HISTORY, status: 503, body });
  await page.goto('/tasks');
  await page.getByTestId('arcade-tasks-retry').click();
  await expect(rows(page)).toHaveCount(7);
  await pressBack(page);
  await expect(page.getByTestId('arcade-home')).toBeVisible();
});

test("a stranger's text neither loads nor runs anything", async ({ page }) => {
  const outside: string[] = [];
  page.on('request', (request) => {
    // Subdomains of localhost pass too, as the gateway and the games have such addresses.
    if (!/^(http:\/\/[\w.-]*localhost:|data:|blob:)/.test(request.url())) {
      outside.push(request.url());
    }
  });
  // Dialogs go into the same list as foreign requests, so one empty list at the end rules out
  // both.
  page.on('dialog', (dialog) => outside.push(dialog.message()));
  await openArcade(page);
  await store(page, 'nupa.dovexMobile.localePick.v1', 'de');
  await page.goto('/tasks');
  await rows(page).last().click();
  const reply = page.getByTestId('arcade-task-agent');
  // The tag has to appear as plain text. This also waits for the reply, without which the count of
  // zero below would mean nothing.
  await expect(reply).toContainText("<script>alert('hello')</script>");
  await expect(reply.locator('img, script, a')).toHaveCount(0);
  expect(outside).toEqual([]);
});

test('a session that the gateway turns away asks for a new sign-in', async ({ page, world }) => {
  await openArcadeSignedIn(page, world);
  // Refuses up to nine requests, so that asking again doesn't get the list after all.
  await world.addFault({ path: HISTORY, status: 401, times: 9 });
  await page.goto('/tasks');
  await expect(page.getByTestId('arcade-tasks-signin')).toBeVisible();
  await page.getByTestId('arcade-shell-back').click();
  await expect(page.getByTestId('arcade-home')).toBeVisible();
});
