type Size = { width: number; height: number };

/** Between two cards. */
export const HOME_GAP = 12;

const HERO_H = 332;
const CARD_COVER_H = 118;
/** A wide cover needs height, or the poster's face is cut away; a low window gives less. */
const HERO = { perWidth: 0.6, ofWindow: 0.62 };
const CARD = { perWidth: 0.62, ofWindow: 0.45 };

/** Too low for a picture of the full width: nothing but the face would be left of it. */
const BESIDE = { ratio: 2, pictureRatio: 1.1 };

/** The large game's card, and the picture in it: it fills the card, or stands beside the texts. */
export function heroSizes(width: number, window: Size) {
  const wanted = Math.max(HERO_H, width * HERO.perWidth);
  const height = Math.round(Math.min(wanted, window.height * HERO.ofWindow));
  const isBeside = width > height * BESIDE.ratio;
  return {
    height,
    isBeside,
    pictureW: isBeside ? Math.round(height * BESIDE.pictureRatio) : width,
  };
}

/** The height of a card's picture. */
export const cardCoverHeight = (width: number, window: Size): number =>
  Math.round(
    Math.max(CARD_COVER_H, Math.min(width * CARD.perWidth, window.height * CARD.ofWindow)),
  );
