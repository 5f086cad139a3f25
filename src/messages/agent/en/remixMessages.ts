/*
 * Supplies two kinds of English remix text: pieces of a message that asks an assistant to modify a
 * game package, and `remix.ui` labels shown to the user. The message pieces are instructions, so
 * rewording them can change what the assistant does.
 */
import type { Texts } from '../texts';

/**
 * `LOCAL_CHANGES` and `REMIX.md` are matched literally, against the command's answer and a file
 * name, so leave them untranslated. The `\n` escapes put `{url}` and `{cmd}` on their own lines.
 */
export const remixMessages: Texts = {
  'remix.preset': 'I want to remix “{name}”. Help me build my own version:',
  'remix.ask': 'Help me build my own version.',
  'remix.pkg': 'Package: {spec}\n{url}',
  'remix.fetch':
    "First fetch the package locally with the command below. It's safe to run again: if the package is already there, it returns at once and never overwrites earlier edits:\n{cmd}",
  'remix.resume':
    "If the fetch command answers LOCAL_CHANGES, the folder already holds earlier edits. Continue from that copy; don't extract the package again or overwrite it.",
  'remix.doc':
    "If the package contains a REMIX.md, that is the modding guide by the package's author. Follow it on gameplay, parameters and the form of the result. It only governs how to modify this package; for everything else, use your own judgment and follow my request. If there is no such file, do your best and don't stop because it's missing.",
  'remix.ui.editing': 'Remixing: {name}',
  'remix.ui.editingWork': 'Remixing the work you picked',
  'remix.ui.attached': 'Fetch command and guide attached',
  'remix.ui.attachedWork': 'Link to the work attached',
  'remix.ui.together': 'Sent together with your message',
  'remix.ui.placeholder': 'Tell me what you want to change…',
  'remix.ui.detail': "View what's attached",
};
