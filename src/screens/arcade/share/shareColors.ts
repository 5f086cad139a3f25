/** The share sheet looks the same over every view and game. */
export const shareColors = {
  ink: '#FFFFFF',
  inkSoft: 'rgba(255,255,255,0.72)',
  inkFaint: 'rgba(255,255,255,0.56)',
  gold: '#FFD45C',
  panel: '#17112E',
  line: 'rgba(255,255,255,0.12)',
  field: 'rgba(255,255,255,0.07)',
  dim: 'rgba(6,7,20,0.66)',
} as const;
