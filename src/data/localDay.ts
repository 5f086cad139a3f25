const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** The calendar day in the device's time zone, as in "2026-03-07". Daily limits count by it. */
export function localDay(epochMs: number): string {
  const date = new Date(epochMs);
  return [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');
}
