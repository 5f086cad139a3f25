/**
 * Null until a test sets marks; each read takes the current value.
 */
export const fakeProcessMarks: { current: unknown } = { current: null };

export const readProcessMarks = (): unknown => fakeProcessMarks.current;
