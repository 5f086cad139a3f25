/*
 * Puts the frame-health script into a game page and turns its messages into trace lines. For each
 * load the hook mints a nonce and a sink; once the page is ready and a probe may be attached, it
 * injects a script that carries the same nonce. Messages come back through `handleMessage` to the
 * sink, which drops what is wrong or repeated and has the rest classified and traced. The sink
 * must exist before the script is built, which holds because layout effects run before ordinary
 * ones.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, type RefObject } from 'react';

import { clock } from '@/data/clock';
import { playDomain } from '@/data/games/arcadeGame';
import type { WebPageControl } from '@/platform/webView';
import type { PageMessage } from '@/screens/arcade/game/bridge/pageMessage';

import {
  classifyFrameHealth,
  parseFrameHealthMessage,
  type FrameHealthDrop,
  type FrameHealthVerdict,
} from './frameHealthSample';
import { buildFrameHealthProbeScript, type FrameHealthProbeConfig } from './frameHealthScript';

/**
 * Tells in the trace how smoothly a game page renders. It is off unless its owner enables it; even
 * then it keeps its messages from everyone else.
 */
export const FRAME_HEALTH_DEFAULTS = {
  enabled: false,
  onlyGames: true,
  winMs: 3000,
  everyMs: 30_000,
  minWinMs: 1000,
} as const;

const LONGEST_ERROR = 200;

type AttachInput = { enabled?: boolean; onlyGames?: boolean; hasBridge: boolean; isGame: boolean };

/** A gap is a page that should have been measured and can't be. */
export function shouldAttachFrameHealthProbe(input: AttachInput) {
  const { enabled = FRAME_HEALTH_DEFAULTS.enabled, onlyGames = FRAME_HEALTH_DEFAULTS.onlyGames } =
    input;
  // The order decides the reason. A probe that is switched off is no gap even without a bridge,
  // while an enabled one without a bridge is a gap even on a page that is no game.
  if (!enabled) return { attach: false, reason: 'flag_off', gap: false } as const;
  if (!input.hasBridge) return { attach: false, reason: 'no_bridge', gap: true } as const;
  if (onlyGames && !input.isGame) return { attach: false, reason: 'not_game', gap: false } as const;
  return { attach: true, reason: 'attached', gap: false } as const;
}

/**
 * Shared by all probes in the process, so that it differs from call to call.
 */
let mintedNonces = 0;

export function mintProbeNonce(random: () => number = clock.random): string {
  mintedNonces += 1;
  const chance = Math.trunc(Math.abs(random()) * 1_000_000_000);
  // The parts are written in base 36, which keeps the nonce to letters and digits. The counter
  // changes even if the random source and the clock repeat themselves.
  return [chance, mintedNonces, clock.now()].map((part) => part.toString(36)).join('');
}

