/*
 * Drives the stage through the keep-alive state, as its owner would, and watches it from outside:
 * through fake web pages, the scripts they received, the fake system bars and the pixels sent by
 * fetch. Fake timers and a fake app state decide how time passes, so limits can be checked to the
 * millisecond. The cases follow a page from loading through parking, return and reclaim, and then
 * cover messages, late sign-in and the prewarmed slot.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, Fragment, StrictMode } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { GENERATED_ENV } from '@/data/build/env';
import { persistSessionToken } from '@/data/session/sessionStore';
import { otaBusyCount } from '@/data/updates/busyGate';
import { setFakeAppState } from '@/platform/fakes/appState';
import { sendFakeMemoryWarning } from '@/platform/fakes/memoryWarning';
import { fakeNavigationBar } from '@/platform/fakes/navigationBar';
import { fakeStatusBar } from '@/platform/fakes/statusBar';
import { fakeWebViewCookies } from '@/platform/fakes/webViewCookies';
import { fakeWebPages, type FakeWebPage } from '@/platform/fakes/webView';
import { parsePageMessage } from '@/screens/arcade/game/bridge/pageMessage';

import { GameStage, type GameStageProps } from './GameStage';
import { slotControl, slotEntry, slotOnFirstFrame, slotOnMessage, slotPrewarm } from './slotState';
import type { GamePageControl } from './GameWebView';
import { dropWork, hideWork, idleKeepAlive, openWork } from './keepAlive';
import { PARK_JS, UNPARK_JS } from './pageSound';

const A = 'https://play-a.gw.test/';
const B = 'https://play-b.gw.test/';
const C = 'https://play-c.gw.test/';

const request = jest.spyOn(globalThis, 'fetch');

beforeEach(() => {
  jest.useFakeTimers();
  // Play milestones leave as requests to this endpoint, and the tests read them back from the
  // fetch mock.
  Object.assign(GENERATED_ENV, { pixelEndpoint: 'https://gw.test/pixel.jpg' });
  request.mockReset();
  request.mockImplementation(async () => new Response());
  setFakeAppState('active');
});
afterEach(() => jest.useRealTimers());

/**
 * Other requests go through the same mock, so only addresses whose subId begins with play_ are
 * kept, in the order sent.
 */
const milestones = () =>
  request.mock.calls
    .map(([address]) => new URL(String(address)).searchParams.get('subId'))
    .filter((id) => id?.startsWith('play_'));

/**
 * Throws for an address without a page, so that a test stops there with the address in its
 * message.
 */
const pageOf = (url: string): FakeWebPage => {
  const page = fakeWebPages.find(({ props }) => 'uri' in props.source && props.source.uri === url);
  if (!page) throw new Error(`${url} is not loaded`);
  return page;
};
const loaded = () => fakeWebPages.map(({ props }) => 'uri' in props.source && props.source.uri);

/**
 * The keep-alive state lives outside React here and goes in as a prop, just as an owner holds it.
 * Strict mode is the default, so effects must survive being run, undone and run again.
 */
async function openStage(props: Partial<GameStageProps> = {}, Mode = StrictMode) {
  let state = openWork(idleKeepAlive, A);
  const handlers = { onClose: jest.fn(), onReclaim: jest.fn(), onTrace: jest.fn() };
  const stage = () => (
    <Mode>
      <SafeAreaInsetsContext value={{ top: 24, right: 0, bottom: 0, left: 0 }}>
        <GameStage {...handlers} {...props} state={state} />
      </SafeAreaInsetsContext>
    </Mode>
  );
  const view = await render(stage());
  const show = async (next: typeof state, more: Partial<GameStageProps> = {}) => {
    state = next;
    // Changed props stay for later steps too: what one open call passes still holds at the next,
    // unless replaced.
    Object.assign(props, more);
    await view.rerender(stage());
  };
  return {
    ...handlers,
    view,
    show,
    open: (url: string, more?: Partial<GameStageProps>) => show(openWork(state, url), more),
    // Dropping first and then opening the same address is what makes this a new load and not a
    // return to the page.
    restart: () => show(openWork(dropWork(state), state.url ?? '')),
    hide: () => show(hideWork(state)),
    drop: () => show(dropWork(state)),
    endLoad: (url: string) => act(async () => pageOf(url).props.onLoadEnd?.()),
    say: (url: string, text: string) => act(async () => pageOf(url).props.onMessage?.(text)),
  };
}

