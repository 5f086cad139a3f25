/*
 * Describes raised surfaces as data for `Plate`: a face of two colours, a corner radius and a
 * relief made of inset shadows. In a relief, a positive vertical offset tints a strip along the
 * top edge and a negative one a strip along the bottom; `edge` instead draws an even one-pixel
 * white ring. The constants are built as the module loads, so `edge` and `PLATE_GO` must stand
 * above the looks that use them.
 */
import type { PlateLook } from '@/ui/controls/Plate';

/** The raised buttons and cells of a game's page. */
const edge = (opacity: number) => `inset 0 0 0 1px rgba(255,255,255,${opacity})`;

export const PLATE_PLAY_BIG: PlateLook = {
  face: ['#FFE27A', '#FFA91C'],
  radius: 19,
  relief: 'inset 0 2px 0 rgba(255,255,255,0.6), inset 0 -5px 0 rgba(176,84,0,0.55)',
  shadow: '0 8px 24px rgba(255,169,28,0.32)',
};
/** What leads on is gold, in both themes. */
export const PLATE_GO: PlateLook = {
  face: ['#FFE07A', '#FFB020'],
  radius: 15,
  relief: 'inset 0 1px 0 rgba(255,255,255,0.65), inset 0 -3px 0 rgba(176,84,0,0.42)',
};
/** What can't be pressed now. */
export const PLATE_OFF: PlateLook = {
  face: ['#646C8A', '#474E6A'],
  radius: PLATE_GO.radius,
  relief: 'inset 0 1px 0 rgba(255,255,255,0.18), inset 0 -3px 0 rgba(0,0,0,0.22)',
};
/**
 * Joins two shadows with a comma: the ring comes first, so it lies over the dark bottom strip.
 */
export const PLATE_BTN_SIDE: PlateLook = {
  face: ['#3B2F63', '#241B43'],
  radius: 17,
  relief: `${edge(0.14)}, inset 0 -4px 0 rgba(0,0,0,0.28)`,
};
export const PLATE_STAT_CELL: PlateLook = {
  face: ['rgba(255,255,255,0.11)', 'rgba(255,255,255,0.05)'],
  radius: 15,
  relief: edge(0.09),
};
export const PLATE_BTN_HOT: PlateLook = {
  face: ['#FF8A6B', '#FF3D77'],
  radius: 13,
  relief: 'inset 0 1px 0 rgba(255,255,255,0.45), inset 0 -3px 0 rgba(140,0,60,0.42)',
};
export const PLATE_BTN_GHOST: PlateLook = {
  face: ['rgba(255,255,255,0.10)', 'rgba(255,255,255,0.04)'],
  radius: 13,
  relief: edge(0.26),
};
export const PLATE_CHIP: PlateLook = {
  face: ['rgba(255,255,255,0.18)', 'rgba(255,255,255,0.10)'],
  radius: 11,
  relief: edge(0.14),
};
