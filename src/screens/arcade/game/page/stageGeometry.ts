// Nothing calls this yet: a stage in a window of its own will.
/** Measures of a stage's frame and of the controls that float over a game. Points and milliseconds. */
export const WINDOWED_CHROME_H = 44;
export const FULLSCREEN_CHROME_H = 0;
export const CONTROL_BAR_H = 30;
export const CONTROL_MARGIN = 8;
export const CONTROL_RADIUS = 15;
export const CONTROL_TOUCH_GROW = 8;
export const CONTROL_ICON_SLOT = 30;
export const CONTROL_LABEL_PT = 13;
export const CONTROL_LABEL_PAD = 12;
export const RIGHT_GROUP_W = 71.66;
export const PREVIEW_GAP = 18;
/** What a page leaves free at its top for the app's controls. */
export const CONTENT_TOP_RESERVE = 46;
export const FULLSCREEN_TRANSITION_MS = 280;
export const LABEL_SWAP_MS = 320;
export const PREVIEW_MS = 420;
export const PREVIEW_HOLD_MS = 2500;
export const EASE_OUT_QUINT = [0.23, 1, 0.32, 1] as const;
/** Anything lower is an accessory bar. */
export const KEYBOARD_MIN_DP = 20;
/**
 * A share of the screen's height, not points. The pill's lower edge stops there unless the top
 * inset pushes it further down.
 */
export const NUPA_PILL_DRAG_MAX_FRAC = 0.6;

export type Insets = { top: number; right: number; bottom: number; left: number };

/** Measures that are missing, negative or not finite count as 0. */
const length = (value: number | undefined): number =>
  value !== undefined && Number.isFinite(value) && value > 0 ? value : 0;

/**
 * Keeps a value within 0 to 1. Infinity gives 0 and not 1, because length has already turned it
 * into 0.
 */
const fraction = (value: number): number => Math.min(1, length(value));

/**
 * One object shared by several results, so a caller that wrote to it would change them all.
 */
const NO_INSETS: Insets = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * Gives a new object with all four sides filled in, so the functions below can add to them without
 * checks.
 */
const cleanInsets = (insets: Partial<Insets>): Insets => ({
  top: length(insets.top),
  right: length(insets.right),
  bottom: length(insets.bottom),
  left: length(insets.left),
});

// --- insets

export const stageChromeHeight = (fullscreen: boolean): number =>
  fullscreen ? FULLSCREEN_CHROME_H : WINDOWED_CHROME_H;

export function composeStageInsets(
  insets: Partial<Insets>,
  keyboardHeight: number,
): { insets: Insets; keyboardActive: boolean } {
  const clean = cleanInsets(insets);
  const keyboard = length(keyboardHeight);
  // Both comparisons are strict. With a bottom inset of 12, a keyboard of 21 is active and one of
  // 20 is not; with an inset of 30, a keyboard of 30 is not either.
  const keyboardActive = keyboard > clean.bottom && keyboard > KEYBOARD_MIN_DP;
  // The bottom becomes 0, not the keyboard's height: an active keyboard covers the area that the
  // inset kept free.
  return { insets: keyboardActive ? { ...clean, bottom: 0 } : clean, keyboardActive };
}

export function guestSafeInsets(insets: Partial<Insets>, withTop: boolean): Insets {
  const clean = cleanInsets(insets);
  return withTop ? clean : { ...clean, top: 0 };
}

export function contentSafeInsets(insets: Partial<Insets>, reserveTop: boolean): Insets {
  const clean = cleanInsets(insets);
  // The reserve is added to the inset, it does not replace it: a top inset of 20 gives 66.
  return reserveTop ? { ...clean, top: clean.top + CONTENT_TOP_RESERVE } : clean;
}

export const nupaGuestSafeArea = (): { insets: Insets; contentInsets: Insets } => ({
  insets: NO_INSETS,
  contentInsets: NO_INSETS,
});

/**
 * The background reaches every edge, the content keeps within the insets, and the controls lie one
 * margin further in. They hang from the top with a fixed height, so they have no bottom.
 */
