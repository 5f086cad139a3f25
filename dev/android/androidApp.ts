import { readFileSync } from 'node:fs';
import vm from 'node:vm';

import { newPhone } from './phone.ts';
import { createRuntime } from './runtime.ts';
import { allViews, textsOf } from './nativeViews.ts';
import type { NativeView } from './nativeViews.ts';

type Module = (...parts: unknown[]) => unknown;
type AppRegistry = { runApplication(name: string, parameters: object): void };
type Condition = (views: readonly NativeView[]) => boolean;

const GIVE_UP_MS = 60_000;

export const loadBundle = (file: string): vm.Script =>
  new vm.Script(readFileSync(file, 'utf8'), { filename: file });

/** Runs an Android bundle in place of a phone. The same phone again is one on which the app starts anew. */
export function openApp(bundle: vm.Script, linkedNames: ReadonlySet<string>, phone = newPhone()) {
  let views: readonly NativeView[] = [];
  let noteDrawn = () => {};
  const runtime = createRuntime(linkedNames, phone, (drawn) => {
    views = drawn;
    noteDrawn();
  });
  const { globals, faults, host } = runtime;

  // The bundle brings its module system along; here is noted what goes through it.
  const waiting = new Set<number>();
  let modules = 0;
  let define: Module | undefined;
  Object.defineProperty(globals, '__d', {
    set: (value: Module) => void (define = value),
    get: () => (factory: Module, id: number, dependencies: unknown) => {
      waiting.add(id);
      const noted: Module = (...parts) => {
        modules += 1;
        waiting.delete(id);
        return factory(...parts);
      };
      return define?.(noted, id, dependencies);
    },
  });

  bundle.runInContext(globals);
  if (phone.fetch) Object.defineProperty(globals, 'fetch', { value: phone.fetch });
  const registry = runtime.callModule('AppRegistry') as AppRegistry | undefined;
  registry?.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });

  const find = (testID: string) =>
    [...allViews(views)].filter(({ props }) => String(props.testID).startsWith(testID));

  return {
    faults,
    views: () => views,
    /** The views whose test id begins like this. */
    find,
    tap(testID: string): void {
      const [view] = find(testID);
      if (!view) throw new Error(`Nothing on the screen is called ${testID}.`);
      runtime.send(view, 'topClick', {});
    },
    moduleCount: () => modules,
    scripts: runtime.scripts,
    /** The page of a game posts a message. */
    postFromPage(origin: string, message: object): void {
      const page = [...allViews(views)].find(
        ({ name, props }) => name === 'RNCWebView' && JSON.stringify(props).includes(origin),
      );
      if (!page) throw new Error(`No page of ${origin} is open.`);
      runtime.send(page, 'topMessage', { url: origin, data: JSON.stringify(message) });
    },
    close: runtime.close,
    leave: host.leave,
    comeBack: host.comeBack,
    pressBack: () => host.emit('hardwareBackPress'),

    warnOfMemory: () => host.tell('ArcadeHost', 'onMemoryWarning', {}),
    /** The ad that brought the player becomes known. */
    attribute: (campaign: string) => host.emit('adjust_attributionChanged', { campaign }),
    /** So does the link that the ad would have opened. */
    bringAdLink: (deeplink: string) => host.emit('adjust_deferredDeeplinkReceived', { deeplink }),

    /** Someone follows a link into the app. */
    openLink(url: string): void {
      phone.link = url;
      host.emit('url', { url });
    },

    /** Waits until the screen looks as described. */
    until: (isSo: Condition) =>
      new Promise<void>((resolve, reject) => {
        const giveUp = setTimeout(() => {
          const seen = ['On screen:', ...textsOf(views), '', 'Faults:', ...faults];
          reject(new Error(`The app never came that far.\n${seen.join('\n')}`));
        }, GIVE_UP_MS);
        noteDrawn = () => {
          if (!isSo(views)) return;
          clearTimeout(giveUp);
          noteDrawn = () => {};
          resolve();
        };
        noteDrawn();
      }),

    /** Loads what the app hasn't needed yet: first what waits behind its globals, then the rest. */
    loadAllModules() {
      void Object.values(globals);
      for (const id of waiting) (globals.__r as Module)(id);
    },
  };
}
