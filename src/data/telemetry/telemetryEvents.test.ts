import type { TelemetryEventDef } from './eventDef';
import { filterProps, missingRequired, pixelKeyFor, TELEMETRY_EVENTS } from './telemetryEvents';

test('the entries fit together', () => {
  const entries: [string, TelemetryEventDef][] = Object.entries(TELEMETRY_EVENTS);
  const keys = new Set(entries.map(([, { key }]) => Object.values(key).join('/')));
  expect(keys.size).toBe(entries.length);
  for (const [name, { props, subIdFrom, levels = {} }] of entries) {
    const mentioned = [...Object.keys(levels), ...(subIdFrom ? [subIdFrom] : [])];
    expect([name, mentioned.filter((prop) => !props.includes(prop))]).toEqual([name, []]);
    expect([name, new Set(props).size]).toEqual([name, props.length]);
  }
});

test('plain declared values survive, in the order of the catalog', () => {
  const kept = filterProps('login_done', {
    from_guest: false,
    other: 'x',
    duration_ms: 0,
    is_new_user: null,
    method: { nested: 1 },
  });
  expect(Object.entries(kept)).toEqual([
    ['duration_ms', 0],
    ['from_guest', false],
  ]);
  expect(filterProps('toString', { length: 1 })).toEqual({});
});

test('a placeholder is no value for a required property', () => {
  const props = { reason: ' unknown ', track_value: 'ujmgift', action: '' };
  expect(missingRequired('exp_forced', props)).toEqual(['reason', 'action', 'origin']);
  expect(missingRequired('app_open', {})).toEqual([]);
});

test('the sub-id comes from a text or a number', () => {
  expect(pixelKeyFor('landing_stage', { slug: 0 }).subId).toBe('0');
  expect(pixelKeyFor('screen_view', { screen: '' })).not.toHaveProperty('subId');
  expect(pixelKeyFor('app_foreground', { away_ms: 7 })).not.toHaveProperty('subId');
});
