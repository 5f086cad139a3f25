/**
 * Marks what the keyboard would press, but only for those who use it to get around. The browser would
 * also mark whatever a window that opens by itself gives its focus to.
 */
export function installFocusRing(): void {
  const { documentElement, head } = document;
  const style = document.createElement('style');
  style.textContent = 'html:not([data-keyboard]) :focus { outline: none !important; }';
  head.append(style);

  window.addEventListener(
    'keydown',
    ({ key }) => {
      if (key === 'Tab') documentElement.dataset.keyboard = '';
    },
    true,
  );
  window.addEventListener('pointerdown', () => delete documentElement.dataset.keyboard, true);
}