export function stageLayers(insets: Partial<Insets>) {
  const content = cleanInsets(insets);
  return {
    background: NO_INSETS,
    content,
    controls: {
      top: content.top + CONTROL_MARGIN,
      left: content.left + CONTROL_MARGIN,
      right: content.right + CONTROL_MARGIN,
      height: CONTROL_BAR_H,
    },
  };
}

// --- controls

type ControlPresentation = { opacity: number; hitSlop: number; pointerEvents: 'auto' };

/**
 * Only the opacity varies. The controls take touches even at opacity 0, so they can be hit while
 * they fade in.
 */
export const controlPresentation = (opacity: number): ControlPresentation => ({
  opacity: fraction(opacity),
  hitSlop: CONTROL_TOUCH_GROW,
  pointerEvents: 'auto',
});

/**
 * The fade is linear: 140 ms of 280 gives 0.5. From 280 ms on it stays at 1, and a negative time
 * counts as 0.
 */
export const controlPresentationAt = (elapsedMs: number): ControlPresentation =>
  controlPresentation(length(elapsedMs) / FULLSCREEN_TRANSITION_MS);

export function rightGroupGeometry() {
  const grow = {
    top: CONTROL_TOUCH_GROW,
    right: CONTROL_TOUCH_GROW,
    bottom: CONTROL_TOUCH_GROW,
    left: CONTROL_TOUCH_GROW,
  };
  return {
    width: RIGHT_GROUP_W,
    height: CONTROL_BAR_H,
    radius: CONTROL_RADIUS,
    slotWidth: RIGHT_GROUP_W / 2,
    // The two halves touch, so neither grows into the other.
    collapseGrow: { ...grow, right: 0 },
    menuGrow: { ...grow, left: 0 },
  };
}

/**
 * The width that a title gets between the left icon and the right group: its own width plus
 * padding, less when room is short, and 0 when there is none.
 */
export function previewSlotWidth(options: {
  containerWidth: number;
  insets: Partial<Insets>;
  titleWidth: number;
}): number {
  const { left, right } = cleanInsets(options.insets);
  // The container's width is used as given, without the cleaning that the insets and the title
  // get, so it must be a finite number.
  const rightEdge = options.containerWidth - right - CONTROL_MARGIN;
  const leftEdge = left + CONTROL_MARGIN;
  // For a container of 400 without insets: 392 - 71.66 - 18 - 38 = 264.34. A title of 100 asks for
  // 112 and gets it.
  const room = rightEdge - RIGHT_GROUP_W - PREVIEW_GAP - (leftEdge + CONTROL_ICON_SLOT);
  return Math.max(0, Math.min(room, length(options.titleWidth) + CONTROL_LABEL_PAD));
}

export function leftPillWidth(options: {
  labelWidth: number;
  previewWidth: number;
  preview: number;
}): number {
  const base = length(options.labelWidth) + CONTROL_LABEL_PAD;
  // Moves from the label's width to the preview's. A label of 48 has a base of 60; halfway to a
  // preview of 100 it grows by 20, so the pill is 30 + 60 + 20 = 110. A preview narrower than the
  // base shrinks it.
  const growth = (length(options.previewWidth) - base) * fraction(options.preview);
  return CONTROL_ICON_SLOT + base + growth;
}

export function leftHitWidth(width: number, collapsed: number): number {
  const base = length(width);
  // At 0 the full width counts, at 1 only the icon's slot: a width of 110 at 0.5 gives 70.
  return base + (CONTROL_ICON_SLOT - base) * fraction(collapsed);
}

export function nupaPillDragRange(options: {
  insets: Partial<Insets>;
  screenH: number;
  pill: number;
}): { minTop: number; maxTop: number } {
  const minTop = length(options.insets.top) + CONTROL_MARGIN;
  // A screen of 800 gives 480, and a pill of 30 may then have its top at 450 at the lowest.
  const lowest = Math.round(length(options.screenH) * NUPA_PILL_DRAG_MAX_FRAC);
  // On a low screen the lowest place can lie above minTop. Taking the larger keeps the range from
  // turning over and leaves the pill one fixed place.
  return { minTop, maxTop: Math.max(minTop, lowest - length(options.pill)) };
}
