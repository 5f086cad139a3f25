/*
 * Drives the viewer of one thread and the list of threads against a fake gateway, and checks both
 * what they show and what they ask for. A test sets an answer, renders a screen, then moves it on
 * by signing in, pressing or letting a held answer go. The setup before each test gives fake
 * timers, a new gateway, English and no session, so a test that needs a session has to save a
 * token itself.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { HISTORY_PATH, threadPath } from '@/data/history/historyRequest';
import { installFakeGateway, type FakeAnswer } from '@/data/http/fakeGateway';
import { setLocale } from '@/data/locale/locale';
import { clearSessionToken, persistSessionToken } from '@/data/session/sessionStore';

import { ArcadeTaskScreen } from './ArcadeTaskScreen';
import { ArcadeTasksScreen } from './ArcadeTasksScreen';

/**
 * The name has to begin with mock: jest lifts the jest.mock calls above the imports and lets their
 * factories use outside variables named that way.
 */
const mockOpenRoute = jest.fn();
jest.mock('@/screens/openRoute', () => ({ useOpenRoute: () => mockOpenRoute }));
// The thread id has to be the one THREAD is built from, or the answers set for it would not reach
// the viewer.
jest.mock('@react-navigation/native', () => ({
  useNavigation: () => ({ canGoBack: () => false, goBack: () => {} }),
  useRoute: () => ({ params: { threadId: 't', title: '' } }),
}));
jest.mock('@/ui/swipeBack/SwipeBackHost', () => ({
  SwipeBackHost: ({ children }: { children: unknown }) => children,
}));

const THREAD = threadPath('t');
let gateway: ReturnType<typeof installFakeGateway>;

// The session store outlives a rendered screen, so a token left by the test before has to be
// cleared here.
beforeEach(async () => {
  // Lists draw their later rows by the clock.
  jest.useFakeTimers();
  gateway = installFakeGateway();
  mockOpenRoute.mockReset();
  setLocale('en');
  await clearSessionToken();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * In act, because a mounted screen follows the session and renders again. Tests that sign in
 * before rendering call persistSessionToken directly.
 */
const signIn = (token: string) => act(() => persistSessionToken(token));
const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));
/**
 * The query strings asked for so far, in order. Requests for a single thread are among them, as
 * the viewer's tests count on.
 */
const requests = () => gateway.requestsTo(HISTORY_PATH).map(({ path }) => path.split('?')[1]);

/** An answer that comes when the test says so. */
function heldAnswer() {
  // Replaced at once, since a promise runs its executor right away; the empty function is there so
  // that the variable counts as assigned.
  let give: (answer: FakeAnswer) => void = () => {};
  const answer = new Promise<FakeAnswer>((resolve) => (give = resolve));
  // The async callback makes act wait for what follows from the promise, including the render.
  return { answer: () => answer, give: (given: FakeAnswer) => act(async () => give(given)) };
}

/**
 * One user message, numbered base_seq, with further frames behind it. The viewer asks for what
 * lies before that number: after page('new', 50) the next older request carries before=50.
 */
const page = (text: string, base_seq = 0, more: object[] = []): FakeAnswer => ({
  body: {
    base_seq,
    frames: [
      { seq: base_seq, method: 'turn/userMessage', params: { text, turnId: 'turn' } },
      ...more,
    ],
  },
});

