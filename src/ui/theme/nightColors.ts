/** The arcade's violet night, for what is dark in both themes: home, a game's page, the share sheet. */
export const nightColors = {
  bg: '#0C0816',
  bgAt: (opacity: number) => `rgba(12,8,22,${opacity})`,
  panel: '#17112E',
  toast: '#2A2142',
  glow: ['rgba(126,58,242,0.30)', 'rgba(126,58,242,0)'],
  wash: ['rgba(58,24,128,0.42)', 'rgba(34,12,84,0.30)'],
  /** Beneath gems, in both themes. */
  treasure: ['#4A2A9E', '#1B1040'],
  brandGlow: 'rgba(139,92,246,0.65)',
  ink: '#FFFFFF',
  inkSoft: 'rgba(255,255,255,0.74)',
  inkFaint: 'rgba(255,255,255,0.56)',
  gold: '#FFD063',
  goldWash: 'rgba(255,208,99,0.14)',
  goldLine: 'rgba(255,208,99,0.34)',
  goldFace: ['#FFE07A', '#FFB31F'],
  inkOnGold: '#3A1D00',
  teal: '#7EE6D8',
  hot: '#FF5C7A',
  lime: '#B6F34A',
  magenta: '#FF5BC8',
  magentaWash: 'rgba(255,91,200,0.12)',
  magentaLine: 'rgba(255,91,200,0.34)',
  card: 'rgba(255,255,255,0.06)',
  chip: 'rgba(255,255,255,0.09)',
  line: 'rgba(255,255,255,0.12)',
  rim: 'rgba(255,255,255,0.24)',
  scrim: 'rgba(6,7,20,0.66)',
} as const;

/** The badge of a good round. */
export const GRADE_FACE = ['#FFD23F', '#FF8A00'] as const;

export const ribbonColors = {
  gold: { face: ['#FFE27A', '#FFAE1A'], ink: nightColors.inkOnGold },
  green: { face: ['#4DE38E', '#17B862'], ink: '#06210F' },
  magenta: { face: ['#D6188A', '#A8116B'], ink: nightColors.ink },
  violet: { face: ['#7C50F2', '#5A25D6'], ink: nightColors.ink },
  orange: { face: ['#C2410C', '#9A3209'], ink: nightColors.ink },
} as const;

export type RibbonColor = keyof typeof ribbonColors;

/** The page between two levels, in the colours of the king's robe. */
export const levelWonColors = {
  backdrop: ['#7A1420', '#2A0D0C'],
  title: '#FFD95E',
  titleShadow: 'rgba(60,6,8,0.7)',
} as const;

/** Beneath a small word on a picture. */
export const MEDIA_TAG_COLOR = 'rgba(255,255,255,0.20)';

/** What makes things stand out of a picture: shadows, and the dark beneath a text. */
export const shadeAt = (opacity: number): string => `rgba(0,0,0,${opacity})`;
