/*
 * Holds the measures of the spend sheet and the choices that depend on its circumstances. The
 * panel gets its pixel size first, and the fractional slots of the chosen layout are then scaled
 * to that size. The choices are pure functions of what the caller passes in: which of the two
 * layouts applies, which single hint is shown, if any, and whether the main action buys or tops
 * up.
 */
import type { SpendFailure } from '@/data/gems/spend';
import type { ArcadeTextKey } from '@/data/locale/arcadeCatalog';

/** Where everything on the spend sheet stands, and what its state makes of it. */
export type SpendSheetState = 'short' | 'confirm';
/** Left, top, width and height as parts of the panel. */
export type Slot = readonly [number, number, number, number];
export type Size = { w: number; h: number };
export type Place = { left: number; top: number; width: number; height: number };

/**
 * The satisfies clause checks each entry as a slot or a number, while as const keeps the exact
 * keys. So reading subtitle from short, which has none, is a type error.
 */
export const SPEND_SHEET_LAYOUT = {
  short: {
    aspect: 735 / 961,
    closeX: [0.8884, 0.0562, 0.1116, 0.0874],
    title: [0.1088, 0.1415, 0.785, 0.0968],
    needHave: [0.0952, 0.5869, 0.8163, 0.078],
    cancel: [0.0517, 0.7222, 0.4068, 0.1165],
    primary: [0.4857, 0.7138, 0.4844, 0.1353],
  },
  confirm: {
    aspect: 100 / 123,
    closeX: [0.8881, 0.0533, 0.1089, 0.0893],
    title: [0.0766, 0.1615, 0.8468, 0.1049],
    subtitle: [0.127, 0.2746, 0.746, 0.0656],
    items: [0.0524, 0.3844, 0.8972, 0.2934],
    cancel: [0.0595, 0.7402, 0.4204, 0.1295],
    primary: [0.498, 0.7352, 0.4456, 0.1393],
  },
} as const satisfies Record<SpendSheetState, Record<string, Slot | number>>;

const PANEL_MAX_WIDTH = 440;
/** The average width of a letter as a part of its height. */
const LETTER_WIDTH = 0.64;

/** As wide as the window allows, and never higher than its place. */
export function panelGeometry(windowWidth: number, aspect: number, room = Infinity): Size {
  // A window width of 0 counts as 1, which keeps the width from collapsing to nothing. A window of
  // 400 gives 352, and with the confirm aspect a height of 433. A room of 300 limits the width to
  // 244, because room * aspect is the width at which the height equals the room.
  const widest = Math.min(Math.max(1, windowWidth) * 0.88, PANEL_MAX_WIDTH);
  const w = Math.round(Math.min(widest, room * aspect));
  return { w, h: Math.round(w / aspect) };
}

export const slotPx = ([left, top, width, height]: Slot, { w, h }: Size): Place => ({
  left: Math.round(left * w),
  top: Math.round(top * h),
  width: Math.round(width * w),
  height: Math.round(height * h),
});

/**
 * Estimates from the number of characters without measuring: 20 characters in a width of 360 give
 * 360 / 12.8, rounded down to 28. A long text stops at min and may still be too wide, and an empty
 * one divides by 1.
 */
export function fitFont(text: string, width: number, max: number, min = 14): number {
  const size = Math.floor(width / Math.max(1, text.length * LETTER_WIDTH));
  return Math.min(max, Math.max(min, size));
}

// --- what the state asks for

type Spending = { offline: boolean; error?: SpendFailure | null };

export function spendSheetState({
  offline,
  error,
  balance,
  price,
}: Spending & { balance: number; price: number }): SpendSheetState {
  // Being offline comes before error and balance, so even a balance that is too low keeps the
  // confirm layout, and spendHintKey names the missing connection.
  if (offline) return 'confirm';
  return error === 'insufficient' || balance < price ? 'short' : 'confirm';
}

export function spendHintKey({
  signedOut,
  offline,
  error,
}: Spending & { signedOut: boolean }): ArcadeTextKey | null {
  // The first match wins, so a guest who is offline is asked to sign in. An 'insufficient' error
  // gives no hint, as the 'short' layout already tells it.
  if (signedOut) return 'arcade.iap.needSignIn';
  if (offline) return 'arcade.iap.needOnline';
  if (error === 'rejected') return 'arcade.iap.rejected';
  if (error === 'storage') return 'arcade.iap.storageFull';
  return error === 'service' ? 'arcade.iap.serviceError' : null;
}

/**
 * Topping up needs all three conditions. With no store or no pack to offer, the action stays 'buy'
 * even when gems are lacking.
 */
export const spendPrimaryAction = (offer: {
  insufficient: boolean;
  storeAvailable: boolean;
  hasTopUp: boolean;
}): 'topup' | 'buy' =>
  offer.insufficient && offer.storeAvailable && offer.hasTopUp ? 'topup' : 'buy';
