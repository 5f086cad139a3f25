/*
 * Runs the sound script against small fakes of the browser's audio classes, then parks and unparks
 * the page as the app would. The fakes hold just enough state to show what is sounding, and the
 * tests read that state before and after the silence.
 */
import { openFakePage } from '@/screens/arcade/game/bridge/fakePage';

import { AUDIO_HOOK_JS, PARK_JS, UNPARK_JS } from './pageSound';

/** A page with the parts of a browser's sound that the script takes hold of. */
function openPage() {
  class AudioContext {
    state = 'running';
    async resume() {
      this.state = 'running';
    }
    async suspend() {
      this.state = 'suspended';
    }
  }
  class AudioScheduledSourceNode {
    isConnected = true;
    loop = false;
    constructor(readonly context: object) {}
    start() {}
    stop() {}
    disconnect() {
      this.isConnected = false;
    }
  }
  class AudioBufferSourceNode extends AudioScheduledSourceNode {}
  class HTMLMediaElement {
    paused = true;
    ended = false;
    loop = false;
    currentTime = 0;
    async play() {
      this.paused = false;
    }
    pause() {
      this.paused = true;
    }
  }
  // What `querySelectorAll` finds. An element left out of it can be stopped only because the
  // script remembers each one it saw played.
  const inDocument: HTMLMediaElement[] = [];
  let hearPlay = (_event: { target: HTMLMediaElement }) => {};
  const { run } = openFakePage({
    AudioContext,
    AudioScheduledSourceNode,
    AudioBufferSourceNode,
    HTMLMediaElement,
    document: {
      querySelectorAll: () => inDocument,
      addEventListener: (_: string, hear: typeof hearPlay) => (hearPlay = hear),
    },
  });
  // The script is run twice to show that its guard holds: a second pass would wrap the methods
  // again.
  run(AUDIO_HOOK_JS + AUDIO_HOOK_JS);
  return {
    inDocument,
    startsByItself(element: HTMLMediaElement) {
      // Set directly, past the replaced `play`, so only the listener for the event can catch it.
      element.paused = false;
      hearPlay({ target: element });
    },
    park: () => run(PARK_JS),
    unpark: () => run(UNPARK_JS),
    // Made inside the page, where the name now means the script's constructor, which puts the
    // context on its list.
    newContext: () => run('new AudioContext()') as AudioContext,
    newSound: (context: object) => {
      const make = run('(context)=>new AudioBufferSourceNode(context)') as (
        context: object,
      ) => AudioBufferSourceNode;
      return make(context);
    },
    newMedia: (fields: Partial<HTMLMediaElement> = {}) =>
      Object.assign(run('new HTMLMediaElement()') as HTMLMediaElement, fields),
  };
}

test('what sounds is stopped and goes on again; what the game had stopped stays so', () => {
  const page = openPage();
  const [heard, muted] = [page.newContext(), page.newContext()];
  const [music, loose, over] = [page.newMedia(), page.newMedia(), page.newMedia()];
  page.inDocument.push(music, over);
  // The page's own `suspend` marks the context as off, so the end of the silence leaves it alone.
  void muted.suspend();
  for (const element of [music, loose]) void element.play();
  const all = () => [heard.state, muted.state, music.paused, loose.paused, over.paused];

  page.park();
  // A second call finds the page already silent and returns, so what was noted for later is not
  // lost.
  page.park();
  expect(all()).toEqual(['suspended', 'suspended', true, true, true]);
  page.unpark();
  expect(all()).toEqual(['running', 'suspended', false, false, true]);
});

test('a silent page can start nothing, whatever it tries', async () => {
  const page = openPage();
  const context = page.newContext();
  const [effect, music, left] = [page.newMedia(), page.newMedia({ loop: true }), page.newMedia()];
  await left.play();
  page.park();
  await context.resume();
  // Suspended by the browser's own method as it is made, so it carries no mark of the page's wish
  // and is resumed later.
  const late = page.newContext();
  // Both promises resolve though nothing plays. `music` loops and is noted for later; `effect` is
  // short and still at its beginning, so it is forgotten.
  await Promise.all([effect.play(), music.play()]);
  const own = page.newMedia();
  page.startsByItself(own);
  // The game itself turns this one off.
  left.pause();
  // `left` was noted when the page was parked, and its own `pause` has struck it off again.
  expect([context.state, late.state]).toEqual(['suspended', 'suspended']);
  expect([effect, music, left, own].map(({ paused }) => paused)).toEqual([true, true, true, true]);

  // Music that began in the silence is heard after it; short sounds are not made up for.
  const [shot, loop] = [page.newSound(context), page.newSound(context)];
  // Whether a sound loops is read at `start`, so this has to come first: `shot` is disconnected,
  // `loop` stays.
  loop.loop = true;
  for (const sound of [shot, loop]) sound.start();
  page.unpark();
  expect([context.state, late.state]).toEqual(['running', 'running']);
  expect([effect, music, left, own].map(({ paused }) => paused)).toEqual([
    true,
    false,
    true,
    false,
  ]);
  expect([shot.isConnected, loop.isConnected]).toEqual([false, true]);
  // Outside the silence neither `start` nor `stop` disconnects anything.
  const next = page.newSound(context);
  next.start();
  next.stop();
  expect(next.isConnected).toBe(true);
});
