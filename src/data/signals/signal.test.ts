/*
 * Traces one signal through three emits, with a listener that subscribes again while being called
 * and another that throws.
 */
import { createSignal } from './signal';

test('listeners hear in their order, whatever the others do meanwhile', () => {
  const signal = createSignal<[string]>();
  const heard: string[] = [];
  signal.once((value) => {
    heard.push(`once ${value}`);
    signal.once((later) => heard.push(`again ${later}`));
  });
  signal.subscribe(() => {
    throw new Error('broken listener');
  });
  const unsubscribe = signal.subscribe((value) => heard.push(`always ${value}`));

  signal.emit('a');
  signal.emit('b');
  unsubscribe();
  signal.emit('c');
  // "again" misses "a", as it was added during that emit, and comes last at "b", as it joined the
  // end of the set.
  expect(heard).toEqual(['once a', 'always a', 'always b', 'again b']);
});
