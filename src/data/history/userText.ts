/** What the agent's side puts into texts of the user's, made fit to be shown, or recognised as not theirs. */

// --- attachments

const REMOTE_ATTACHMENT = /\/tmp\/talvo-[\dA-Fa-f-]+-([A-Za-z\d][\w.-]*)/g;

/** Shows the path of an attachment as its name in brackets. */
export const displayRemoteAttachmentText = (text: string): string =>
  text.replace(REMOTE_ATTACHMENT, (_path, name: string, index: number) => {
    // A path right after other text gets a space before its bracket: "see:/tmp/…" becomes "see:
    // […]". At the start of the text, or after white space, none is added.
    const isGlued = index > 0 && !/\s/.test(text.charAt(index - 1));
    return `${isGlued ? ' ' : ''}[${name}]`;
  });

/**
 * Found by exact comparison, so a note that differs in one character is shown unreplaced.
 */
export const IMAGE_TOO_LARGE_TO_INLINE_PLACEHOLDER =
  '[Image preview skipped: the file is too large to inline. The image itself was still sent — the assistant can read it.]';

/**
 * The replacement is given as a function so that signs such as $& in it stay literal.
 */
export const displayTextForOversizeImagePlaceholder = (text: string, replacement: string): string =>
  text.replaceAll(IMAGE_TOO_LARGE_TO_INLINE_PLACEHOLDER, () => replacement);

// --- context that only looks like the user's words

export const CONTEXTUAL_USER_MARKERS: readonly (readonly [start: string, end: string])[] = [
  ['# AGENTS.md instructions', '</INSTRUCTIONS>'],
  ['<plugin_agents_md name="', '</plugin_agents_md>'],
  ...[
    'environment_context',
    'skills_instructions',
    'skill',
    'user_shell_command',
    'turn_aborted',
    'subagent_notification',
    'recommended_plugins',
    'total_tokens',
    'goal_context',
    'general_sink',
    'resume_interrupted_turn',
    'token_budget',
    'rollout_budget',
    'context_window',
  ].map((tag) => [`<${tag}>`, `</${tag}>`] as const),
];

/**
 * Compared with their case, and only at the start; whatever follows the prefix is accepted.
 */
export const CONTEXTUAL_USER_PREFIXES = [
  'Warning: The maximum number of unified exec processes you can keep open is',
  'Warning: Your account was flagged for potentially high-risk cyber activity',
] as const;

const isBetween = (text: string, start: string, end: string): boolean =>
  text.startsWith(start) && text.endsWith(end);

/**
 * Ignores case. An empty mark is refused because every text starts and ends with the empty string,
 * so it would match all of them.
 */
export const matchesMarkedText = (text: string, start: string, end: string): boolean =>
  start !== '' &&
  end !== '' &&
  isBetween(text.toLowerCase(), start.toLowerCase(), end.toLowerCase());

/**
 * The closing tag must repeat the name of the opening one, case included, and nothing but white
 * space may follow it. Without an opening tag the match is null, and the empty list leaves opening
 * undefined.
 */
export function isAdditionalContextText(text: string): boolean {
  const [opening, name] = /^<external_([^>]+)>/.exec(text) ?? [];
  return (
    opening !== undefined && text.slice(opening.length).trimEnd().endsWith(`</external_${name}>`)
  );
}

/**
 * Case counts here, and the source needs at least one character, a small letter first. White space
 * after the closing tag fails the test, so callers trim the text beforehand.
 */
export const isInternalModelContextText = (text: string): boolean =>
  /^<codex_internal_context source="[a-z][a-z\d_]*">/.test(text) &&
  text.endsWith('</codex_internal_context>');

/**
 * The marks are compared without case, but the attribute name is not. It must come before the
 * first > and after white space, so neither the body nor a longer name ending in hook_run_id will
 * do.
 */
export const isHookPromptText = (text: string): boolean =>
  matchesMarkedText(text, '<hook_prompt ', '</hook_prompt>') &&
  /^\S+ ([^>]*\s)?hook_run_id\s*=/.test(text);

/**
 * The text between the two parts is free, but the last sentence must end the text; a question
 * added after it makes it the user's own.
 */
export const isApplyPatchWarningText = (text: string): boolean =>
  isBetween(
    text,
    'Warning: apply_patch was requested via ',
    'Use the apply_patch tool instead of exec_command.',
  );

/**
 * Has no anchor at the end, so text after the closing tag is still context, and the notice may run
 * over several lines.
 */
export const isSubagentCompletionNoticeText = (text: string): boolean =>
  /^<subagent_completion_notice>.*<\/subagent_completion_notice>/is.test(text);

/**
 * Trims first, because most of the checks look at the very start and end. One match is enough, and
 * a blank text matches none.
 */
export function isContextualUserText(given: string): boolean {
  const text = given.trim();
  return (
    CONTEXTUAL_USER_MARKERS.some(([start, end]) => matchesMarkedText(text, start, end)) ||
    CONTEXTUAL_USER_PREFIXES.some((prefix) => text.startsWith(prefix)) ||
    [
      isAdditionalContextText,
      isInternalModelContextText,
      isHookPromptText,
      isApplyPatchWarningText,
      isSubagentCompletionNoticeText,
    ].some((matches) => matches(text))
  );
}
