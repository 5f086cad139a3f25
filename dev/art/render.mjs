// Draws the arcade's pictures from the scenes beside this file: `npx node dev/art/render.mjs [name …]`.
import { Buffer } from 'node:buffer';
import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';

import { svgOf } from './kit/paint.mjs';
import { PICTURES } from './pictures.mjs';

/**
 * Turns entries of the picture list into image files, all of them or just those named on the
 * command line. The SVG text is made here in Node by `svgOf`; the browser page only rasterises and
 * encodes it, and sends the file back as base64. Names are checked before the browser starts, so a
 * misspelt one ends the run with nothing drawn.
 */
const ROOT = join(dirname(fileURLToPath(import.meta.url)), '../..');

/** Runs in the page: draws the SVG at double size, scales it down and answers the file as base64. */
async function encodeInPage({ svg, w, h, type, maxBytes }) {
  const image = new Image();
  image.src = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }));
  await image.decode();
  const paint = (scale, source) => {
    const canvas = new OffscreenCanvas(w * scale, h * scale);
    const pen = canvas.getContext('2d');
    pen.imageSmoothingQuality = 'high';
    pen.drawImage(source, 0, 0, w * scale, h * scale);
    return canvas;
  };
  // Each pixel of the result is drawn from a picture twice as wide and high, which smooths fine
  // edges.
  const canvas = paint(1, paint(2, image));
  let quality = 0.92;
  let file = await canvas.convertToBlob({ type, quality });
  // Quality falls by 0.03 a step, from 0.92 to 0.38 at the lowest, and the last file is kept even
  // if it is still too heavy.
  while (maxBytes && file.size > maxBytes && quality > 0.4) {
    quality -= 0.03;
    file = await canvas.convertToBlob({ type, quality });
  }
  const bytes = new Uint8Array(await file.arrayBuffer());
  let text = '';
  for (const byte of bytes) text += String.fromCharCode(byte);
  return { base64: btoa(text), quality };
}

const wanted = process.argv.slice(2);
/**
 * Several pictures share a name; the set lists each once in the error message.
 */
const known = new Set(PICTURES.map((picture) => picture.name));
const unknown = wanted.filter((name) => !known.has(name));
if (unknown.length > 0)
  throw new Error(
    `No picture is called ${unknown.join(', ')}. There are: ${[...known].join(', ')}`,
  );

const executablePath =
  process.env.CHROMIUM_PATH ?? execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim();
const browser = await chromium.launch({ executablePath, args: ['--no-sandbox'] });
try {
  const page = await browser.newPage();
  for (const { name, file, draw, w, h, maxBytes } of PICTURES) {
    if (wanted.length > 0 && !wanted.includes(name)) continue;
    const type = file.endsWith('.png') ? 'image/png' : 'image/webp';
    // The function is sent to the page as text, so everything it needs travels in this argument.
    const { base64, quality } = await page.evaluate(encodeInPage, {
      svg: svgOf(draw, { w, h, tall: h > w * 1.5 }),
      w,
      h,
      type,
      maxBytes,
    });
    const bytes = Buffer.from(base64, 'base64');
    const target = join(ROOT, file);
    mkdirSync(dirname(target), { recursive: true });
    writeFileSync(target, bytes);
    console.log(
      `${file}  ${Math.round(bytes.length / 1000)} kB${maxBytes ? `, quality ${quality.toFixed(2)}` : ''}`,
    );
  }
} finally {
  await browser.close();
}
