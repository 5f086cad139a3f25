import { AGENT_EVENTS } from './agentEvents';
import { ARCADE_EVENTS } from './arcadeEvents';
import type { FlatProps, PixelKey, PropValue, TelemetryEventDef } from './eventDef';

/** The fixed vocabulary of product telemetry: which events exist and what each may carry. */
export const TELEMETRY_EVENTS = { ...ARCADE_EVENTS, ...AGENT_EVENTS };

export type TelemetryEventName = keyof typeof TELEMETRY_EVENTS;

type PropOf<Event extends TelemetryEventName> = (typeof TELEMETRY_EVENTS)[Event]['props'][number];

/** What an event may be given. A value that is missing is left out of the record. */
export type PropsOf<Event extends TelemetryEventName> = {
  readonly [Name in PropOf<Event>]?: PropValue | null;
};

export const isTelemetryEvent = (name: string): name is TelemetryEventName =>
  Object.hasOwn(TELEMETRY_EVENTS, name);

/** @uncalled */
export const TELEMETRY_EVENT_NAMES: readonly TelemetryEventName[] =
  Object.keys(TELEMETRY_EVENTS).filter(isTelemetryEvent);

/** Texts that stand for "no value" in a required property. */
export const MISSING_PLACEHOLDERS: ReadonlySet<string> = new Set([
  '',
  'unknown',
  'Unknown',
  'UNKNOWN',
]);

const definitionOf = (event: string): TelemetryEventDef | undefined =>
  isTelemetryEvent(event) ? TELEMETRY_EVENTS[event] : undefined;

/** The declared properties with a plain value, in the catalog's order. */
export function filterProps(event: string, props: Readonly<Record<string, unknown>>): FlatProps {
  const kept: FlatProps = {};
  for (const name of definitionOf(event)?.props ?? []) {
    const value = props[name];
    if (typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean') {
      kept[name] = value;
    }
  }
  return kept;
}

const isMissing = (value: unknown): boolean =>
  value === undefined ||
  value === null ||
  (typeof value === 'string' && MISSING_PLACEHOLDERS.has(value.trim()));

export function missingRequired(event: string, props: Readonly<Record<string, unknown>>): string[] {
  return Object.entries(definitionOf(event)?.levels ?? {})
    .filter(([name, level]) => level === 'required' && isMissing(props[name]))
    .map(([name]) => name);
}

export function pixelKeyFor(
  event: TelemetryEventName,
  props: Readonly<Record<string, unknown>>,
): PixelKey {
  const { key, subIdFrom }: TelemetryEventDef = TELEMETRY_EVENTS[event];
  const value = subIdFrom && props[subIdFrom];
  const subId = typeof value === 'number' ? String(value) : value;
  return typeof subId === 'string' && subId ? { ...key, subId } : { ...key };
}
