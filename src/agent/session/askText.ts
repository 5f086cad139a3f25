const plainText = (value: unknown): string =>
  ['string', 'number', 'boolean'].includes(typeof value) ? String(value) : '';

/** The text of what the agent sent: numbers in decimal, a list joined by commas, anything else empty. */
export const askText = (value: unknown): string =>
  Array.isArray(value) ? value.map(plainText).join(',') : plainText(value);

export const textOrEmpty = (value: unknown): string => (typeof value === 'string' ? value : '');