describe('the viewer', () => {
  test('asks nothing while nobody is signed in, then reads by itself', async () => {
    gateway.answer(THREAD, page('hello'));
    await render(<ArcadeTaskScreen />);
    await press('arcade-task-signin');
    expect(mockOpenRoute).toHaveBeenCalledWith('ArcadeSignIn');
    // useSessionRead's effect returns before it calls read while there is no token.
    expect(requests()).toEqual([]);

    await signIn('a');
    expect(screen.getByText('hello')).toBeTruthy();
    expect(requests()).toEqual(['limit=240&body_min=12']);
    // The state is worked out from the token during render, so the text goes without waiting for
    // another answer.
    await act(() => clearSessionToken());
    expect(screen.queryByText('hello')).toBeNull();
    expect(screen.getByTestId('arcade-task-signin')).toBeTruthy();
  });

  test('reads older pages until there are none, and drops them on a refresh', async () => {
    await persistSessionToken('a');
    gateway.answer(THREAD, page('new', 50));
    await render(<ArcadeTaskScreen />);

    // A failed older page must leave the messages already read in place, with the error beside
    // them.
    gateway.answer(THREAD, { status: 500 });
    await press('arcade-task-older');
    expect(screen.getByText("Couldn't load task content")).toBeTruthy();
    expect(screen.getByText('new')).toBeTruthy();

    gateway.answer(THREAD, page('new', 20));
    await press('arcade-task-older');
    // Said twice, word for word.
    expect(screen.getAllByText('new')).toHaveLength(2);
    expect(screen.queryByText("Couldn't load task content")).toBeNull();

    // An answer with neither frames nor base_seq counts as the start of the conversation, so the
    // button for older messages goes.
    gateway.answer(THREAD, { body: {} });
    await press('arcade-task-older');
    expect(screen.queryByTestId('arcade-task-older')).toBeNull();

    // The refresh reads the newest page anew and puts it in place of the joined pages, which
    // leaves one of the two texts.
    gateway.answer(THREAD, page('new', 50));
    await press('arcade-task-refresh');
    expect(screen.getAllByText('new')).toHaveLength(1);
    expect(requests()).toEqual([
      'limit=240&body_min=12',
      'limit=240&before=50&body_min=12',
      'limit=240&before=50&body_min=12',
      'limit=240&before=20&body_min=12',
      'limit=240&body_min=12',
    ]);
  });

  test('an answer that comes too late changes nothing', async () => {
    await persistSessionToken('a');
    // The read for a is still open when b signs in. The change of token cleans up a's effect, so
    // its late answer is dropped.
    const first = heldAnswer();
    gateway.answer(THREAD, first.answer);
    await render(<ArcadeTaskScreen />);
    gateway.answer(THREAD, page('for b', 50));
    await signIn('b');
    await first.give(page('for a'));
    expect(screen.queryByText('for a')).toBeNull();

    // Here the failed refresh has put an error state in place of the waiting one, so loadOlder's
    // last replace finds no match and the older page is dropped.
    const older = heldAnswer();
    gateway.answer(THREAD, older.answer);
    await press('arcade-task-older');
    gateway.answer(THREAD, { status: 500 });
    await press('arcade-task-refresh');
    await older.give(page('older'));
    expect(screen.queryByText('older')).toBeNull();
    expect(screen.getByText('Retry')).toBeTruthy();
  });

  // The language is no part of the question useSessionRead asks, so the count of requests has to
  // stay at one.
  test('another language needs no other request', async () => {
    await persistSessionToken('a');
    const turn = { id: 'turn', status: 'failed', error: { message: 'x' } };
    gateway.answer(THREAD, page('hi', 0, [{ method: 'turn/completed', params: { turn } }]));
    await render(<ArcadeTaskScreen />);
    expect(screen.getByText("The AI service couldn't finish this reply")).toBeTruthy();
    await act(async () => setLocale('zh'));
    expect(screen.getByText('AI 服务没能完成这次回复')).toBeTruthy();
    expect(requests()).toHaveLength(1);
  });

  test('a conversation of nothing but steps is empty', async () => {
    await persistSessionToken('a');
    gateway.answer(THREAD, page(''));
    await render(<ArcadeTaskScreen />);
    expect(screen.getByText('No messages to display yet')).toBeTruthy();
  });
});

