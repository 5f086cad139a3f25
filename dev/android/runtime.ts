/*
 * Builds a separate JavaScript world in a vm context and fills its global object with what an
 * Android React Native app looks for there: timers, a scheduler, native modules and native views.
 * Callbacks scheduled through these globals pass through one guard, which collects thrown errors
 * in a list and falls silent once the world is closed. Native modules are made on first request
 * and cached by name, so events told to a module later reach the object that the app already
 * holds. The returned handle lets a caller run code in the globals and then play the part of the
 * native side.
 */
import vm from 'node:vm';

import {
  animationProxy,
  EventEmitter,
  expoClasses,
  expoModule,
  nativeModule,
  nitroModules,
  safeArea,
} from './nativeModules.ts';
import { allViews, createNativeViews } from './nativeViews.ts';
import type { NativeView } from './nativeViews.ts';
import type { AppHost, Phone } from './phone.ts';
import { standInsOn } from './standIns.ts';
import { createTimers } from './timers.ts';

type Callback = (...parameters: unknown[]) => unknown;
type Globals = Record<string, unknown>;

const FRAME_MS = 1000 / 60;

/** What a browser's engine has and the phone's lacks. */
const ABSENT = ['Atomics', 'SharedArrayBuffer', 'WebAssembly'];
const ABSENT_INTL = [
  'DisplayNames',
  'DurationFormat',
  'ListFormat',
  'Locale',
  'PluralRules',
  'RelativeTimeFormat',
  'Segmenter',
];

/** Errors of the app come from a JavaScript world of their own: `instanceof` doesn't know them. */
const describe = (error: unknown): string =>
  String((error as { stack?: string } | undefined)?.stack ?? error);

/** React hands its work to native code as tasks, and gets them back one by one. */
function createScheduler(guarded: (callback: Callback) => Callback) {
  // The task object doubles as the handle for cancelling, so it must keep its identity between
  // queueing and running.
  type Task = { callback: Callback | null };
  // A task that returns a function has more to do: that function is queued as a new task, behind
  // what already waits, instead of being called at once.
  const run = guarded((task) => {
    const { callback } = task as Task;
    const more = callback?.(false);
    if (typeof more === 'function') queue({ callback: more as Callback });
  });
  const queue = (task: Task): Task => {
    setImmediate(run, task);
    return task;
  };
  return {
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_now: () => performance.now(),
    // Never asking React to yield lets a piece of work run to its end within one task, whatever
    // time it takes.
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_scheduleCallback: (_priority: number, callback: Callback) => queue({ callback }),
    // The immediate itself still fires; with the callback set to null, `run` finds nothing to
    // call.
    unstable_cancelCallback: (task: Task) => void (task.callback = null),
  };
}

/**
 * A JavaScript world like the one that the Android app starts in. Native modules and views can be had
 * only by names that the app's native code knows.
 */
