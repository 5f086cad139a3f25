import { brandKey, brandOverrides } from './brands';
import { PET_CARE_COPY } from './petCareCopy';

/** The pet-care brand words so much that its texts stand with the agents', out of the start. */
const copy = (brandKey() === 'qeb' ? PET_CARE_COPY : brandOverrides.copy) ?? {};

/** The brand's wording of a message, if it has one; an empty text is a wording too. */
export function brandCopy(locale: string, key: string): string | undefined {
  for (const tag of [locale, '*']) {
    const table = Object.hasOwn(copy, tag) ? copy[tag] : undefined;
    if (table && Object.hasOwn(table, key)) return table[key];
  }
  return undefined;
}
