/*
 * Turns a game page's calls into pixels for one stay in one game. `toPixel` reads the arguments by
 * op; a valid call then passes `report`, where `admit` applies the limits, and the result is
 * stamped with the page's experiments. `enter` and `back` skip the limits, so a chatty page can't
 * hide the stay itself. The session keeps the open rounds and levels, the known experiments and
 * the counts of drops. Callers send the pixel themselves, with `gamePixelArgs` giving the
 * arguments.
 */
import { clock } from '@/data/clock';
import { isRecord } from '@/data/http/jsonFields';
import type { PixelKey } from '@/data/telemetry/eventDef';
import type { PixelProps } from '@/data/telemetry/pixelQuery';

/** Turns what a game page tells of its play into pixels, and keeps a chatty page within bounds. */
export const GAME_EVENT_TYPE = 'Game';
/** The experiments travel under their own name and in this numbered place. @uncalled */
export const GAME_EXPERIMENTS_SLOT = 'param6';

const PIXELS_PER_WINDOW = 20;
const WINDOW_MS = 1000;
const PIXELS_PER_SESSION = 600;
const MAX_OPEN = 64;
const MAX_LAYERS = 4;
const MAX_STAMP_LENGTH = 128;
const MAX_COUNT = 1_000_000_000;
/**
 * Leaves out the colon and the comma, which separate layers and arms in the experiments stamp.
 */
const ID = /^[A-Za-z0-9_.-]{1,32}$/;

/**
 * `actionOf` looks up the page's words here, so the spelling matters: one capital, then small
 * letters. The results of rounds and levels go through `RESULTS` instead.
 */
export const GAME_SUBTYPES = {
  Session: ['Enter', 'Back'],
  Round: ['Start', 'Win', 'Lose', 'Quit'],
  Level: ['Start', 'Win', 'Lose', 'Quit'],
  Score: ['Report'],
  Milestone: ['Reach'],
  Economy: ['Add', 'Spend'],
  Ad: ['Show', 'Finish', 'Skip', 'Fail', 'Reward'],
  UI: ['Open', 'Close'],
  Error: ['Report'],
  Experiment: ['Expose'],
} as const;

type SubType = keyof typeof GAME_SUBTYPES;

/** One call of the page: the member's name and its arguments. */
export type GameCall = { op: string; a: readonly unknown[] };

export type GamePixel = {
  eventType: typeof GAME_EVENT_TYPE;
  /** The game's key. */
  Source: string;
  eventSubType: SubType;
  eventAction: string;
  subId: string;
  Nums?: number;
  experiments?: string;
};

/** The arguments of `sendPixel`. */
export function gamePixelArgs(pixel: GamePixel): [PixelKey, PixelProps] {
  const { eventType, eventSubType, eventAction, subId, Source, Nums, experiments } = pixel;
  // Without experiments both of their fields are left out, rather than sent empty.
  return [
    { eventType, eventSubType, eventAction, subId },
    {
      Source,
      ...(Nums !== undefined && { Nums }),
      ...(experiments && { experiments, [GAME_EXPERIMENTS_SLOT]: experiments }),
    },
  ];
}

// --- what the arguments mean

function idOf(value: unknown): string | null {
  // Numbers lose their fraction before the check: 3.7 becomes "3" and -3 stays "-3". NaN and the
  // infinities remain numbers and so fail the string test below.
  const isNumber = typeof value === 'number' && Number.isFinite(value);
  const text = isNumber ? String(Math.trunc(value)) : value;
  return typeof text === 'string' && ID.test(text) ? text : null;
}

/**
 * Exact words only: "Win" finds nothing. As a `Map` it also finds nothing for names that an object
 * would inherit, such as "constructor".
 */
const RESULTS = new Map<unknown, string>([
  ['win', 'Win'],
  ['lose', 'Lose'],
  ['quit', 'Quit'],
]);

function numsOf(value: unknown): number | null {
  // NaN fails both comparisons below, so anything that is not a number ends as null. 12.9 counts
  // as 12, and -0.5 as 0.
  const whole = typeof value === 'number' ? Math.trunc(value) : NaN;
  // Adding 0 turns -0 into 0.
  return whole >= 0 && whole <= MAX_COUNT ? whole + 0 : null;
}

function actionOf(subType: SubType, word: unknown): string | null {
  if (typeof word !== 'string') return null;
  // "SKIP" and "skip" both become "Skip". An empty word stays empty and matches no action.
  const action = word.slice(0, 1).toUpperCase() + word.slice(1).toLowerCase();
  return GAME_SUBTYPES[subType].some((known) => known === action) ? action : null;
}

