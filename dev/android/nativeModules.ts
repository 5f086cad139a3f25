/*
 * Answers in place of native modules, through proxies that look among the known members first and
 * differ in what they do about the rest. `nativeModule` has a method for any name, `expoModule`
 * goes by the names found in native code, and `animationProxy` returns empty objects.
 * `nitroModules` keeps its values in the phone's own stores, so they outlive a single run of the
 * app. Members given by the caller win over the tables here.
 */
import nitroPackage from 'nitro-core/package.json' with { type: 'json' };
import reanimatedFlags from 'react-native-reanimated/src/featureFlags/staticFlags.json' with { type: 'json' };
import workletsFlags from 'react-native-worklets/src/featureFlags/staticFlags.json' with { type: 'json' };

import type { Phone } from './phone.ts';

/** Stand-ins for the native halves of the libraries. They answer, but do nothing: what does more is in standIns.ts. */
export type Members = Record<string, unknown>;

/**
 * In physical pixels, while `frame` is the same screen in layout units: 1080 / 2.625 is about 411
 * and 2400 / 2.625 about 914. The scale is 420 / 160, so these numbers change together.
 */
const screen = { width: 1080, height: 2400, scale: 2.625, fontScale: 1, densityDpi: 420 };
const insets = { top: 24, left: 0, right: 0, bottom: 0 };
const frame = { x: 0, y: 0, width: 411, height: 914 };
export const safeArea = { insets, frame };

/** What React Native's own modules and its libraries can't start without. */
const MODULES: Record<string, Members> = {
  DeviceInfo: {
    getConstants: () => ({
      Dimensions: { windowPhysicalPixels: screen, screenPhysicalPixels: screen },
    }),
  },
  I18nManager: { getConstants: () => ({ isRTL: false, localeIdentifier: 'en_US' }) },
  ImageLoader: { prefetchImage: async () => true },
  NativeDOMCxx: { getBoundingClientRect: () => [20, 300, 180, 225] },
  NativePerformanceCxx: { getSupportedPerformanceEntryTypes: () => [] },
  PlatformConstants: {
    getConstants: () => ({
      Version: 34,
      Release: '14',
      uiMode: 'normal',
      isTesting: false,
      reactNativeVersion: { major: 0, minor: 88, patch: 2 },
    }),
  },
  RNCNetInfo: {
    getCurrentState: async () => ({
      type: 'wifi',
      isConnected: true,
      isInternetReachable: true,
      details: {},
    }),
  },
  RNCSafeAreaContext: { getConstants: () => ({ initialWindowMetrics: safeArea }) },
  SourceCode: { getConstants: () => ({ scriptURL: 'file:///index.android.bundle' }) },
};

