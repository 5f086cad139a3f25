import { nightColors } from './nightColors';

/** The rewarded offers, whose screens lie on a video or on another game. */
export const rvColors = {
  gold: '#FFC53D',
  green: '#35E27A',
  greenInkOn: '#06210F',
  greenWash: 'rgba(53,226,122,0.14)',
  panel: 'rgba(16,10,9,0.66)',
  panelStroke: 'rgba(255,255,255,0.14)',
  endScrim: 'rgba(6,4,4,1)',
  text: '#FFFFFF',
  textDim: 'rgba(255,255,255,0.74)',
  cta: ['#FF8A3D', '#FF3D6E'],
  ctaInk: nightColors.inkOnGold,
  btnGhost: 'rgba(255,255,255,0.12)',
  progressTrack: 'rgba(255,255,255,0.28)',
  progressFill: '#35E27A',
  topScrim: ['rgba(0,0,0,0.72)', 'rgba(0,0,0,0)'],
  bottomScrim: ['rgba(0,0,0,0)', 'rgba(0,0,0,0.72)'],
  /** What the offer itself lays over the game. */
  offerScrim: 'rgba(4,6,12,0.68)',
} as const;
