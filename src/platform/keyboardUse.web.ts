/**
 * The ring marks what the keyboard would press, but only for those who use it to get around: the browser
 * would also mark whatever a window that opens by itself gives its focus to. It lies within its button,
 * where no list cuts it off, and over the pictures there. What is hidden from screen readers takes no
 * focus either.
 */
const STYLE = `
  html:not([data-keyboard]) :focus, :focus:not(input, textarea) { outline: none !important; }
  html[data-keyboard] :focus:not(input, textarea)::after {
    content: '';
    position: absolute;
    inset: 0;
    z-index: 1;
    box-sizing: border-box;
    border: 2px solid white;
    border-radius: inherit;
    box-shadow: inset 0 0 0 1px black, 0 0 0 1px black;
    pointer-events: none;
  }
  [aria-hidden=true] { interactivity: inert; }
`;

/** The space bar presses these too, but React Native's browser form knows it of buttons alone. */
const SWITCHES = '[role=radio], [role=switch], [role=tab]';

export function installKeyboardUse(): void {
  const { documentElement, head } = document;
  const style = document.createElement('style');
  style.textContent = STYLE;
  head.append(style);

  window.addEventListener(
    'keydown',
    (event) => {
      const { key, target, repeat } = event;
      if (key === 'Tab') documentElement.dataset.keyboard = '';
      if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(SWITCHES)) return;
      event.preventDefault();
      if (!repeat) target.click();
    },
    true,
  );
  window.addEventListener('pointerdown', () => delete documentElement.dataset.keyboard, true);
}