describe('the list', () => {
  const HOUR_MS = 3_600_000;
  // Runs while the table below is built, before the fake clock starts, so a little time passes
  // until a row is drawn. 0.99 hours are 59.4 minutes, which leaves 36 seconds before the text
  // would turn to an hour.
  const ago = (hours: number) => new Date(Date.now() - hours * HOUR_MS).toISOString();
  const row = (thread_id: string, more: object) => ({ thread_id, source_kind: 'cli', ...more });
  const rows = (...threads: object[]): FakeAnswer => ({ body: { threads } });

  test('tells no session, a failure, no tasks and tasks apart', async () => {
    await render(<ArcadeTasksScreen />);
    expect(screen.getByTestId('arcade-tasks-signin')).toBeTruthy();
    gateway.answer(HISTORY_PATH, 'no network');
    await signIn('a');
    expect(screen.getByText("Couldn't load your tasks")).toBeTruthy();
    gateway.answer(HISTORY_PATH, rows());
    await press('arcade-tasks-retry');
    expect(screen.getByText('No cloud tasks yet')).toBeTruthy();

    // Another token is another question, so the empty list of a gives way to loading at once and
    // can't be taken for b's. The session then ends before the answer comes, and the rows of b
    // must not appear.
    const held = heldAnswer();
    gateway.answer(HISTORY_PATH, held.answer);
    await signIn('b');
    expect(screen.getByTestId('arcade-tasks-loading')).toBeTruthy();
    await act(() => clearSessionToken());
    await held.give(rows(row('t', { name: 'of b' })));
    expect(screen.queryByText('of b')).toBeNull();
    expect(screen.getByTestId('arcade-tasks-signin')).toBeTruthy();
  });

  // Row fields, then the title and meta line expected. A blank first message falls back to the
  // name, its white space folded. 64 characters stay whole and 65 are cut to 64 and an ellipsis;
  // the snake takes two UTF-16 units, so 63 and a snake make 65 and the cut falls before it, not
  // through it. A failed terminal outranks the status, while the cancelled one yields to waiting.
  // An unknown status is left out even when it names something every object inherits, a count of 0
  // is dropped, and a time ahead reads as just now.
  test.each([
    [{ first_user_message: ' ', name: ' Named\nso ', count: 0 }, 'Named so', ''],
    [{ first_user_message: 'x'.repeat(64) }, 'x'.repeat(64), ''],
    [{ first_user_message: 'x'.repeat(65) }, `${'x'.repeat(64)}…`, ''],
    [{ first_user_message: `${'x'.repeat(63)}🐍` }, `${'x'.repeat(63)}…`, ''],
    [{ terminal: { state: 'failed' }, status: 'working' }, 'Untitled task', 'Failed'],
    [{ terminal: { state: 'cancelled' }, status: 'waiting' }, 'Untitled task', 'Waiting on you'],
    [{ status: 'queued', active_at: ago(0.99), count: 3 }, 'Untitled task', '59m ago · 3 messages'],
    [{ status: 'constructor', updated_at: ago(1) }, 'Untitled task', '1h ago'],
    [{ status: 'complete', updated_at: ago(24) }, 'Untitled task', 'Done · 1d ago'],
    [{ updated_at: ago(-5) }, 'Untitled task', 'just now'],
    [{ updated_at: 'soon' }, 'Untitled task', ''],
  ])('%j shows as %s, %s', async (fields, title, meta) => {
    await persistSessionToken('a');
    gateway.answer(HISTORY_PATH, rows(row('t', fields)));
    await render(<ArcadeTasksScreen />);
    // The card's texts are joined without a gap, so an empty meta line leaves nothing between
    // title and link.
    expect(screen.getByTestId('arcade-tasks-row')).toHaveTextContent(
      `${title}${meta}View content and results ›`,
    );
    // The title goes along as the card shows it, shortened or replaced by the fallback.
    await press('arcade-tasks-row');
    expect(mockOpenRoute).toHaveBeenCalledWith('ArcadeTask', { threadId: 't', title });
  });
});
