/*
 * Checks how posted texts are parsed and how a bridge picks out its own messages.
 */
import { ownFields, parsePageMessage } from './pageMessage';

// A tag that is no string gives way to the type, and the last text is too long to be parsed.
test.each([
  ['{"tag":"mark","x":1}', 'mark'],
  ['{"type":"mark"}', 'mark'],
  ['{"tag":"mark","type":"sign"}', 'mark'],
  ['{"tag":7,"type":"sign"}', 'sign'],
  ['["mark"]', ''],
  ['null', ''],
  ['mark', ''],
  [`{"tag":"mark","x":"${'-'.repeat(4096)}"}`, ''],
])('the posted text %s has the mark "%s"', (text, mark) => {
  expect(parsePageMessage(text)).toMatchObject({ text, mark });
});

test('a bridge reads its own messages only, up to its own length', () => {
  // This text has exactly 20 characters, so a limit of 20 accepts it and 19 does not.
  const message = parsePageMessage('{"tag":"mark","x":1}');
  expect(ownFields(message, 'mark', 20)).toEqual({ tag: 'mark', x: 1 });
  expect(ownFields(message, 'mark', 19)).toBeNull();
  expect(ownFields(message, 'sign')).toBeNull();
});
