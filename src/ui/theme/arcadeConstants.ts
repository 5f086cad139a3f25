/** Motion, layers and fixed geometry of the arcade. Lengths in points, times in milliseconds. */
export const arcadeDuration = {
  fast: 140,
  base: 260,
  nav: 320,
  slow: 420,
  baseOut: 200,
  navOut: 240,
} as const;

/** Cubic Bézier curves: x1, y1, x2, y2. */
export const arcadeEase = {
  standard: [0.4, 0, 0.2, 1],
  decelerate: [0.22, 1, 0.36, 1],
  accelerate: [0.4, 0, 1, 1],
  emphasis: [0.3, 0.9, 0.4, 1],
  spring: [0.34, 1.56, 0.64, 1],
} as const;

/** No line, row or button grows wider than this, however wide the window is. */
export const CONTENT_MAX_WIDTH = 560;

/** A text in a bar or on a picture grows this far with the system's text size. */
export const TIGHT_TEXT_SCALE = 1.3;

/** @uncalled */
export const arcadeStagger = {
  stepMs: 45,
  maxSteps: 8,
} as const;

export const arcadeLayer = {
  content: 1,
  chrome: 10,
  scrim: 100,
  sheet: 150,
  toast: 300,
} as const;

/** For anything in front of a running game. What lies over it here stands in the order of its elements. @uncalled */
export const arcadeAbovePlayer = {
  zIndex: 51,
  elevation: 25,
} as const;

/** @uncalled */
export const arcadeGradientAccent = ['#11EA91', '#13E5B4'] as const;

export const arcadeBlur = {
  glassPx: 4,
  intensity: 12,
} as const;

/** The feed cover: its width as a part of the window's, its height as a multiple of its width. */
export const arcadeCover = {
  widthRatio: 0.6180339887498948,
  aspect: 1.25,
  shadowRadius: 24,
  shadowOpacity: 0.45,
  shadowOffsetY: 12,
  elevation: 16,
} as const;

/** How far each layer of a feed page moves, as a part of the page's own movement. */
export const arcadeParallax = {
  backdrop: 0.16,
  cover: -0.12,
  title: -0.2,
  hint: -0.28,
  coverScaleMin: 0.88,
  fadeMin: 0.35,
  backdropFade: 0.85,
} as const;

export const arcadeFloat = {
  amplitudePt: 6,
  periodMs: 3200,
} as const;

export const arcadeRail = {
  icon: 28,
  tap: 48,
  gap: 20,
  labelSize: 12,
  avatarGlyph: 0.62,
  avatar: 40,
} as const;

export const arcadeScrimStops = {
  chrome: ['rgba(10,13,12,0.82)', 'rgba(10,13,12,0)'],
  media: ['rgba(5,10,9,0)', 'rgba(5,10,9,0.34)', 'rgba(5,10,9,0.80)'],
  mediaLocations: [0, 0.44, 1],
  feedBottom: ['rgba(0,0,0,0)', 'rgba(0,0,0,0.35)', 'rgba(0,0,0,0.72)', 'rgba(0,0,0,0.92)'],
  feedBottomLocations: [0, 0.35, 0.7, 1],
  feedBottomRatio: 0.42,
} as const;

export const arcadeDock = {
  minSize: 48,
  margin: 12,
  autoMinimizeMs: 4000,
  toggleW: 36,
  handleW: 8,
  handleH: 96,
  handleOffsetY: 72,
  handleHitSlop: 20,
  handleOpacityMin: 0.35,
  handleOpacityMax: 0.8,
  handlePulseMs: 1100,
  handleAutoMinimizeMs: 3000,
} as const;

export const arcadeCapsule = {
  cell: 48,
  icon: 20,
  seam: 0.5,
} as const;

export const arcadeGlass = {
  intensity: 28,
  sheenTop: 'rgba(255,255,255,0.22)',
  sheenBottom: 'rgba(255,255,255,0.04)',
  tint: 'rgba(10,16,14,0.28)',
  edge: 'rgba(255,255,255,0.28)',
  edgeWidth: 1,
  shadowRadius: 20,
  shadowOpacity: 0.55,
  shadowOffsetY: 8,
  elevation: 18,
} as const;

/** @uncalled */
export const ARCADE_PHI = 1.618033988749895;
/** @uncalled */
export const ARCADE_GOLDEN = 0.618;
/** A game's poster: its width as a part of its height. */
export const ARCADE_POSTER_RATIO = 0.8;
/** @uncalled */
export const ARCADE_STILL_RATIO = 0.56282722513089;
