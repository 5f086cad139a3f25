/*
 * Builds the small HTML page a browser shows in place of a game when the gateway answers with an
 * error status. The status picks a title and a sentence from a table, with a general text as
 * fallback, and both go into one page that carries its own style and drawing and links no other
 * file. The reply is sent with the same status that is printed at the bottom of the page.
 */
import { html } from './http.ts';
import type { Reply } from './http.ts';

const TEXTS = new Map([
  [404, ['Nothing to play here', 'This page has moved on. Other games are waiting.']],
  [410, ['This game has retired', 'It had a good run. Other games are waiting.']],
]);

const OTHER_TEXT = ['A short break', 'This page cannot be shown right now. Try again in a moment.'];

/**
 * Title and text go into the markup unescaped, so a `<` or `&` in the texts above would be read as
 * HTML.
 */
export function errorPage(status: number): Reply {
  // A status without an entry gives undefined here, so 503 gets the general text while 410 gets
  // its own.
  const [title, text] = TEXTS.get(status) ?? OTHER_TEXT;
  return html(
    status,
    `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<title>${title}</title>
<style>
  html { height: 100%; background: #0b0d16; color-scheme: dark; }
  body {
    min-height: 100%; margin: 0; padding: 32px; box-sizing: border-box;
    display: grid; place-content: center; justify-items: center; text-align: center;
    font: 16px/1.5 system-ui, sans-serif; color: #a9aec6;
    background: radial-gradient(90% 50% at 50% 38%, #252a4d 0%, #0b0d1600 100%);
  }
  svg { width: 168px; }
  h1 { margin: 20px 0 6px; font-size: 22px; line-height: 1.25; color: #f4f5fb; }
  p { margin: 0; max-width: 28ch; }
  small { margin-top: 28px; color: #7a80a0; letter-spacing: 0.08em; }
</style>
</head>
<body>
<svg viewBox="0 0 168 120" fill="none" aria-hidden="true">
  <ellipse cx="84" cy="109" rx="56" ry="6" fill="#05060c"/>
  <path d="M46 30h76c20 0 33 19 36 43 2 17-5 27-16 27-14 0-18-22-34-22H60c-16 0-20 22-34 22-11 0-18-10-16-27 3-24 16-43 36-43Z" fill="#3a4175"/>
  <path d="M46 30h76c20 0 33 19 36 43-6-19-18-31-36-31H46c-18 0-30 12-36 31 3-24 16-43 36-43Z" fill="#5660a6"/>
  <path d="M48 48v18M39 57h18" stroke="#c9cff5" stroke-width="6" stroke-linecap="round"/>
  <circle cx="113" cy="64" r="5" fill="#ffb45c"/><circle cx="126" cy="53" r="5" fill="#ff7d8d"/>
  <path d="M76 61q8-7 16 0" stroke="#c9cff5" stroke-width="3.5" stroke-linecap="round"/>
  <circle cx="75" cy="50" r="3" fill="#c9cff5"/><circle cx="93" cy="50" r="3" fill="#c9cff5"/>
  <path d="M84 30c0-12 14-8 14-18" stroke="#5660a6" stroke-width="4" stroke-linecap="round"/>
</svg>
<h1>${title}</h1>
<p>${text}</p>
<small>${status}</small>
</body>
</html>
`,
  );
}
