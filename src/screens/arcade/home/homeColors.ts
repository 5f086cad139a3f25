/*
 * Holds the fixed colours of the dark start page and, for each ribbon colour, a face with its ink.
 */
import { INTERNAL_ORANGE, type RibbonColor } from './homeGames';

/** Home is always dark. */
export const homeColors = {
  bg: '#0C0816',
  glow: ['rgba(126,58,242,0.30)', 'rgba(126,58,242,0)'],
  ink: '#FFFFFF',
  inkSoft: 'rgba(255,255,255,0.72)',
  inkFaint: 'rgba(255,255,255,0.50)',
  inkOnGold: '#2B1600',
  gold: '#FFC83D',
  hot: '#FF5C7A',
  lime: '#B6F34A',
  magenta: '#FF5BC8',
  chip: 'rgba(255,255,255,0.08)',
  card: 'rgba(255,255,255,0.06)',
  line: 'rgba(255,255,255,0.10)',
  veil: 'rgba(12,8,22,0.62)',
} as const;

/**
 * The Record type makes the compiler demand an entry for each RibbonColor. Every face has exactly
 * two gradient stops, and orange takes its second from homeGames.
 */
export const ribbonColors: Record<RibbonColor, { face: [string, string]; ink: string }> = {
  gold: { face: ['#FFE27A', '#FFAE1A'], ink: '#3A1D00' },
  green: { face: ['#3DDC84', '#0E9F55'], ink: '#FFFFFF' },
  magenta: { face: ['#FF6AC1', '#D6188A'], ink: '#FFFFFF' },
  violet: { face: ['#A486FF', '#6A35E8'], ink: '#FFFFFF' },
  orange: { face: ['#FB8A3C', INTERNAL_ORANGE], ink: '#FFFFFF' },
};
