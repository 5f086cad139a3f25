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

export type TelemetryEventDef<Prop extends string = string> = {
  key: PixelKey;
  /** The only properties that the event may carry, in the order in which they are sent. */
  props: readonly Prop[];
  batch: 1 | 2;
  /** The property whose value tells the event's pixels apart. */
  subIdFrom?: Prop;
  levels?: { readonly [Name in Prop]?: Level };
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

type Word<Text extends string, Found = never> = Text extends `${infer First} ${infer Rest}`
  ? Word<Rest, Found | First>
  : Found | Text;

type NamesIn<Props> = Word<Props extends readonly string[] ? Props[number] : Props & string>;

/**
 * One catalog entry: "type/sub-type/action[/sub-id]" and the names of its properties, blank-separated. The
 * compiler reads them as well, and knows what each event may carry.
 */
export function defineEvent<const Props extends string | readonly string[]>(
  key: `${EventType}/${string}/${string}`,
  props: Props,
  more: Partial<Pick<TelemetryEventDef<NamesIn<Props>>, 'batch' | 'subIdFrom' | 'levels'>> = {},
): TelemetryEventDef<NamesIn<Props>> {
  const [eventType = '', eventSubType = '', eventAction = '', subId] = key.split('/');
  const names = [props].flat().join(' ');
  return {
    key: { eventType, eventSubType, eventAction, ...(subId && { subId }) },
    props: (names ? names.split(' ') : []) as NamesIn<Props>[],
    batch: 1,
    ...more,
  };
}