const pass = (ms: number) => act(async () => void jest.advanceTimersByTime(ms));

describe('kept pages', () => {
  test('the game before waits in silence, and goes on where it was', async () => {
    const gameControlRef = createRef<GamePageControl>();
    const onGameMessage = jest.fn();
    const stage = await openStage({ gameControlRef, onGameMessage, injectBeforeLoad: 'a();' });
    await stage.endLoad(A);
    const first = pageOf(A);
    // Taken while A is played, this control must go on reaching A after B has replaced it, for
    // answers that come late.
    const controlOfA = gameControlRef.current;

    await stage.open(B, { injectBeforeLoad: 'b();' });
    expect(first.scripts).toEqual([PARK_JS]);
    expect(first.props.scriptBeforeContent).toContain('a();');
    await stage.say(A, 'from a');
    await stage.say(B, 'from b');
    // A is parked by now, so its message is not passed on; only the played page is heard.
    expect(onGameMessage.mock.calls).toEqual([[parsePageMessage('from b')]]);
    gameControlRef.current?.injectJavaScript('for b');
    controlOfA?.injectJavaScript('for a');
    expect(pageOf(B).scripts).toEqual(['for b']);

    stage.onTrace.mockClear();
    // The props still hold the script of B. The page of A must nevertheless come back as the same
    // object, not be reloaded.
    await stage.open(A);
    expect(pageOf(A)).toBe(first);
    // The order matters: silenced when parked, then the late answer, then woken on return.
    expect(first.scripts).toEqual([PARK_JS, 'for a', UNPARK_JS]);
    expect(stage.onTrace).toHaveBeenCalledWith('ready via=first-frame');

    await stage.open(C);
    // Two pages are kept at most. A was played after B, so B is the one that makes room for C.
    expect(loaded()).toEqual([A, C]);
  });

  test('a page that was parked while it loaded is silenced as soon as it can hear', async () => {
    const stage = await openStage();
    await stage.open(B);
    stage.onTrace.mockClear();
    await stage.endLoad(A);
    // The first script came at parking, perhaps before the document could listen, so it is sent
    // again when loading ends. A parked page must not report itself as ready.
    expect(pageOf(A).scripts).toEqual([PARK_JS, PARK_JS]);
    expect(stage.onTrace).not.toHaveBeenCalled();
  });

  test('a page that could not hear its silence is told at its next word', async () => {
    const stage = await openStage();
    const page = pageOf(A);
    // A deaf page takes no script, so the silence sent at parking is lost. The first message from
    // the page shows that it can hear, and the second must not repeat the script.
    page.isDeaf = true;
    await stage.open(B);
    page.isDeaf = false;
    await stage.say(A, 'hello');
    await stage.say(A, 'hello');
    expect(page.scripts).toEqual([PARK_JS]);
    // Another document of it is silent from its beginning.
    expect(page.props.scriptBeforeContent).toContain(PARK_JS);
    expect(pageOf(B).props.scriptBeforeContent).not.toContain(PARK_JS);
  });

  test('a restart loads the page anew and leaves the other one alone', async () => {
    const stage = await openStage();
    await stage.open(B);
    const [a, b] = [pageOf(A), pageOf(B)];
    await stage.restart();
    // The played page B is the one replaced; the parked A keeps its very object.
    expect(pageOf(A)).toBe(a);
    expect(pageOf(B)).not.toBe(b);
    expect(fakeWebPages).toHaveLength(2);
  });

  test.each([
    ['59 s away', () => away(59_999), [A, B]],
    ['a minute away', () => away(60_000), [B]],
    ['a memory warning', async () => sendFakeMemoryWarning(), [B]],
  ])('after %s', async (_name, happen, left) => {
    const stage = await openStage();
    await stage.open(B);
    await act(happen);
    expect(loaded()).toEqual(left);
  });

  // One millisecond passes as inactive and the rest in the background. At 60,000 that is 1 +
  // 59,999, so the parked page goes only if the time counts from the moment the app became
  // inactive.
  async function away(ms: number) {
    setFakeAppState('inactive');
    jest.advanceTimersByTime(1);
    setFakeAppState('background');
    jest.advanceTimersByTime(ms - 1);
    setFakeAppState('active');
  }
});

