/**
 * Hooks of a performance trace: where time went while a surface opened. This build carries no trace, so
 * nothing is measured and there is nothing to take.
 */
type TraceProps = Record<string, string | number | boolean>;

export const PERF_TRACE_ENABLED: boolean = false;
export const PROCESS_START_SLOT = 's:process';

export const perfNow = (): number => 0;
export const idleBlockIn = (_durationMs: number): number => 0;

export const attrSlot = (surface: string): string => `s:${surface}`;
export const attrSnapshot = (_slot: string): void => {};
export const attrTake = (_slot: string, _spanMs: number): TraceProps | undefined => undefined;

export const segMark = (_slot: string, _segment: string, _atMs: number): void => {};
export const segTake = (_slot: string): TraceProps => ({});
export const segClear = (_slot: string): void => {};

export const budgetAdd = (_area: string, _name: string, _durationMs: number): void => {};
export const budgetHit = (_area: string, _name: string): void => {};
export const timedBudget = <T>(_area: string, _name: string, run: () => T): T => run();
export const timedStore = <T>(run: () => T): T => run();

export const forwardSample = (_sample: Readonly<Record<string, unknown>>): void => {};
export const drainLocalSamples = (): TraceProps[] => [];
export const installPerfTrace = (): void => {};
