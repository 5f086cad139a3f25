/*
 * Mounts the game page in a native stack navigator, with the gateway, the web view, the ads and
 * the back button replaced by fakes, and plays both the player and the page. The player presses
 * test ids and the back button, while the page posts JSON messages. What the page hears is found
 * by running the scripts it was sent in a small context of their own. The clock is fake, so a
 * delay passes when a test waits for it. Answers set on the gateway hold until a test sets others,
 * so their order against the presses matters.
 */
import { runInNewContext } from 'node:vm';

import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Fragment, StrictMode, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { GENERATED_ENV } from '@/data/build/env';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { fakeGame } from '@/data/games/fakeGame';
import { preloadSnapshot, resumeGamePreload, warmGameWebView } from '@/data/games/gamePreload';
import { setGemsReturnTo } from '@/data/gems/gemsReturnTarget';
import { emitPurchaseSuccess } from '@/data/gems/purchaseFeed';
import { startSale } from '@/data/gems/sale';
import { installFakeGateway } from '@/data/http/fakeGateway';
import { markLandingOpen } from '@/data/landing/landingOpen';
import { clearSessionToken, enterSession, persistSessionToken } from '@/data/session/sessionStore';
import { signalNetworkRecovered } from '@/data/signals/networkRecovery';
import { kvSetJson } from '@/data/storage/kv';
import { fakeGma, makeFakeGma } from '@/platform/fakes/ads';
import { pressFakeBackButton } from '@/platform/fakes/backButton';
import { fakeWebPages, type FakeWebPage } from '@/platform/fakes/webView';

import { FrontContext, useNewFront } from '../front';
import { GamePage, type GamePageProps } from './GamePage';

const gameOf = (slug: string) => fakeGame(slug, { category: 'Puzzle' });
const KING = gameOf('kings-escape');
const STACK = gameOf('sky-stack');
const SPEND = '/dovex/gems/spend';

let gateway: ReturnType<typeof installFakeGateway>;

