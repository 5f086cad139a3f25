/** The parts that say what a pixel is about. */
export type PixelKey = {
  eventType: string;
  eventSubType: string;
  eventAction: string;
  subId?: string;
};

export type PropValue = string | number | boolean;
export type FlatProps = Record<string, PropValue>;

type Level =
  'required' | 'recommended' | { deprecated: string } | { conditionally_required: string };

export type TelemetryEventDef = {
  key: PixelKey;
  /** The only properties that the event may carry, in the order in which they are sent. */
  props: readonly string[];
  batch: 1 | 2;
  /** The property whose value tells the event's pixels apart. */
  subIdFrom?: string;
  levels?: Readonly<Record<string, Level>>;
};

type EventType =
  | 'Approval'
  | 'Attach'
  | 'Auth'
  | 'Error'
  | 'Experiment'
  | 'Feature'
  | 'Funnel'
  | 'Game'
  | 'Lifecycle'
  | 'Notification'
  | 'Performance'
  | 'Reliability'
  | 'Session'
  | 'Turn'
  | 'Update';

/** One catalog entry: "type/sub-type/action[/sub-id]" and the names of its properties, blank-separated. */
export function defineEvent(
  key: `${EventType}/${string}/${string}`,
  props: string,
  more: Partial<Pick<TelemetryEventDef, 'batch' | 'subIdFrom' | 'levels'>> = {},
): TelemetryEventDef {
  const [eventType = '', eventSubType = '', eventAction = '', subId] = key.split('/');
  return {
    key: { eventType, eventSubType, eventAction, ...(subId && { subId }) },
    props: props ? props.split(' ') : [],
    batch: 1,
    ...more,
  };
}