describe('play time', () => {
  test('counts only what is loaded, shown and in the foreground', async () => {
    // The page ends its loading in the background, so the start is not counted until the app comes
    // forward.
    setFakeAppState('background');
    const stage = await openStage();
    await stage.endLoad(A);
    expect(milestones()).toEqual([]);
    setFakeAppState('active');
    expect(milestones()).toEqual(['play_start']);
    await pass(20_000);
    setFakeAppState('background');
    await pass(300_000);
    setFakeAppState('active');
    // 20,000 + 9,999 = 29,999 ms played, one short of the milestone; the 300,000 ms in the
    // background add nothing. The next 250 ms bring it to 30,249.
    await pass(9_999);
    expect(milestones()).toEqual(['play_start']);
    await pass(250);
    expect(milestones()).toEqual(['play_start', 'play_30s']);
    await stage.restart();
    await stage.endLoad(A);
    // A restart is a new play, with its own start and a dwell that begins at zero.
    expect(milestones()).toEqual(['play_start', 'play_30s', 'play_start']);
  });

  test('a page that fails was never played, and is loaded anew the next time', async () => {
    const stage = await openStage();
    await act(async () => pageOf(A).props.onError?.({ kind: 'http', description: '404' }));
    // The end of loading also comes after an error, and must not turn the failed page into a
    // played one, even after 40 seconds.
    await stage.endLoad(A);
    await pass(40_000);
    expect(milestones()).toEqual([]);
    const failed = pageOf(A);
    await stage.open(B);
    await stage.open(A);
    // A failed page is not worth keeping, so coming back to A gives a new page object.
    expect(pageOf(A)).not.toBe(failed);
  });
});

test('the stage takes its own messages and passes the others on', async () => {
  const onGameMessage = jest.fn();
  const onRequestLogin = jest.fn();
  const stage = await openStage({ onGameMessage, onRequestLogin });
  for (const text of ['{"type":"talvo:remix"}', '{"type":"dovexCta"}', '{"type":"dovexLogin"}']) {
    await stage.say(A, text);
  }
  expect(onRequestLogin).toHaveBeenCalledTimes(1);
  // The bare word is not a message of that type. It goes to the owner as an ordinary message and
  // closes nothing.
  await stage.say(A, 'navigateBack');
  expect(stage.onClose).not.toHaveBeenCalled();
  await stage.say(A, '{"type":"navigateBack"}');
  expect(stage.onClose).toHaveBeenCalledTimes(1);
  expect(onGameMessage.mock.calls).toEqual([[parsePageMessage('navigateBack')]]);
});