const EXPO_MODULES: Record<string, Members> = {
  ExpoLocalization: {
    getLocales: () => [{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US' }],
    getCalendars: () => [{ timeZone: 'Europe/Berlin' }],
  },
  ExpoUpdates: { isEnabled: false, checkAutomatically: 'NEVER', manifestString: '{}' },
  ExponentConstants: { manifest: '{}' },
};

/**
 * Without this, the proxy's fallback would answer `getConstants` with undefined, and reading a
 * constant from that would throw. It is spread first, so that a module's own constants replace it.
 */
const emptyConstants = { getConstants: () => ({}) };

/** A module whose remaining methods all exist and give nothing back. */
export const nativeModule = (name: string, answers?: Members): object =>
  new Proxy<Members>(
    { ...emptyConstants, ...MODULES[name], ...answers },
    { get: (members, key: string) => (key in members ? members[key] : () => undefined) },
  );

type Listener = (...payload: unknown[]) => void;

/** The classes that native code puts under `expo`, for modules and for the objects they hand out. */
export class EventEmitter {
  readonly #listeners = new Map<string, Set<Listener>>();
  /**
   * For an event without listeners this is a new set that isn't kept, so removing and counting
   * need no check. `addListener` is what stores it.
   */
  readonly #of = (event: string) => this.#listeners.get(event) ?? new Set<Listener>();

  // Bound to their object: the app reaches it through a proxy.
  addListener = (event: string, listener: Listener) => {
    this.#listeners.set(event, this.#of(event).add(listener));
    return { remove: () => this.removeListener(event, listener) };
  };
  removeListener = (event: string, listener: Listener) => void this.#of(event).delete(listener);
  removeAllListeners = (event: string) => void this.#listeners.delete(event);
  emit = (event: string, ...payload: unknown[]) => {
    // Goes through a copy: a listener may add or remove others without changing this round, and
    // one removed during the round is still called.
    for (const listener of [...this.#of(event)]) listener(...payload);
  };
  listenerCount = (event: string) => this.#of(event).size;
}
class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}
class NativeModule extends EventEmitter {}
export const expoClasses = { EventEmitter, NativeModule, SharedObject, SharedRef };

/** A module with those members only that its native code names. */
export function expoModule(
  name: string,
  linkedNames: ReadonlySet<string>,
  answers?: Members,
): object {
  // The form of a linked name decides what it becomes: a capital at the start makes a class,
  // `Async` at the end a method with a resolved promise, the rest a method that returns undefined.
  // A name that isn't linked stays undefined, so that calling it fails. That check comes first
  // also because a symbol may arrive as key, on which the pattern would throw.
  const missing = (key: string) => {
    if (!linkedNames.has(key)) return undefined;
    if (/^[A-Z]/.test(key)) return class extends SharedObject {};
    return () => (key.endsWith('Async') ? Promise.resolve() : undefined);
  };
  const module = Object.assign(new NativeModule(), EXPO_MODULES[name], answers);
  return new Proxy(module as unknown as Members, {
    // What was made is kept, so a class read twice is the same class and `instanceof` holds. `??=`
    // replaces just null and undefined: `isEnabled: false` stays false.
    get: (members, key: string) => (members[key] ??= missing(key)),
  });
}

/** A key-value store of the phone's. */
function openStore(values: Map<string, unknown>): Members {
  const read = (key: string) => values.get(key);
  return {
    set: (key: string, value: unknown) => void values.set(key, value),
    getString: read,
    getNumber: read,
    getBoolean: read,
    contains: (key: string) => values.has(key),
    remove: (key: string) => values.delete(key),
    getAllKeys: () => [...values.keys()],
    clearAll: () => values.clear(),
    checkContentChanged() {},
  };
}

export function nitroModules({ stores }: Phone) {
  function createMMKV({ id }: { id: string }): Members {
    // The same id gives the same map, also to an app started later on this phone; that is how a
    // restart finds what was stored before.
    const values = stores.get(id) ?? new Map<string, unknown>();
    stores.set(id, values);
    return openStore(values);
  }
  const objects: Record<string, Members> = {
    MMKVPlatformContext: { getBaseDirectory: () => '/' },
    MMKVFactory: { defaultMMKVInstanceId: 'default', initializeMMKV() {}, createMMKV },
  };
  return {
    version: nitroPackage.version,
    buildType: 'release',
    hasHybridObject: (name: string) => name in objects,
    createHybridObject(name: string): object {
      const made = objects[name];
      // Unlike a missing method elsewhere here, a missing object is reported at once and by name.
      if (!made) throw new Error(`There is no stand-in for the hybrid object ${name}.`);
      return made;
    },
  };
}

const animationFlags: Record<string, boolean> = { ...workletsFlags, ...reanimatedFlags };

/** The halves of worklets and reanimated on the animation thread, where nothing ever changes here. */
export const animationProxy = new Proxy<Members>(
  {
    getStaticFeatureFlag: (name: string) => animationFlags[name],
    getSettledUpdates: () => [],
    // The fallback's empty object would count as true here.
    synchronizableGetDirty: () => false,
  },
  { get: (members, key: string) => members[key] ?? (() => ({})) },
);
