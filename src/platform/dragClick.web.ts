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

/**
 * A quick mouse is over a game's frame before the browser knows who holds it, and the frame alone hears
 * the button let go. Whatever heard it go down learns here that the press is over.
 */
export function installPressEnd(): void {
  let holder: EventTarget | null = null;
  const follow = ({ type, pointerType, pointerId, buttons, target }: PointerEvent) => {
    if (pointerType !== 'mouse') return;
    const forgotten = type === 'pointerdown' || (type === 'pointermove' && buttons === 0);
    if (forgotten) {
      holder?.dispatchEvent(new PointerEvent('pointercancel', { pointerId, bubbles: true }));
    }
    if (type === 'pointerdown') holder = target;
    else if (buttons === 0) holder = null;
  };
  window.addEventListener('pointerdown', follow, true);
  window.addEventListener('pointermove', follow, true);
  window.addEventListener('pointerup', follow, true);
}
