type Size = { width: number; height: number };

const HERO_H = 332;
const CARD_COVER_H = 118;
/** A wide cover needs height, or the poster's face is cut away; a low window gives less. */
const HERO = { perWidth: 0.6, ofWindow: 0.62 };
const CARD = { perWidth: 0.62, ofWindow: 0.45 };

/** The height of the large game's picture. */
export const heroHeight = (width: number, window: Size): number =>
  Math.round(Math.min(Math.max(HERO_H, width * HERO.perWidth), window.height * HERO.ofWindow));

/** The height of a card's picture. */
export const cardCoverHeight = (width: number, window: Size): number =>
  Math.round(
    Math.max(CARD_COVER_H, Math.min(width * CARD.perWidth, window.height * CARD.ofWindow)),
  );