test('a page that still loads goes to its sign-in at its first sign of life', async () => {
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test', playHost: 'play.gw.test' });
  const jar: Record<string, { name: string; value: string }> = {};
  fakeWebViewCookies.current = {
    async setFromResponse(_url, header) {
      // Keeps the name and value before the first semicolon; the cookie's attributes are ignored.
      const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(header) ?? [];
      jar[name] = { name, value };
    },
    get: async () => jar,
    clearByName: async () => {},
    flush: async () => {},
  };
  const stage = await openStage();
  // The sign-in arrives while the page can't take a script, so the way to the authorize address
  // has to wait.
  pageOf(A).isDeaf = true;
  await act(() => persistSessionToken('late'));
  await pass(0);
  expect(stage.onTrace).toHaveBeenCalledWith('session-handoff LATE-LOGIN -> authorize');
  pageOf(A).isDeaf = false;
  await stage.say(A, 'hello');
  await stage.endLoad(A);
  // Both the message and the end of loading are signs of life, yet the page is sent to its sign-in
  // just once.
  expect(pageOf(A).scripts).toEqual([expect.stringContaining('/dovex/play/authorize?slug=a&')]);
});

test('the system bars and updates wait while a game is live', async () => {
  const system = () => [fakeStatusBar.hidden, fakeNavigationBar.hidden, otaBusyCount() > 0];
  const stage = await openStage();
  expect(system()).toEqual([true, true, true]);
  // Dropping the work leaves the stage mounted without an address, which must free the system just
  // as unmounting does below.
  await stage.drop();
  expect(system()).toEqual([false, false, false]);
  await stage.open(A);
  expect(system()).toEqual([true, true, true]);
  await stage.view.unmount();
  expect(system()).toEqual([false, false, false]);
});

test('a hidden work keeps its page for ten minutes', async () => {
  const stage = await openStage();
  await stage.hide();
  expect(loaded()).toEqual([A]);
  expect(screen.queryByTestId('artifact-stage-close')).toBeNull();
  // 599,999 + 1 = 600,000 ms, which is ten minutes. The stage only tells its owner then; dropping
  // the page is left to the owner.
  await pass(599_999);
  expect(stage.onReclaim).not.toHaveBeenCalled();
  await pass(1);
  expect(stage.onReclaim).toHaveBeenCalledTimes(1);
});

test('a prewarmed page is played in its place, until the play ends', async () => {
  const gameControlRef = createRef<GamePageControl>();
  const onGameMessage = jest.fn();
  jest.spyOn(console, 'log').mockImplementation();
  // The address and the script must match those of the stage below, or the slot's page would not
  // be used.
  slotPrewarm('kings', A, 'a();');
  // Sent before any stage exists, this message has to be held and handed over once the stage
  // claims the slot.
  slotOnMessage(parsePageMessage('early'));
  slotOnFirstFrame(A);
  const stage = await openStage(
    { gameControlRef, onGameMessage, injectBeforeLoad: 'a();' },
    // The strict mode leaves and comes back at once, and leaving ends the play.
    Fragment,
  );
  const injectJavaScript = jest.fn();
  // The component that draws the slot is not rendered here, so its control is set by hand.
  slotControl.current = { injectJavaScript };
  gameControlRef.current?.injectJavaScript('hello');
  expect(injectJavaScript).toHaveBeenCalledWith('hello');
  // No page is loaded by the stage itself, as the slot's page stands in its place.
  expect([loaded(), slotEntry()?.live]).toEqual([[], true]);
  expect(onGameMessage.mock.calls).toEqual([[parsePageMessage('early')]]);
  expect(milestones()).toEqual(['play_start']);

  await stage.open(B, { injectBeforeLoad: 'b();' });
  // Opening another address ends the slot's play: its entry is gone, and B is loaded in the stage,
  // where the same control ref now leads.
  expect([loaded(), slotEntry()]).toEqual([[B], null]);
  gameControlRef.current?.injectJavaScript('hello b');
  expect(pageOf(B).scripts).toEqual(['hello b']);
});

test("the stage's own way out is for owners that have none", async () => {
  const stage = await openStage({ testIDPrefix: 'feed' });
  await fireEvent.press(screen.getByLabelText('Close game'));
  expect(stage.onClose).toHaveBeenCalledTimes(1);
  // The same game stays open; only the owner's claim to the exit changes, and the button must go.
  await stage.open(A, { hostOwnsExit: true });
  expect(screen.queryByLabelText('Close game')).toBeNull();
});