/** The game or artifact that an address belongs to, as far as the address tells. */
export function slugOfArtifactUrl(url: string): string {
  const host = /^https?:\/\/([^/?#]+)/i.exec(url)?.[1]?.toLowerCase() ?? '';
  const label = host.split('.', 1)[0] ?? '';
  const slug =
    (host !== label && /^play-([a-z0-9][a-z0-9-]*)$/.exec(label)?.[1]) ||
    (host === `${label}.${playDomain()}` && /^a-([a-z0-9][a-z0-9-]*)$/.exec(label)?.[1]) ||
    /\/artifacts\/([a-z0-9][a-z0-9-]*)/i.exec(url)?.[1];
  return slug ? slug.toLowerCase() : 'unknown';
}

export function frameHealthProbeConfig(
  input: Pick<FrameHealthProbeConfig, 'nonce' | 'slug'> & Partial<FrameHealthProbeConfig>,
): FrameHealthProbeConfig {
  const { nonce, slug } = input;
  const { minWinMs } = FRAME_HEALTH_DEFAULTS;
  const winMs = Math.max(minWinMs, input.winMs ?? FRAME_HEALTH_DEFAULTS.winMs);
  // The interval is at least ten windows: a window of 5000 ms turns the default 30000 into 50000,
  // while one of 200 ms becomes 1000 and keeps 30000.
  const everyMs = Math.max(10 * winMs, input.everyMs ?? FRAME_HEALTH_DEFAULTS.everyMs);
  return { nonce, slug, winMs, everyMs };
}

type SinkOptions = { nonce: string; report: (verdict: FrameHealthVerdict) => void };

/** Takes every message of the probe's type and reports each sample once. */
export function createFrameHealthSink({ nonce, report }: SinkOptions) {
  // Belongs to one sink, and so to one nonce; a new load starts with an empty set, and its `seq`
  // of 0 is no duplicate.
  const seen = new Set<number>();
  const drops: Record<FrameHealthDrop | 'duplicate', number> = {
    bad_nonce: 0,
    bad_version: 0,
    malformed: 0,
    duplicate: 0,
  };
  let consumed = 0;
  return {
    handle(posted: PageMessage): boolean {
      const message = parseFrameHealthMessage(posted, nonce);
      if (message.kind === 'not_ours') return false;
      // Counted before the message is sorted, so `consumed` equals the reported samples plus all
      // drops.
      consumed += 1;
      if (message.kind === 'drop') {
        drops[message.reason] += 1;
      } else if (seen.has(message.seq)) {
        drops.duplicate += 1;
      } else {
        seen.add(message.seq);
        report(classifyFrameHealth(message.sample));
      }
      // True for dropped messages too, since they are the probe's and must not reach another
      // handler.
      return true;
    },
    // Copies the drops, so that a caller can't alter the running counts.
    stats: () => ({ consumed, drops: { ...drops } }),
  };
}

const verdictLine = (result: FrameHealthVerdict): string =>
  [
    `frame-health ${result.slug} ${result.verdict} fps=${result.fps} mpf=${result.mutPerFrame}`,
    `loaf=${result.loafObserved ? result.loafCount : 'n/a'} ch=${result.channel}`,
    ...(result.probeErrName === undefined ? [] : [`err=${result.probeErrName}`]),
  ].join(' ');

function failureLine(error: unknown): string {
  // Code can throw something other than an Error; its text then serves as the message.
  const { name, message } = error instanceof Error ? error : { name: 'Error', message: `${error}` };
  return `frame-health inject failed err_name=${name || 'Error'} err_msg=${message.slice(0, LONGEST_ERROR)}`;
}

type ProbeOptions = {
  webRef: RefObject<WebPageControl | null>;
  /** The page has ended its first load. */
  ready: boolean;
  reloadKey: number;
  url: string;
  isGame: boolean;
  hasBridge: boolean;
  enabled?: boolean;
  trace?: (line: string) => void;
};

export function useFrameHealthProbe(options: ProbeOptions) {
  const { webRef, ready, reloadKey, url, isGame, hasBridge, enabled } = options;
  const trace = useEffectEvent((line: string) => options.trace?.(line));
  const { attach, reason, gap } = shouldAttachFrameHealthProbe({ enabled, hasBridge, isGame });
  const probe = useRef<{ nonce: string; sink: ReturnType<typeof createFrameHealthSink> }>(null);

  // A layout effect: a page from the cache may speak before the first paint.
  useLayoutEffect(() => {
    const nonce = mintProbeNonce();
    const report = (verdict: FrameHealthVerdict) => trace(verdictLine(verdict));
    probe.current = { nonce, sink: createFrameHealthSink({ nonce, report }) };
  }, [reloadKey, url]);

  // `reloadKey` is not read in the body, but as a dependency it makes a reload inject again, with
  // the nonce that the layout effect has just renewed.
  useEffect(() => {
    const slug = slugOfArtifactUrl(url);
    if (!attach) {
      if (gap) trace(`frame-health gap: ${reason} slug=${slug}`);
      return;
    }
    if (!ready || !webRef.current || !probe.current) return;
    const config = frameHealthProbeConfig({ nonce: probe.current.nonce, slug });
    // A failure to build or inject the script ends as a trace line and doesn't escape from the
    // effect.
    try {
      webRef.current.injectJavaScript(buildFrameHealthProbeScript(config));
      const { winMs, everyMs } = config;
      trace(`frame-health probe injected slug=${slug} win=${winMs} every=${everyMs}`);
    } catch (error) {
      trace(failureLine(error));
    }
  }, [attach, gap, reason, ready, reloadKey, url, webRef]);

  // The sink is looked up when a message arrives, so an older `handleMessage` still reaches the
  // sink of the current load. Before the first sink exists the answer is false.
  return {
    /** Whether the message was the probe's. */
    handleMessage: (message: PageMessage): boolean => probe.current?.sink.handle(message) ?? false,
    attached: attach,
  };
}