/**
 * Sorted, so the same experiments give the same text whatever order the page told them in:
 * `__proto__:1,shop:cheap`.
 */
const stampOf = (layers: ReadonlyMap<string, string>): string =>
  [...layers.keys()]
    .sort()
    .map((layer) => `${layer}:${layers.get(layer)}`)
    .join(',');

type DropReason = 'bad_shape' | 'bad_op' | 'bad_arg' | 'unknown_open' | 'rate_limited' | 'capped';

/** One stay in one game. */
export class GameBridgeSession {
  readonly drops: Record<DropReason, number> = {
    bad_shape: 0,
    bad_op: 0,
    bad_arg: 0,
    unknown_open: 0,
    rate_limited: 0,
    capped: 0,
  };
  private enteredAt: number | null = null;
  private windowStart = 0;
  private windowCount = 0;
  private total = 0;
  /** When each open round and level began, the oldest first. */
  private readonly open = new Map<string, number>();
  /** Arms by layer. The page names the layers, and "__proto__" is a valid name. */
  private exps: ReadonlyMap<string, string> = new Map();
  private readonly exposed = new Set<string>();

  constructor(
    private readonly gameId: string,
    private readonly now: () => number = clock.now,
  ) {}

  /** Counts a call that becomes no pixel. */
  drop(reason: DropReason): null {
    // Returns null so that a caller can count and give up in one `return`.
    this.drops[reason] += 1;
    return null;
  }

  dropTotal = (): number => Object.values(this.drops).reduce((sum, count) => sum + count, 0);

  // --- the stay itself: never limited

  enter(): GamePixel {
    this.enteredAt = this.now();
    return this.pixel('Session', 'Enter', 'none');
  }

  /** Null unless there was an `enter` before. */
  back(): GamePixel | null {
    if (this.enteredAt === null) return null;
    const secs = this.secondsSince(this.enteredAt);
    // A second `back` without a new `enter` gives null, so one stay is not told twice.
    this.enteredAt = null;
    // A `Map` keeps the order of insertion, so the last key is the latest one added. `slice(2)`
    // below removes the "r:" or "l:" that `openKey` puts in front.
    const lastOpened = [...this.open.keys()].at(-1);
    return this.stamp(this.pixel('Session', 'Back', lastOpened?.slice(2) ?? 'none', secs));
  }

  // --- calls of the page

  toPixel(call: GameCall): GamePixel | null {
    // The stamp comes after the call has been read, so an exposure already carries the arm it has
    // just told.
    return this.stamp(this.toPixelRaw(call));
  }

  /**
   * Arguments the page left out arrive as undefined and fail the checks of the ops that need them.
   * An op without a case is a `bad_op`.
   */
  toPixelRaw({ op, a: [x, y] }: GameCall): GamePixel | null {
    const id = idOf(x);
    switch (op) {
      case 'round.start':
        return this.begin('Round', id);
      case 'level.start':
        return this.begin('Level', id);
      case 'round.end':
        return this.finish('Round', id, RESULTS.get(y));
      case 'level.end':
        return this.finish('Level', id, RESULTS.get(y));
      case 'score': {
        const count = numsOf(y);
        return count === null ? this.drop('bad_arg') : this.report('Score', 'Report', id, count);
      }
      case 'milestone':
        return this.report('Milestone', 'Reach', id);
      case 'economy': {
        // The sign picks the action and the size goes into the pixel: -25.9 becomes Spend 25.
        // Anything but a number is treated as 0, which is refused.
        const change = typeof y === 'number' ? y : 0;
        const size = numsOf(Math.abs(change));
        if (change === 0 || size === null) return this.drop('bad_arg');
        return this.report('Economy', change > 0 ? 'Add' : 'Spend', id, size);
      }
      case 'ad':
        return this.report('Ad', actionOf('Ad', y), id);
      case 'ui':
        return this.report('UI', actionOf('UI', y), id);
      case 'error':
        return this.report('Error', 'Report', id);
      case 'experiments':
        return this.noteExperiments(x);
      case 'exposure':
        return this.expose(id, idOf(y));
      default:
        return this.drop('bad_op');
    }
  }

  private report(
    subType: SubType,
    action: string | null,
    id: string | null,
    count?: number,
  ): GamePixel | null {
    // Arguments are checked before `admit`, so a bad call uses up none of the page's limits.
    if (id === null || action === null) return this.drop('bad_arg');
    return this.admit() ? this.pixel(subType, action, id, count) : null;
  }

