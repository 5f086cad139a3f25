import { installFakeGateway } from '@/data/http/fakeGateway';
import { KV_KEYS, NS } from '@/data/storage/kv';

const PATH = '/app-config/experiments.json';

const CONFIG = {
  version: 3,
  layers: ['onboarding', 'pace'].map((id) => ({
    id,
    salt: id,
    experiments: [
      {
        id: `${id}_one`,
        status: 'running',
        arms: [
          { id: 'control', weight: 10_000 },
          { id: 'swift', weight: 0 },
        ],
        default_arm: 'control',
        deeplink_keys: { track: id === 'onboarding' ? { king: 'swift', 'a b': 'swift' } : {} },
      },
    ],
  })),
};

/** A start of the app that finds these stored entries. */
function launch(before: Iterable<readonly [string, string]> = []) {
  jest.resetModules();
  const gateway = installFakeGateway();
  const load = <T extends object>(path: string): T => jest.requireActual(path);
  const { fakeEntries } = load<typeof import('@/platform/fakes/keyValueStore')>(
    '@/platform/fakes/keyValueStore',
  );
  const stored = fakeEntries(NS);
  for (const [key, value] of before) stored.set(key, value);
  const telemetry = load<typeof import('@/data/telemetry/telemetry')>('@/data/telemetry/telemetry');
  const track = jest.spyOn(telemetry, 'track').mockImplementation(() => {});
  const setProvider = jest.spyOn(telemetry, 'setExpCommonPropsProvider');
  return {
    gateway,
    stored,
    setProvider,
    events: (): string[] => track.mock.calls.map(([name]) => name),
    tracks: load<typeof import('./trackResolution')>('./trackResolution'),
    experiments: load<typeof import('./experiments')>('./experiments'),
    onboarding: load<typeof import('./onboardingArm')>('./onboardingArm'),
  };
}

const cached = [[KV_KEYS.expConfig, JSON.stringify(CONFIG)]] as const;
const decision = {
  track: 'king',
  source: 'deeplink',
  matchedRule: 'deeplink_param',
  latencyMs: 0,
  rulesetVersion: 1,
} as const;

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a fresh install has no arms, stores nothing and tells nothing', () => {
  const { experiments, stored, events } = launch();
  expect(experiments.experimentsArmSnapshot()).toEqual({});
  expect([stored.size, events()]).toEqual([0, []]);
});

test('a stored configuration gives arms that the next launch finds again', () => {
  const first = launch(cached);
  const arms = { onboarding: 'control', pace: 'control' };
  expect(first.experiments.experimentsArmSnapshot()).toEqual(arms);
  expect(first.events()).toEqual(['exp_assigned', 'exp_assigned']);
  const second = launch(first.stored);
  expect(second.experiments.experimentsArmSnapshot()).toEqual(arms);
  expect(second.events()).toEqual([]);

  first.stored.delete(KV_KEYS.expConfig);
  const third = launch(first.stored);
  expect(third.experiments.experimentsArmSnapshot()).toEqual({ onboarding: null, pace: null });
  expect(third.experiments.useArm('pace')).toBe('control');
});

test('the first start fetches the file once, keeps it as it came, and lets the campaign choose', async () => {
  const { gateway, experiments, stored, setProvider, tracks } = launch();
  const text = JSON.stringify(CONFIG, null, 2);
  gateway.answer(PATH, { body: text });
  tracks.freezeTrackDecision(decision, 0);
  experiments.initExperiments();
  experiments.initExperiments();
  await jest.runAllTimersAsync();
  expect(gateway.requestsTo(PATH)).toEqual([
    expect.objectContaining({ method: 'GET', headers: {}, path: PATH }),
  ]);
  expect(stored.get(KV_KEYS.expConfig)).toBe(text);
  expect(setProvider.mock.calls[0]?.[0]()).toEqual({
    exp_vector: 'onboarding:onboarding_one:swift;pace:pace_one:control',
    exp_source: 'forced',
  });
});

test.each(['no answer', 'no network', { status: 500, body: CONFIG }] as const)(
  'a fetch that ends with %j changes nothing',
  async (answer) => {
    const { gateway, experiments, stored, events } = launch();
    gateway.answer(PATH, answer);
    experiments.initExperiments();
    await jest.advanceTimersByTimeAsync(8000);
    expect(events()).toEqual(['exp_config_error', 'exp_config_error', 'exp_config_ready']);
    expect(stored.has(KV_KEYS.expConfig)).toBe(false);
  },
);

test('the first steps wait a moment for a campaign', async () => {
  const late = launch(cached);
  expect(late.onboarding.peekOnboardingArm()).toBeNull();
  const waiting = late.onboarding.resolveOnboardingArmBounded();
  await jest.advanceTimersByTimeAsync(800);
  await expect(waiting).resolves.toBe('control');

  const inTime = launch(cached);
  const chosen = inTime.onboarding.resolveOnboardingArmBounded();
  inTime.tracks.freezeTrackDecision(decision, 0);
  await expect(chosen).resolves.toBe('swift');
  expect(jest.getTimerCount()).toBe(0);
});

test.each([
  ['app://x?track=KING', true, 'swift'],
  ['app://x?a=1&track=a%20b#end', false, 'swift'],
  ['app://x?tracks=king', false, 'control'],
])('the link %s', (url, hasForced, arm) => {
  const { experiments } = launch(cached);
  expect(experiments.applyForcedTrackFromUrl(url)).toBe(hasForced);
  expect(experiments.useArm('onboarding')).toBe(arm);
});
