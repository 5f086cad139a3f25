/*
 * Runs tables of texts through the functions that rewrite or recognise what the agent's side adds
 * to a user's text. Many cases come in near pairs, where a small change in the text turns the
 * result around, so they mark the exact edges of the patterns.
 */
import {
  displayRemoteAttachmentText,
  displayTextForOversizeImagePlaceholder,
  IMAGE_TOO_LARGE_TO_INLINE_PLACEHOLDER as TOO_LARGE,
  isContextualUserText,
} from './userText';

// The hex part takes as much as it can but must leave a name: dead-beef.txt gives up only
// beef.txt. A name that starts with a dot, or a path without a hex part, stays as it is.
test.each([
  ['see /tmp/talvo-0a1b-22-report.pdf now', 'see [report.pdf] now'],
  ['see:/tmp/talvo-0a1b-dead-beef.txt', 'see: [beef.txt]'],
  ['/tmp/talvo-0A-a.txt /tmp/talvo-0b-b.txt', '[a.txt] [b.txt]'],
  ['/tmp/talvo-0a-.env', '/tmp/talvo-0a-.env'],
  ['/tmp/talvo-notes.txt', '/tmp/talvo-notes.txt'],
])('%s shows as %s', (text, shown) => {
  expect(displayRemoteAttachmentText(text)).toBe(shown);
});

test('the note on large images is replaced wherever it stands, by whatever text', () => {
  // The replacement holds $& and $', which replaceAll would expand if it were given as a plain
  // string.
  const text = `a ${TOO_LARGE} b ${TOO_LARGE}`;
  expect(displayTextForOversizeImagePlaceholder(text, "[$& $' big]")).toBe(
    "a [$& $' big] b [$& $' big]",
  );
});

// An id inside the body of a hook prompt does not count; it must stand in the opening tag.
test.each([
  ['<ENVIRONMENT_CONTEXT>\ncwd\n</ENVIRONMENT_CONTEXT>  ', true],
  ['<environment_context>cwd</environment_context> and now?', false],
  ['Warning: Your account was flagged for potentially high-risk cyber activity: x', true],
  ['<external_notes>body</external_notes>\n\n', true],
  ['<external_notes>body</external_other>', false],
  ['<external_>body</external_>', false],
  ['<codex_internal_context source="goal_1">x</codex_internal_context>', true],
  ['<codex_internal_context source="Goal">x</codex_internal_context>', false],
  ['<codex_internal_context source="">x</codex_internal_context>', false],
  ['<hook_prompt a="1" hook_run_id ="2">x</hook_prompt>', true],
  ['<HOOK_PROMPT hook_run_id="2">x</HOOK_PROMPT>', true],
  ['<hook_prompt a="1">hook_run_id=</hook_prompt>', false],
  [
    'Warning: apply_patch was requested via sh. Use the apply_patch tool instead of exec_command.',
    true,
  ],
  ['Warning: apply_patch was requested via sh. Why?', false],
  ['<Subagent_completion_notice>x</subagent_completion_notice> y', true],
  ['  ', false],
])('%j is context: %s', (text, isContext) => {
  expect(isContextualUserText(text)).toBe(isContext);
});