beforeEach(async () => {
  // Comes before anything is mounted, so that the delays which the page starts are on the fake
  // clock too.
  jest.useFakeTimers();
  gateway = installFakeGateway();
  // Writes into the object that the app itself reads. A test that changes the host for its own
  // case needs this to have it put back for the next one.
  Object.assign(GENERATED_ENV, {
    playHost: 'play.gateway.test',
    pixelEndpoint: 'https://gateway.test/pixel.jpg',
  });
  // These 120 gems are the balance in the deliveries below, until a spend or another wallet answer
  // changes it. Tests about too few gems answer this path again with 10.
  gateway.answer('/dovex/gems/wallet', { body: { balance: 120, entitlements: [] } });
  gateway.answer('/dovex/auth/introspect', { body: { user_id: 'phone:1' } });
  // Tests start signed in; those about a missing sign-in clear this token before they open the
  // game.
  await persistSessionToken('token');
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

// --- the app around the game

const Stack = createNativeStackNavigator<ParamListBase>();

/**
 * Mounts the app and hands out its controls. Without the store the navigator has no route for the
 * store or the sign-in, so a press that leads there has nowhere to go. With "twice" the game is
 * under StrictMode, which runs effects a second time in development and so shows whether opening
 * is counted or loaded double.
 */
async function openGame(
  options: Partial<GamePageProps> & { withStore?: boolean; twice?: boolean } = {},
) {
  const { withStore = true, twice = false, ...first } = options;
  const Mode = twice ? StrictMode : Fragment;
  const navigation = createNavigationContainerRef<ParamListBase>();
  const onClose = jest.fn();
  // Does nothing until Root has rendered and put its own setter here.
  let change = (_props: Partial<GamePageProps>): void => {};
  function Root() {
    const [props, setProps] = useState<Partial<GamePageProps> | null>(first);
    change = (more) => setProps((now) => ({ ...now, ...more }));
    // Leaving takes the game off the screen, as the app would. It is given after the other props,
    // so it also wins over an onClose that a test passes to change.
    const leave = () => {
      onClose();
      setProps(null);
    };
    // Needs the navigation of the screen it is called in, so it belongs inside Root. Through it
    // the front knows when the store or the sign-in lies over the game.
    const front = useNewFront();
    return (
      props && (
        <Mode>
          <FrontContext value={front}>
            <GamePage game={KING} reduceMotion {...props} onClose={leave} />
          </FrontContext>
        </Mode>
      )
    );
  }
  const Elsewhere = () => null;
  await render(
    <GestureHandlerRootView>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="Arcade" component={Root} />
          {withStore && <Stack.Screen name="ArcadeGemsStore" component={Elsewhere} />}
          {withStore && <Stack.Screen name="ArcadeSignIn" component={Elsewhere} />}
        </Stack.Navigator>
      </NavigationContainer>
    </GestureHandlerRootView>,
  );
  return {
    onClose,
    // Looks the setter up at the moment of the call, so it reaches the one from Root's latest
    // render.
    change: (props: Partial<GamePageProps>) => act(async () => change(props)),
    /** Back from the screen that lies over the game. */
    comeBack: () => act(async () => navigation.goBack()),
    route: () => navigation.getCurrentRoute()?.name,
  };
}

// --- the page's part

const addressOf = ({ props }: FakeWebPage) => ('uri' in props.source ? props.source.uri : '');

function pageOf(game: ArcadeGame): FakeWebPage {
  // Takes the last page whose address has the game's slug, and throws if there is none, so a test
  // stops at the missing page and not at some later step.
  const page = fakeWebPages.findLast((shown) => addressOf(shown).includes(game.playSlug));
  if (!page) throw new Error(`${game.key} is not loaded`);
  return page;
}

/**
 * The default page is looked up anew at each call. After a restart or a retry the message
 * therefore comes from the page that is there now, not from the one before it.
 */
const post = (message: object, page = pageOf(KING)) =>
  act(async () => page.props.onMessage?.(JSON.stringify(message)));
const load = (page = pageOf(KING)) => act(async () => page.props.onLoadEnd?.());
const press = (id: string) => fireEvent.press(screen.getByTestId(id));
/**
 * The async form lets promises settle between timers, so even a wait of 0 is enough for a gateway
 * answer to arrive and be drawn.
 */
const wait = (ms: number) => act(async () => jest.advanceTimersByTimeAsync(ms));

/** What the page has heard of the kind, in one document. */
function heard(kind: string, page = pageOf(KING)): Record<string, unknown>[] {
  // Each call runs all the scripts again from the first, against new objects. The result is the
  // whole history of that page, not what is new since the last look, which is why tests index into
  // it or use slice.
  const answers: Record<string, unknown>[] = [];
  const window = {
    __talvoHostAck: (answer: Record<string, unknown>) => answers.push(answer),
    __rvHooks: {
      // These answers get the tag "rv" here, so that the filter below can find them by it.
      _grant: (answer: Record<string, unknown>) => answers.push({ ...answer, tag: 'rv' }),
    },
  };
  // Scripts may send events to the document; the empty function lets them run to their end.
  const document = { dispatchEvent() {} };
  for (const script of page.scripts) runInNewContext(script, { window, document });
  // Tag and op are joined by a space and searched as one text. So "iap.v1 deliver" needs a tag
  // that ends in "iap.v1" and an op that begins with "deliver", while "attribution" may stand in
  // either.
  return answers.filter(({ tag, op }) => `${tag} ${op}`.includes(kind));
}
/**
 * One triple for each delivery, in the order sent. A missing reason becomes null, so a success
 * reads [true, null, 70] and a refusal [false, 'cancelled', 120].
 */
const deliveries = (page?: FakeWebPage) =>
  heard('iap.v1 deliver', page).map(({ ok, reason, balance }) => [ok, reason ?? null, balance]);

/**
 * The default item is replaced as a whole, not merged. A page left undefined falls through to the
 * default in post, which is KING's.
 */
const purchase = (more: object = { sku: 'continue' }, page?: FakeWebPage) =>
  post({ tag: 'talvo.arcade.iap.v1', op: 'purchase', ...more }, page);

/**
 * The recorded path is relative, so it needs some host before it can be parsed. A parameter that
 * is not in the pixel reads as null, as Nums does for Enter.
 */
const sessionPixels = () =>
  gateway
    .requestsTo('/pixel.jpg')
    .map(({ path }) => new URL(path, 'https://gateway.test').searchParams)
    .filter((pixel) => pixel.get('eventSubType') === 'Session')
    .map((pixel) => [pixel.get('eventAction'), pixel.get('Source'), pixel.get('Nums')]);

const clicks = () =>
  gateway.requestsTo('/pixel.jpg').filter(({ path }) => path.includes('IapValidation')).length;

const isCovered = ({ key } = KING) => screen.queryByTestId(`arcade-launch-splash-${key}`) !== null;

// --- opening and leaving

test('a game opens once, starts again as often as it must, and is left once', async () => {
  // Some libraries complain of the mode in which development mounts everything twice.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  markLandingOpen(KING.key, 'Summer');
  const { change, onClose } = await openGame({ twice: true });
  const address = 'https://play-kings-escape.gateway.test/?chrome=shell&lang=en&autostart=0';
  const first = pageOf(KING);
  // The landing marked above adds src and adc, with the campaign in small letters. One address in
  // the list means that the second mount loaded nothing more. After the restart below the same
  // address comes without the two, so the landing counts for one load.
  expect(fakeWebPages.map(addressOf)).toEqual([`${address}&src=ad&adc=summer`]);
  await load();
  await wait(1000);
  expect(isCovered()).toBe(false);

  // The key stays the same while the title changes, and Root makes a new onClose at each render.
  // None of this may load the page again, or the player would lose the running game.
  await change({ game: { ...KING, title: 'renamed' }, onClose: () => {} });
  expect(pageOf(KING)).toBe(first);

  await press('arcade-game-dock-handle');
  await press('arcade-game-restart');
  expect(isCovered()).toBe(true);
  expect(pageOf(KING)).not.toBe(first);
  expect(fakeWebPages.map(addressOf)).toEqual([address]);

  // With the 1000 ms before the restart these make 5000 ms, the "5" in the Back pixel. The restart
  // neither ends the session nor starts the count again.
  await wait(4000);
  await act(async () => expect(pressFakeBackButton()).toBe(true));
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(sessionPixels()).toEqual([
    ['Enter', KING.key, null],
    ['Back', KING.key, '5'],
  ]);
});

test('a page that never ends to load is uncovered once it shows something, one that can be played at once', async () => {
  const { change } = await openGame();
  await wait(29_000);
  expect(isCovered()).toBe(true);
  await post({ type: 'vzk:contentDrawn' });
  // What a timer sets is drawn when act ends, and an effect of that drawing may start the next
  // timer. Separate waits give each step its turn.
  await wait(1);
  await wait(1);
  await wait(1);
  expect(isCovered()).toBe(false);

  await change({ game: STACK });
  await wait(500);
  // The cover belongs to the game, so the new one starts covered although the last one was already
  // uncovered. No load end is sent here: the playable message alone has to lift it.
  expect(isCovered(STACK)).toBe(true);
  const playable = { tag: 'talvo.arcade.analytics.v1', op: 'track', evt: 'playable' };
  await post(playable, pageOf(STACK));
  await wait(1);
  await wait(1);
  expect(isCovered(STACK)).toBe(false);
});

test('a page that did not come is tried again on a tap, and when the network is back', async () => {
  await openGame();
  const fail = async () => {
    const page = pageOf(KING);
    await act(async () => page.props.onError?.({ kind: 'load', description: 'offline' }));
    // The load end comes after the error, and must not pass for a page that has arrived. The cover
    // goes all the same, since the player has to reach the retry button.
    await load(page);
    await wait(1000);
    expect(isCovered()).toBe(false);
    return page;
  };
  for (const tryAgain of [
    () => press('game-web-view-retry'),
    () => act(async () => signalNetworkRecovered()),
  ]) {
    const failed = await fail();
    await tryAgain();
    expect(pageOf(KING)).not.toBe(failed);
    expect([isCovered(), screen.queryByTestId('game-web-view-broken')]).toEqual([true, null]);
  }
  // Three pages were loaded by now, the first and one for each retry, but it is still a single
  // visit with its one Enter.
  expect(sessionPixels()).toHaveLength(1);

  // The network comes back while the page is being tried: too late for that try.
  const late = pageOf(KING);
  // This signal comes before the error and is not lost: the error then leads to a new page without
  // a tap. It is used up by that, so the next failure, with no new signal, stays on the broken
  // view.
  await act(async () => signalNetworkRecovered());
  await act(async () => late.props.onError?.({ kind: 'load', description: 'offline' }));
  expect(pageOf(KING)).not.toBe(late);
  await fail();
  expect(screen.getByTestId('game-web-view-broken')).toBeTruthy();
});

test('while a game is open nothing is loaded ahead, and no page opens a game without one', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  resumeGamePreload();
  warmGameWebView(['https://gateway.test']);
  // With this host the page must close by itself and send no session pixel. The preload asked for
  // above has to be gone even so.
  Object.assign(GENERATED_ENV, { playHost: 'elsewhere.test' });
  const { onClose } = await openGame();
  expect([preloadSnapshot().html, sessionPixels()]).toEqual([null, []]);
  expect(onClose).toHaveBeenCalled();
});

test('a game has the network for itself: no list of games is asked for beside it', async () => {
  await openGame();
  await load();
  expect(gateway.requestsTo('/gamehub/feed.json')).toEqual([]);
});

test('the back button is for what lies over the game first', async () => {
  const { onClose, comeBack } = await openGame();
  await post({ tag: 'talvo.arcade.iap.v1', op: 'openstore' });
  // False means that the game did not take the press. While the store lies over it, the button is
  // not the game's to handle, and the game must stay open.
  expect(pressFakeBackButton()).toBe(false);
  await comeBack();
  await press('arcade-game-dock-handle');
  await press('arcade-game-more');
  await act(async () => void pressFakeBackButton());
  await purchase();
  await act(async () => void pressFakeBackButton());
  // The first press closed the sheet behind "more" and sent no delivery; the second closed the
  // purchase and had to answer it. With nothing left over the game, the third one leaves.
  expect(deliveries()).toEqual([[false, 'cancelled', 120]]);
  expect(onClose).not.toHaveBeenCalled();
  await act(async () => void pressFakeBackButton());
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a sheet leaves with its game when a link opens another one', async () => {
  const { change } = await openGame();
  await press('arcade-game-dock-handle');
  await press('arcade-game-more');
  // It stands in a window of its own, beside the game that is hidden from screen readers.
  const sheet = () => screen.queryByTestId('arcade-game-sheet', { includeHiddenElements: true });
  expect(sheet()).toBeTruthy();
  await change({ game: STACK });
  expect(sheet()).toBeNull();
});

test('every document hears once where the install came from', async () => {
  kvSetJson('adjustAttribution.v1', { v: 1, attribution: { campaign: 'Summer', clickLabel: 'x' } });
  await openGame();
  await wait(10);
  // Nothing can be told before the document has loaded. After that both the load end and the
  // page's own message are occasions to tell it, and together they may lead to one answer.
  expect(heard('attribution')).toEqual([]);
  await load();
  // The document tells of itself once more.
  await post({ type: 'nupa:safeTopAck', honored: false });
  expect(heard('attribution')).toMatchObject([{ payload: { campaign: 'Summer' } }]);

  await press('arcade-game-dock-handle');
  await press('arcade-game-restart');
  await load();
  // This reads the page made by the restart, a new document that must be told for itself.
  expect(heard('attribution')).toHaveLength(1);
});

// --- purchases

test('a purchase is answered once, however its sheet ends', async () => {
  await openGame();
  await purchase({ sku: 'unknown' });
  expect(screen.queryByTestId('arcade-iap-cancel')).toBeNull();

  await purchase();
  // A second ask while the sheet is up joins the first: one click is counted, and the cancel gives
  // one delivery for both.
  await purchase();
  expect(screen.getByText(/50/)).toBeTruthy();
  expect(clicks()).toBe(1);
  await press('arcade-iap-cancel');
  expect(deliveries()).toEqual([[false, 'cancelled', 120]]);

  gateway.answer(SPEND, { body: { ok: true, balance: 70 } });
  await purchase();
  await confirm();
  expect(screen.queryByTestId('arcade-iap-cancel')).toBeNull();
  expect(deliveries()[1]).toEqual([true, null, 70]);
  expect(heard('iap.v1 wallet').at(-1)).toMatchObject({ gems: 70, inv: { continue: 1 } });

  // The wallet has to agree with the spend before it, or a fresh look at it would bring back 120.
  gateway.answer('/dovex/gems/wallet', { body: { balance: 70, entitlements: [] } });
  gateway.answer(SPEND, { status: 400 });
  await purchase();
  await confirm();
  // A refused spend is not told while its sheet is open, since the player could still try again.
  // Closing the sheet then gives "rejected" and not "cancelled".
  expect(deliveries()).toHaveLength(2);
  await press('arcade-iap-cancel');
  expect(deliveries()[2]).toEqual([false, 'rejected', 70]);
});

test('nothing that a page does changes what the player looks at, or presses the button for them', async () => {
  gateway.answer(SPEND, { body: { ok: true, balance: 80, price_gems: 40 } });
  await openGame();
  await purchase({ sku: 'hat', price: 1 });
  await wait(600);
  // Forty asks come in while the sheet for 1 gem is up. They get twenty answers and no further
  // click is counted, so a page gains nothing by going on, and the sheet keeps its first price.
  for (let price = 2; price <= 41; price += 1) await purchase({ sku: 'hat', price });
  expect([clicks(), deliveries().length]).toEqual([1, 20]);
  expect(screen.getByText('Spend 1 Gem?')).toBeTruthy();
  // The taps fall from 600 to 690 ms after the sheet came up, 10 ms apart, all short of the 700 ms
  // that confirm rests. None of them may spend.
  for (let tap = 0; tap < 10; tap += 1) {
    await press('arcade-iap-confirm');
    await wait(10);
  }
  expect(gateway.requestsTo(SPEND)).toEqual([]);

  // What the gateway has charged is told, and is the price from then on; until then it is the game's own.
  await confirm();
  expect(screen.getByText('This cost 40 Gems, not 1')).toBeTruthy();
  await wait(5000);
  expect(screen.queryByTestId('arcade-iap-dearer')).toBeNull();
  // The charge of 40 is remembered for "hat" alone, so its ask of 1 is shown as 40. Nothing was
  // charged for "continue" yet: it shows the 30 that the page names, or 50 when it names no price.
  for (const [sku, price, shown] of [
    ['hat', 1, 40],
    ['continue', 30, 30],
    ['continue', undefined, 50],
  ] as const) {
    await purchase({ sku, price });
    expect(screen.getByText(`Spend ${shown} Gems?`)).toBeTruthy();
    await press('arcade-iap-cancel');
  }
});

test('an item that once cost more than the player has can be had for less', async () => {
  gateway.answer(SPEND, { body: { ok: true, balance: 40, price_gems: 60 } });
  await openGame();
  await purchase({ sku: 'hat', price: 60 });
  await confirm();
  // The item was charged at 60 and 40 gems are left. An ask of 25 is within those 40, so it is
  // offered at 25 and the gateway decides; holding on to 60 would shut the player out.
  await purchase({ sku: 'hat', price: 25 });
  expect(screen.getByText('Spend 25 Gems?')).toBeTruthy();
  await confirm();
  expect(gateway.requestsTo(SPEND)).toHaveLength(2);
  // 45 is more than the 40 gems left, so it can't be offered as the lower price was, and the
  // page's number is not shown.
  await purchase({ sku: 'hat', price: 45 });
  expect(screen.queryByText(/45/)).toBeNull();
});

test('a page that leads away or asks for gems whenever the player is back can still be left', async () => {
  const { onClose, comeBack, route } = await openGame();
  const openStore = () => post({ tag: 'talvo.arcade.iap.v1', op: 'openstore' });
  for (let visit = 0; visit < 3; visit += 1) {
    await openStore();
    expect(route()).toBe('ArcadeGemsStore');
    await comeBack();
  }
  // The fourth ask without a pause is ignored, and the player stays on the game, where the back
  // button works.
  await openStore();
  expect(route()).toBe('Arcade');

  for (let sheet = 0; sheet < 4; sheet += 1) {
    await purchase();
    await press('arcade-iap-cancel');
  }
  await purchase();
  expect(screen.queryByTestId('arcade-iap-cancel')).toBeNull();
  // Four sheets were cancelled by hand. The fifth ask got no sheet but is answered in the same
  // way, so the page is not left waiting. After 3000 ms of quiet a sheet may come up again.
  expect(deliveries()).toEqual(Array(5).fill([false, 'cancelled', 120]));
  await wait(3000);
  await purchase();
  expect(screen.getByTestId('arcade-iap-cancel')).toBeTruthy();
  await press('arcade-iap-cancel');
  await act(async () => void pressFakeBackButton());
  expect(onClose).toHaveBeenCalled();
});

test('a page that asks for an ad whenever one was dismissed can still be left', async () => {
  const { sdk, ads } = makeFakeGma();
  fakeGma.sdk = sdk;
  await openGame();
  const ask = (reqId: string) =>
    post({ tag: 'talvo.arcade.ads.v1', op: 'requestRewarded', placement: 'revive', reqId });
  const answers = () => heard('ads.v1 result').map(({ reqId, reason }) => [reqId, reason]);
  const dismiss = () =>
    act(async () => {
      // Tells the latest ad its whole life with no reward in it, which the page hears as
      // "dismissed".
      for (const type of ['loaded', 'opened', 'closed'] as const) ads.at(-1)?.tell({ type });
    });

  // Two taps are one wish.
  await ask('a');
  await ask('b');
  expect(answers()).toEqual([['b', 'stale']]);
  await dismiss();
  // Who taps the game's own button again has an ad each time.
  for (const reqId of ['c', 'd', 'e']) {
    await ask(reqId);
    await dismiss();
  }
  await ask('f');
  expect(answers().slice(1)).toEqual([
    ...['a', 'c', 'd', 'e'].map((reqId) => [reqId, 'dismissed']),
    ['f', 'stale'],
  ]);
  // One ad each for a, c, d and e. Neither b, which came while the first was loading, nor f, which
  // followed too many dismissals in a row, may load one.
  expect(ads).toHaveLength(4);
  await wait(3000);
  await ask('g');
  expect(ads).toHaveLength(5);

  // A sheet has come up while it loaded, and then one waits for the ad that is shown.
  await purchase();
  await dismiss();
  // The ad for g has loaded behind the purchase sheet. It must not be shown over it, so show has
  // no calls and the page is told "stale".
  expect([answers().at(-1), ads.at(-1)?.show.mock.calls]).toEqual([['g', 'stale'], []]);
  await ask('h');
  expect(answers().at(-1)).toEqual(['h', 'stale']);
  await press('arcade-iap-cancel');
  await wait(3000);
  await ask('i');
  await act(async () => ads.at(-1)?.tell({ type: 'loaded' }));
  await purchase();
  // Here the ad was first, so the sheet waits in line and comes up once the ad has closed.
  expect(screen.queryByTestId('arcade-iap-cancel')).toBeNull();
  await act(async () => ads.at(-1)?.tell({ type: 'closed' }));
  expect(screen.getByTestId('arcade-iap-cancel')).toBeTruthy();
  // The fake is shared between tests and beforeEach does not reset it, so an sdk left here would
  // reach the tests that follow.
  fakeGma.sdk = null;
});

/** A button that has just come up hears nothing before the thumb has rested. */
async function pressRested(id: string) {
  await wait(700);
  await press(id);
}

const confirm = async () => {
  await wait(700);
  const [button] = screen.getAllByRole('button', { name: 'Confirm' });
  if (!button) throw new Error('there is nothing to confirm');
  await fireEvent.press(button);
  // Lets the gateway's answer come in, so the caller sees the sheet as it is after the spend,
  // unless holdSpend keeps the answer back.
  await wait(0);
};

/** The gateway's answer to the next spend comes when the test says so. */
function holdSpend() {
  // The promise puts its resolver here at once, before the function returns. Later spends share
  // the promise: once it is finished, they get the same status without waiting, until the path is
  // answered anew.
  let finish = (_status: number): void => {};
  const answer = new Promise<number>((resolve) => (finish = resolve));
  gateway.answer(SPEND, async () => ({ status: await answer }));
  return async (status: number) => {
    finish(status);
    await wait(0);
  };
}

test('a spend that fails behind a closed sheet is told to the game that asked, and to no other', async () => {
  const { change } = await openGame();
  const answerSpend = holdSpend();
  await purchase();
  await confirm();
  await press('arcade-iap-cancel');
  // Closing the sheet can't call the spend back, so its end is still unknown. Telling "cancelled"
  // now could turn out wrong for an item that is paid for.
  expect(deliveries()).toEqual([]);

  await change({ game: STACK });
  await purchase({ sku: 'booster' }, pageOf(STACK));
  await answerSpend(500);
  // This still reads KING's page, although STACK is now the game in front. STACK hears nothing of
  // it, and its own sheet stays up.
  expect(deliveries()).toEqual([[false, 'service', 120]]);
  expect(deliveries(pageOf(STACK))).toEqual([]);
  expect(screen.getByTestId('arcade-iap-cancel')).toBeTruthy();
});

test('while a spend is on its way nothing else can be confirmed, nor at once when it has failed', async () => {
  await openGame();
  const answerSpend = holdSpend();
  await purchase();
  await confirm();
  await press('arcade-iap-cancel');
  await purchase();
  await purchase({ sku: 'booster' });
  expect(screen.queryByTestId('arcade-iap-confirm')).toBeNull();
  await answerSpend(500);
  // Three asks get two answers, and the refusal comes before the outcome of the spend.
  expect(deliveries()).toEqual([
    [false, 'cancelled', 120],
    [false, 'service', 120],
  ]);

  await wait(3000);
  const answerNext = holdSpend();
  await purchase();
  await confirm();
  await wait(2000);
  await answerNext(500);
  // The sheet has been up for 2700 ms, but the button came back just now with the failure. The
  // rest counts from then, so this tap does nothing, and the request count stays at 2 until
  // confirm has waited.
  await press('arcade-iap-confirm');
  expect(gateway.requestsTo(SPEND)).toHaveLength(2);
  await confirm();
  expect(gateway.requestsTo(SPEND)).toHaveLength(3);
});

test('nothing can be bought for a page that has died', async () => {
  const { comeBack } = await openGame();
  const die = () =>
    act(async () => pageOf(KING).props.onError?.({ kind: 'render', description: '' }));
  await purchase();
  await die();
  expect(screen.queryByTestId('arcade-iap-cancel')).toBeNull();

  await press('game-web-view-retry');
  gateway.answer('/dovex/gems/wallet', { body: { balance: 10, entitlements: [] } });
  await purchase();
  await pressRested('arcade-iap-get-gems');
  // The page dies while the player is in the store. Although the return target names this very
  // game and item, coming back must not offer a purchase that no page can receive.
  await die();
  setGemsReturnTo({ game: KING.key, sku: 'continue' });
  await comeBack();
  expect(screen.queryByTestId('arcade-iap-cancel')).toBeNull();
});

test('a purchase waits while gems are bought', async () => {
  gateway.answer('/dovex/gems/wallet', { body: { balance: 10, entitlements: [] } });
  const { route, comeBack } = await openGame();
  await purchase();
  await pressRested('arcade-iap-get-gems');
  expect([route(), deliveries()]).toEqual(['ArcadeGemsStore', []]);
  // The target is what brings the purchase back: the sheet returns and nothing is delivered yet.
  // The second visit sets none, so coming back from it ends the purchase as "cancelled".
  setGemsReturnTo({ game: KING.key, sku: 'continue' });
  await comeBack();
  await pressRested('arcade-iap-get-gems');
  await comeBack();
  expect(screen.queryByTestId('arcade-iap-cancel')).toBeNull();
  expect(deliveries()).toEqual([[false, 'cancelled', 10]]);
});

test('who has too few gems for an item reads what it is known to cost, also after buying more', async () => {
  gateway.answer(SPEND, { body: { ok: true, balance: 10, price_gems: 25 } });
  const { comeBack } = await openGame();
  await purchase({ sku: 'cape', price: 1 });
  await confirm();
  await wait(5000);

  gateway.answer('/dovex/gems/wallet', { body: { balance: 10, entitlements: [] } });
  gateway.answer(SPEND, { status: 409, body: { balance: 10 } });
  // The known cost of 25 is above the 10 gems left, but the ask of 1 is not, so the sheet can be
  // confirmed once more. The 409 names no price; the 25 shown next is remembered from the first
  // spend.
  await purchase({ sku: 'cape', price: 1 });
  await confirm();
  expect(screen.getByText(/25/)).toBeTruthy();

  await pressRested('arcade-iap-get-gems');
  gateway.answer('/dovex/gems/wallet', { body: { balance: 110, entitlements: [] } });
  setGemsReturnTo({ game: KING.key, sku: 'cape' });
  await comeBack();
  // Now 110 gems cover the 25, and the sheet offers that cost and not the 1 that the page asked
  // for.
  expect(screen.getByText('Spend 25 Gems?')).toBeTruthy();
});

test('a purchase waits for gems that are on their way', async () => {
  gateway.answer('/dovex/gems/wallet', { body: { balance: 10, entitlements: [] } });
  const { comeBack } = await openGame();
  await purchase();
  await pressRested('arcade-iap-get-gems');
  const pack = { productId: 'vzk_gems_100', gems: 100 };
  // The sale's promise stays pending, so on coming back the gems are neither there nor refused.
  // The purchase must wait without a sheet or an answer until the success is announced.
  void startSale(
    { pack, returnTo: { game: KING.key, sku: 'continue' } },
    () => new Promise(() => {}),
  );
  await comeBack();
  expect([screen.queryByTestId('arcade-iap-cancel'), deliveries()]).toEqual([null, []]);
  await act(async () => emitPurchaseSuccess(pack.productId));
  expect(screen.getByTestId('arcade-iap-cancel')).toBeTruthy();
});

test('a purchase that an ended session can not pay for leads to the sign-in, and goes on after it', async () => {
  const { comeBack } = await openGame();
  gateway.answer(SPEND, { status: 401 });
  await purchase();
  await confirm();
  await pressRested('arcade-iap-sign-in');
  await act(async () => void (await enterSession({ token: 'next', userId: 'phone:1' })));
  gateway.answer(SPEND, { body: { ok: true, balance: 70 } });
  await comeBack();
  await confirm();
  // A single entry: the 401 was not told to the page, because the purchase stayed open through the
  // sign-in.
  expect(deliveries().map(([isBought]) => isBought)).toEqual([true]);
});

test('a purchase waits for the sign-in', async () => {
  await clearSessionToken();
  const { comeBack } = await openGame();
  await purchase();
  await pressRested('arcade-iap-sign-in');
  await comeBack();
  // Coming back without a token ends the purchase, with a balance of 0. The second time a token is
  // there, so the sheet returns and the count of deliveries stays at one.
  expect(deliveries()).toEqual([[false, 'cancelled', 0]]);

  await purchase();
  await pressRested('arcade-iap-sign-in');
  await act(async () => void (await persistSessionToken('token')));
  await comeBack();
  expect(screen.getByTestId('arcade-iap-cancel')).toBeTruthy();
  expect(deliveries()).toHaveLength(1);
});

test('without a store or a sign-in screen the purchase ends at once', async () => {
  await clearSessionToken();
  await openGame({ withStore: false });
  await purchase();
  await pressRested('arcade-iap-sign-in');
  // There is no route to go to, and so no coming back that could end the purchase later. It has to
  // be answered on the press.
  expect(deliveries()).toEqual([[false, 'cancelled', 0]]);
});

// --- levels

test('the first won level is told a moment later, once, unless the player leaves', async () => {
  const onLevelFinished = jest.fn();
  const { change } = await openGame({ onLevelFinished });
  const win = () => post({ tag: 'talvo.arcade.game.v1', op: 'level.end', a: ['1', 'win'] });
  await win();
  // One millisecond short of the delay. The change of game must call the waiting notice off, or it
  // would come up over STACK.
  await wait(999);
  await change({ game: STACK });
  await wait(1000);
  expect(onLevelFinished).not.toHaveBeenCalled();

  await change({ game: KING });
  await win();
  await win();
  await wait(1000);
  await win();
  await wait(1000);
  // The win that was called off does not count as told, so KING can still report. Of the three
  // wins after it, the second falls into the wait and the third comes after the notice; neither
  // adds a call.
  expect(onLevelFinished).toHaveBeenCalledTimes(1);

  await change({ nextLevelSignal: 1 });
  expect(heard('level.next')).toHaveLength(1);
});
