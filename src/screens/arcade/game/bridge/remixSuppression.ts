/*
 * Builds a script that adds one style rule to the page, hiding whatever matches the selectors.
 */
import { scriptValue } from './pageScript';

/** Hides the pages' own invitations to remix, which the arcade does not offer. */
export const REMIX_CTA_STYLE_ID = '__talvoNoRemix';

/**
 * The selectors are joined into one rule, and CSS drops a whole rule for a single invalid
 * selector, so a bad entry here would undo the others.
 */
export const REMIX_CTA_SELECTORS = [
  '#ctaOut',
  '.cta-out',
  '.ctaRemix',
  '#talvo-remix-cta',
  '[data-talvo-remix-cta]',
  '#remixBtn',
  '#remixbtn',
  '#btn-remix',
  '#btnRemixWin',
  '#btnRemixLose',
  '#btnRemixYes',
  '#btnRemixNo',
  '#btnRemixDead',
  '#remixHint',
  '#remix-badge',
  '#hubRemixChip',
  '#tabRemix',
  '.stab[data-tab="remix"]',
  '#coldLandingCta',
  '.rk-bar',
  '.rk-toast',
];

const HIDDEN = 'display:none!important;visibility:hidden!important;pointer-events:none!important';

/**
 * It tries at once and again when the document is parsed, in case there was no root yet or the
 * element was lost. The id check prevents a second copy.
 */
export const REMIX_CTA_SUPPRESS_JS = `(function(){try{
var rule=${scriptValue(`${REMIX_CTA_SELECTORS.join(',')}{${HIDDEN}}`)};
function add(){try{
  if(document.getElementById('${REMIX_CTA_STYLE_ID}'))return;
  var style=document.createElement('style');
  style.id='${REMIX_CTA_STYLE_ID}';
  style.textContent=rule;
  (document.head||document.documentElement).appendChild(style);
}catch(e){}}
if(document.head||document.documentElement)add();
document.addEventListener('DOMContentLoaded',add);
}catch(e){}})();`;
