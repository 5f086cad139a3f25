import { fieldsOf, parseJson } from '@/data/http/jsonFields';

/** What a page has posted. It is parsed once, on its arrival; each bridge then reads its own fields. */
export type PageMessage = Readonly<{
  /** As it was posted. */
  text: string;
  /** Whose message it is: its tag, or its type when it has none. Empty for a text that is no message. */
  mark: string;
  fields: Readonly<Record<string, unknown>>;
}>;

/** No bridge takes a longer text, so none is parsed. */
const MAX_LENGTH = 4096;

export function parsePageMessage(text: string): PageMessage {
  const value = text.length <= MAX_LENGTH ? parseJson(text) : null;
  const fields = fieldsOf(value);
  const mark = [fields.tag, fields.type].find((name) => typeof name === 'string') ?? '';
  return { text, mark, fields };
}

/** The fields of a message that is the bridge's own and no longer than the bridge allows, else null. */
export const ownFields = (
  { text, mark, fields }: PageMessage,
  own: string,
  maxLength = MAX_LENGTH,
): PageMessage['fields'] | null => (mark === own && text.length <= maxLength ? fields : null);
