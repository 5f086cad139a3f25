import { SPEND_SHEET_LAYOUT, type Slot } from '../spendSheetLayout';

import { ITEM_PICTURES } from './itemPictures';
import type { Paint, Shape } from './Shapes';

/** The pictures of the spend sheet: what its plates hold, the paints of its buttons, its items. */
export type Box = { x: number; y: number; w: number; h: number };
export type Plate = {
  height: number;
  /** How far the frame reaches down: no further than what it holds. */
  frame: number;
  close: Box;
  /** Where items lie, or gems. */ shelf: Box;
};

const PLATE_WIDTH = 1000;
const { short, confirm } = SPEND_SHEET_LAYOUT;

const boxOn =
  (height: number) =>
  ([x, y, w, h]: Slot): Box => ({
    x: x * PLATE_WIDTH,
    y: y * height,
    w: w * PLATE_WIDTH,
    h: h * height,
  });

function plate(aspect: number, closeX: Slot, shelf: Slot, foot = 1): Plate {
  const height = PLATE_WIDTH / aspect;
  const box = boxOn(height);
  return { height, frame: foot * height, close: box(closeX), shelf: box(shelf) };
}

const faces = {
  btnCancel: 'cancel',
  btnConfirm: 'confirm',
  btnGetGems: 'getGems',
} as const satisfies Record<string, Paint>;

export const SPEND_ART = {
  plateShort: plate(short.aspect, short.closeX, [0.1, 0.274, 0.8, 0.3], 0.93),
  plateConfirm: plate(confirm.aspect, confirm.closeX, confirm.items),
  ...faces,
  tile: new Map<string, readonly Shape[]>(Object.entries(ITEM_PICTURES)),
  tileEmpty: [] as readonly Shape[],
};

export const tileArt = (icon: string): readonly Shape[] =>
  SPEND_ART.tile.get(icon) ?? SPEND_ART.tileEmpty;
