/** One family of texts in one language: message key to text. */
export type Texts = Readonly<Record<string, string>>;
