/**
 * Hooks of a performance trace: where time went while a surface opened. This build carries no trace, so
 * nothing is measured and there is nothing to take.
 */
type TraceProps = Record<string, string | number | boolean>;

export const PERF_TRACE_ENABLED: boolean = false;

export const attrSlot = (surface: string): string => `s:${surface}`;
export const attrSnapshot = (_slot: string): void => {};
export const attrTake = (_slot: string, _spanMs: number): TraceProps | undefined => undefined;

export const segTake = (_slot: string): TraceProps => ({});

export const forwardSample = (_sample: Readonly<Record<string, unknown>>): void => {};
