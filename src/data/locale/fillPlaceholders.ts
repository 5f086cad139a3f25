export type PlaceholderValues = Readonly<Record<string, string | number | null | undefined>>;

/**
 * Puts values in place of "{name}". A name without a value stays as written, and what was put in is
 * not filled again.
 */
export function fillPlaceholders(text: string, values: PlaceholderValues | undefined): string {
  if (!values) return text;
  return text.replace(/\{(\w+)\}/g, (placeholder: string, name: string) => {
    const value = Object.hasOwn(values, name) ? values[name] : undefined;
    return value === undefined || value === null ? placeholder : String(value);
  });
}