export function createRuntime(
  linkedNames: ReadonlySet<string>,
  phone: Phone,
  onDrawn: (views: readonly NativeView[]) => void,
) {
  const faults: string[] = [];
  const noteFault = (error: unknown) => void faults.push(describe(error));
  let isOpen = true;
  // `isOpen` is read when the callback runs, not when it is wrapped, so closing also silences what
  // was scheduled long before. Only errors thrown synchronously are caught here. After an error,
  // or once closed, the caller gets undefined.
  const guarded =
    (callback: Callback): Callback =>
    (...parameters) => {
      try {
        return isOpen ? callback(...parameters) : undefined;
      } catch (error) {
        noteFault(error);
      }
    };
  const timers = createTimers(guarded);
  // Wraps the first parameter of a host scheduler in the guard and hands the rest on unchanged, so
  // an error in the app's callback becomes a fault instead of ending the host process.
  const later =
    (schedule: (callback: Callback, ...rest: number[]) => unknown) =>
    (callback: Callback, ...rest: number[]) =>
      schedule(guarded(callback), ...rest);

  // Holds loaders, not modules: a loader is called each time its module is needed.
  const callable = new Map<string, () => unknown>();
  // An event sent before the app has registered its emitter is dropped, not kept for later.
  const emit = (event: string, payload?: unknown) => {
    const emitter = callable.get('RCTDeviceEventEmitter')?.() as EventEmitter | undefined;
    guarded(() => emitter?.emit(event, payload))();
  };
  const host: AppHost = {
    emit,
    tell: (name, event, payload) =>
      guarded(() => (modules.get(name) as EventEmitter | null)?.emit(event, payload))(),
    leave() {
      // Pausing comes before the event, so timers that fall due while listeners react to the
      // background are already held back.
      timers.pause();
      emit('appStateDidChange', { app_state: 'background' });
    },
    comeBack() {
      // Overdue timers run inside `resume`, hence before listeners hear that the app is active
      // again.
      timers.resume();
      emit('appStateDidChange', { app_state: 'active' });
    },
  };
  const standIns = standInsOn(phone, host);

  // This entry is there from the start, so it can be had without being among the linked names.
  const modules = new Map<string, object | null>([
    ['NativeMicrotasksCxx', { queueMicrotask: later(queueMicrotask) }],
  ]);
  // One cache serves old, turbo and Expo lookups, so whichever asks first decides how a name is
  // made. A name that isn't linked gives null, which the app sees as a missing module.
  const moduleOnce = (name: string, make: () => object): object | null => {
    const module = modules.get(name) ?? (linkedNames.has(name) ? make() : null);
    modules.set(name, module);
    return module;
  };

  const nativeModuleOnce = (name: string) =>
    moduleOnce(name, () => nativeModule(name, standIns[name]));

  // Handles of providers that were told their insets. Each gets the event once, however often the
  // tree is drawn again.
  const measured = new Set<unknown>();
  const views = createNativeViews((drawn) => {
    for (const view of allViews(drawn)) {
      if (view.name !== 'RNCSafeAreaProvider' || measured.has(view.handle)) continue;
      measured.add(view.handle);
      // Sent in a later turn of the event loop, so the event doesn't reach the app in the middle
      // of its own drawing.
      setImmediate(guarded(() => views.send(view, 'topInsetsChange', safeArea)));
    }
    onDrawn(drawn);
  });

  // With this constant the result is the context's ordinary global object, so the deletions and
  // assignments below act directly on what the app sees.
  const globals = vm.createContext(vm.constants.DONT_CONTEXTIFY) as Globals;
  for (const name of ABSENT) delete globals[name];
  for (const name of ABSENT_INTL) delete (globals.Intl as Globals)[name];
  // An error logged to the console counts as a fault, just like an uncaught one; the other log
  // levels are dropped. The timers spread in here are the ones that `leave` and `comeBack` stop
  // and start.
  Object.assign(globals, {
    global: globals,
    window: globals,
    self: globals,
    console: { log() {}, info() {}, debug() {}, warn() {}, error: noteFault },
    performance: { now: () => performance.now() },
    atob,
    btoa,
    TextEncoder,
    TextDecoder,
    queueMicrotask: later(queueMicrotask),
    setImmediate: later(setImmediate),
    clearImmediate,
    ...timers.globals,
    // Frames are timers of about 16.7 ms, so they also stand still while the app is in the
    // background, and an id from here can be cleared like a timeout.
    requestAnimationFrame: (frame: Callback) =>
      timers.globals.setTimeout(() => frame(performance.now()), FRAME_MS),
    cancelAnimationFrame: timers.globals.clearTimeout,

    HermesInternal: {
      getRuntimeProperties: () => ({}),
      hasPromise: () => true,
      enablePromiseRejectionTracker() {},
    },
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook() {},
    nativeFabricUIManager: views.uiManager,
    nativeRuntimeScheduler: createScheduler(guarded),
    // Libraries of the old kind find their modules here.
    nativeModuleProxy: new Proxy({}, { get: (_, name: string) => nativeModuleOnce(name) }),
    __turboModuleProxy: nativeModuleOnce,
    __nativeComponentRegistry__hasComponent: (name: string) => linkedNames.has(name),
    RN$Bridgeless: true,
    RN$enableMicrotasksInReactNative: true,
    RN$useAlwaysAvailableJSErrorHandling: true,
    RN$handleException: noteFault,
    RN$registerCallableModule: (name: string, load: () => unknown) => void callable.set(name, load),
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),

    expo: {
      ...expoClasses,
      modules: new Proxy(
        {},
        {
          get: (_, name: string) =>
            moduleOnce(name, () => expoModule(name, linkedNames, standIns[name])),
        },
      ),
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
    NitroModulesProxy: nitroModules(phone),
    __workletsModuleProxy: animationProxy,
    __reanimatedModuleProxy: animationProxy,
  });

  // `faults` is the live list, so errors that occur after this returns still show up in it.
  return {
    globals,
    /** What ended the app or was logged as an error. */
    faults,
    /** What the app offers to native code. */
    callModule: (name: string): unknown => callable.get(name)?.(),
    send: views.send,
    scripts: views.scripts,
    host,
    /** Nothing that the app still waits for will run. */
    close: () => void (isOpen = false),
  };
}
