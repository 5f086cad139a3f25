/*
 * Exercises the guarded store functions against the entries behind the fake platform store. Tests
 * write through the module or straight into those entries, then look at the values and at the
 * warnings. Both are emptied before each test, as the module and its store are shared.
 */
import { fakeEntries } from '@/platform/fakes/keyValueStore';

import * as kv from './kv';

const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
const entries = fakeEntries(kv.NS);

beforeEach(() => {
  entries.clear();
  warn.mockClear();
});

test('JSON comes back as it was; broken text reads as nothing, silently', () => {
  kv.kvSetJson('a', { n: 1 });
  // Reading this succeeds and only the parsing fails, outside the guard: hence no warning.
  kv.kvSet('broken', 'not json');
  kv.kvSet('one', '1');
  expect([kv.kvGetJson('a'), kv.kvGetJson('broken'), kv.kvGetJson('one')]).toEqual([
    { n: 1 },
    undefined,
    1,
  ]);
  expect(warn).not.toHaveBeenCalled();
});

test('a value without JSON form warns and stores nothing', () => {
  // JSON.stringify gives undefined here instead of throwing, so the module has to raise the error
  // itself.
  kv.kvSetJson('u', undefined);
  expect(entries.has('u')).toBe(false);
  expect(warn).toHaveBeenCalledWith(expect.stringMatching(/^\[kv\] set-json failed for u: /));
});

test('keys are found by prefix, and an empty text counts as stored', () => {
  kv.kvSet('nupa.push.enabled', '');
  kv.kvSet('nupa.pixel.uuid', 'x');
  expect(kv.kvKeys('nupa.push.')).toEqual(['nupa.push.enabled']);
  expect(kv.kvHasOrThrow('nupa.push.enabled')).toBe(true);
});

test('a failing store costs a warning, never an exception', () => {
  const fail = () => {
    throw new Error('disk full');
  };
  const get = jest.spyOn(entries, 'get').mockImplementation(fail);
  const keys = jest.spyOn(entries, 'keys').mockImplementation(fail);
  const clear = jest.spyOn(entries, 'clear').mockImplementation(fail);
  expect(kv.kvGet(kv.KV_KEYS.session)).toBeUndefined();
  expect(kv.kvKeys('nupa.push.')).toEqual([]);
  kv.kvClearAll();
  // Must be undone before the next test, whose preparation calls clear on these same entries.
  for (const spy of [get, keys, clear]) spy.mockRestore();
  expect(warn.mock.calls.flat()).toEqual([
    '[kv] get failed for nupa.session: disk full',
    '[kv] keys failed for nupa.push.: disk full',
    '[kv] clear-all failed for *: disk full',
  ]);
});

// Each isolated load of the module acts as a new process. The first counts 0 although it writes a
// key right after; the second finds that key and counts 1.
test('the start-up key count is that of the first moment, for the whole process', () => {
  const platform = jest.requireActual('@/platform/fakes/keyValueStore');
  const countInNewProcess = () => {
    // Should the callback not run, NaN fails the comparison where a 0 could pass.
    let count = NaN;
    jest.isolateModules(() => {
      // Both loads get the same fake platform, so what the first one stored outlasts it.
      jest.doMock('@/platform/fakes/keyValueStore', () => platform);
      const fresh: typeof kv = require('./kv');
      fresh.kvSet('written later', 'x');
      count = fresh.kvBootKeyCount();
    });
    return count;
  };
  expect([countInNewProcess(), countInNewProcess()]).toEqual([0, 1]);
});
