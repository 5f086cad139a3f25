/** The text of what the agent sent: numbers in decimal, lists joined by commas, anything else empty. */
export function askText(value: unknown): string {
  if (typeof value === 'string') return value;
  if (typeof value === 'number' || typeof value === 'boolean') return String(value);
  return Array.isArray(value) ? value.map(askText).join(',') : '';
}

export const textOrEmpty = (value: unknown): string => (typeof value === 'string' ? value : '');
