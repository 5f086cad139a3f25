/** The browser clicks what lies under the pointer when a drag ends. To be called as it ends. */
export function swallowDragClick(): void {
  const swallow = (event: Event) => event.stopPropagation();
  document.addEventListener('click', swallow, true);
  setTimeout(() => document.removeEventListener('click', swallow, true));
}

/**
 * A long press may put another screen under the finger, and the browser would click that as the finger
 * leaves. Only what was there when the finger came down can be pressed.
 */
export function installPressGuard(): void {
  let pressed: Element | null = null;
  window.addEventListener(
    'pointerdown',
    ({ target }) => {
      pressed = target instanceof Element ? target.closest('[role="button"]') : null;
    },
    true,
  );
  window.addEventListener(
    'click',
    (event) => {
      // A click of the keyboard counts no presses.
      if (event.detail > 0 && pressed && !pressed.isConnected) event.stopPropagation();
      pressed = null;
    },
    true,
  );
}
