// Films the promotional video of King's Escape: `npx node dev/art/reel.mjs`. The game plays itself.
import { Buffer } from 'node:buffer';
import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';

/**
 * Steps the game through 465 frames on a halted clock, takes a screenshot of each, then replays
 * them in a second page that records a canvas in real time. The two stages are separate because a
 * screenshot takes longer than some frames last, while the recorder follows real time. `playOn`
 * and `record` run inside the pages, so they see only page globals and their argument, nothing
 * from this module. The video comes back as base64 text and is written to disk here.
 */
const FILE = new URL('../../assets/rv/kings-escape.mp4', import.meta.url);
const SIZE = { width: 360, height: 780 };
const FRAMES_A_SECOND = 30;
const SECONDS = 15.5;

/** Runs in the game, now and then: makes the next right move. */
function playOn() {
  /* global game, move, openLevel, save, solve */
  if (game.phase === 'won') openLevel(save.level);
  else if (game.phase === 'play') move(solve(game.board)[0]);
}

/** Runs in an empty page: records the pictures at their own pace. */
async function record({ pictures, size, framesASecond }) {
  const canvas = Object.assign(document.createElement('canvas'), size);
  const pen = canvas.getContext('2d');
  // All pictures are decoded before the recorder starts, so decoding can't hold up the replay.
  const bitmaps = await Promise.all(
    pictures.map(async (picture) =>
      createImageBitmap(await (await fetch(`data:image/jpeg;base64,${picture}`)).blob()),
    ),
  );
  const recorder = new MediaRecorder(canvas.captureStream(framesASecond), {
    mimeType: 'video/mp4;codecs=avc1.42E01E',
    videoBitsPerSecond: 450_000,
  });
  const parts = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  recorder.start();
  const startedAt = performance.now();
  // The elapsed time picks the picture: after 2 seconds it is number 60. A slow page therefore
  // skips pictures and a fast one repeats them, but the film keeps its length.
  for (let shown = 0; shown < bitmaps.length;) {
    pen.drawImage(bitmaps[shown], 0, 0, size.width, size.height);
    await new Promise(requestAnimationFrame);
    shown = Math.floor(((performance.now() - startedAt) / 1000) * framesASecond);
  }
  // The recorder hands over its last data before `onstop` fires, so `parts` is complete only after
  // this wait.
  await new Promise((resolve) => {
    recorder.onstop = resolve;
    recorder.stop();
  });
  const bytes = new Uint8Array(await new Blob(parts).arrayBuffer());
  let text = '';
  for (const byte of bytes) text += String.fromCharCode(byte);
  return btoa(text);
}

const executablePath =
  process.env.CHROMIUM_PATH ?? execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim();
const browser = await chromium.launch({ executablePath, args: ['--no-sandbox'] });
try {
  const page = await browser.newPage({ viewport: SIZE, deviceScaleFactor: 1.5, hasTouch: true });
  // The clock must be replaced before the game loads, so that its scripts meet the controlled time
  // from the start.
  await page.clock.install();
  await page.goto(new URL('../games/kings-escape.html', import.meta.url).href);
  // The app lays its own controls there.
  await page.addStyleTag({ content: 'header, footer, #tip { visibility: hidden; }' });
  const pictures = [];
  for (let frame = 0; frame < SECONDS * FRAMES_A_SECOND; frame += 1) {
    // One move every 18 frames is one every 0.6 seconds of game time.
    if (frame % 18 === 0) await page.evaluate(playOn);
    await page.clock.runFor(1000 / FRAMES_A_SECOND);
    pictures.push((await page.screenshot({ type: 'jpeg', quality: 92 })).toString('base64'));
  }
  // A page opened from the browser has its own context, so the halted clock of the game doesn't
  // reach it.
  const studio = await browser.newPage();
  const size = { width: SIZE.width * 1.5, height: SIZE.height * 1.5 };
  const video = await studio.evaluate(record, { pictures, size, framesASecond: FRAMES_A_SECOND });
  const bytes = Buffer.from(video, 'base64');
  mkdirSync(new URL('.', FILE), { recursive: true });
  writeFileSync(FILE, bytes);
  console.log(`${FILE.pathname}  ${Math.round(bytes.length / 1000)} kB`);
} finally {
  await browser.close();
}