  private pixel(
    eventSubType: SubType,
    eventAction: string,
    subId: string,
    count?: number,
  ): GamePixel {
    return {
      eventType: GAME_EVENT_TYPE,
      Source: this.gameId,
      eventSubType,
      eventAction,
      subId,
      ...(count !== undefined && { Nums: count }),
    };
  }

  private admit(): boolean {
    // The total comes first: once it is reached, later calls count as `capped`, whatever the
    // window holds. Refused calls raise neither counter.
    if (this.total >= PIXELS_PER_SESSION) {
      this.drop('capped');
      return false;
    }
    // The wall clock may also be set back.
    if (Math.abs(this.now() - this.windowStart) >= WINDOW_MS) {
      this.windowStart = this.now();
      this.windowCount = 0;
    }
    if (this.windowCount >= PIXELS_PER_WINDOW) {
      this.drop('rate_limited');
      return false;
    }
    this.windowCount += 1;
    this.total += 1;
    return true;
  }

  /**
   * A start that lies ahead of a clock set back gives 0 instead of a negative time.
   */
  private secondsSince = (start: number): number =>
    Math.max(0, Math.round((this.now() - start) / 1000));

  // --- rounds and levels

  private begin(kind: 'Round' | 'Level', id: string | null): GamePixel | null {
    // A start that was refused is not remembered, so its end will later count as `unknown_open`.
    const pixel = this.report(kind, 'Start', id);
    if (!pixel) return null;
    const [oldest] = this.open.keys();
    // Pages may start things they never end; this holds the map to 64 entries.
    if (this.open.size >= MAX_OPEN && oldest !== undefined) this.open.delete(oldest);
    this.open.set(openKey(kind, pixel.subId), this.now());
    return pixel;
  }

  private finish(
    kind: 'Round' | 'Level',
    id: string | null,
    result: string | undefined,
  ): GamePixel | null {
    if (id === null || result === undefined) return this.drop('bad_arg');
    const startedAt = this.open.get(openKey(kind, id));
    if (startedAt === undefined) return this.drop('unknown_open');
    // Removed before the limits are asked, so an end refused by them is gone for good, and a
    // repeated end finds nothing.
    this.open.delete(openKey(kind, id));
    return this.report(kind, result, id, this.secondsSince(startedAt));
  }

  // --- experiments of the page

  experimentsStamp = (): string | null => stampOf(this.exps) || null;

  private stamp(pixel: GamePixel | null): GamePixel | null {
    const experiments = this.experimentsStamp();
    return pixel && experiments ? { ...pixel, experiments } : pixel;
  }

  /** All or nothing: false when there would be too many. */
  mergeExperiments(pairs: Iterable<readonly [layer: string, arm: string]>): boolean {
    // Builds a new map and leaves the current one alone until both limits are met. A known layer
    // takes the new arm and adds nothing to the size.
    const merged = new Map([...this.exps, ...pairs]);
    if (merged.size > MAX_LAYERS || stampOf(merged).length > MAX_STAMP_LENGTH) return false;
    this.exps = merged;
    return true;
  }

  private noteExperiments(layers: unknown): null {
    // Lists have to fail here: ['cheap'] would otherwise read as layer "0" with arm "cheap".
    if (!isRecord(layers)) return this.drop('bad_arg');
    const pairs: [string, string][] = [];
    for (const [name, value] of Object.entries(layers)) {
      const [layer, arm] = [idOf(name), idOf(value)];
      if (layer === null || arm === null) return this.drop('bad_arg');
      // Collected first and merged after the loop, so one bad pair keeps out the whole call.
      pairs.push([layer, arm]);
    }
    return this.mergeExperiments(pairs) ? null : this.drop('bad_arg');
  }

  /** Each layer is told once. */
  private expose(layer: string | null, arm: string | null): GamePixel | null {
    if (layer === null || arm === null || !this.mergeExperiments([[layer, arm]])) {
      return this.drop('bad_arg');
    }
    // The arm has been merged by now, so a repeated exposure still changes the stamp of later
    // pixels. It gives no pixel and counts as no drop.
    if (this.exposed.has(layer)) return null;
    const pixel = this.report('Experiment', 'Expose', layer);
    // Marked only when a pixel came out, so an exposure refused by the limits can be told again.
    if (pixel) this.exposed.add(layer);
    return pixel;
  }
}

/**
 * The prefix keeps a round and a level with the same id apart. It has to stay two characters long,
 * because `back` cuts off that many.
 */
const openKey = (kind: 'Round' | 'Level', id: string): string =>
  `${kind === 'Round' ? 'r' : 'l'}:${id}`;
