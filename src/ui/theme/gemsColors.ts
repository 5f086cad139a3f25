/** The palette of everything that sells or spends gems. */
export const gemsColors = {
  bg: '#07162E',
  card: '#08172D',
  gold: '#F2C866',
  goldRim: '#E2BD62',
  teal: '#086877',
  navyBtn: '#05264B',
  capsule: '#0A1A2C',
  text: '#F4F8FA',
  textMuted: '#BAD3EE',
  textDim: 'rgba(186, 211, 238, 0.62)',
  short: '#FF6B4A',
  /** Falls on the gems from the left. */
  light: ['rgba(58,140,220,0.42)', 'rgba(58,140,220,0)'],
  /** The same on the pack that most people choose. */
  glow: ['rgba(126,92,255,0.62)', 'rgba(58,140,220,0.10)'],
  /** Lies over the shop's ground. */
  wash: ['rgba(58,96,200,0.34)', 'rgba(7,22,46,0)'],
  rays: '#5ABEFF',
  popup: {
    title: '#ffe08a',
    subtitle: '#f3ead2',
    body: '#eef2fb',
    qty: '#fff6dc',
    origPrice: '#8892aa',
    balance: '#7ee6d8',
    muted: '#5d6683',
    hint: '#ff9aa8',
    btnText: '#f5f7ff',
    getGemsText: '#fff7e0',
    confirmText: '#fff3c4',
  },
} as const;

/** What the spend sheet lays over the game. */
export const SPEND_SCRIM = 'rgba(4,7,13,0.62)';
