/**
 * When the process and the native half of the app started, as a record of epoch milliseconds. Null: no
 * usable library tells it. A native module of the app could be put here.
 */
export const readProcessMarks = (): unknown => null;
