import { arcadeCapsule, arcadeDock } from '@/ui/theme/arcadeConstants';

/** Where the dock stands over a game: at which edge, and how far below the top of the screen. */
export type DockSide = 'left' | 'right';
export type DockPlacement = { side: DockSide; y: number };

/** A shorter move is a tap. */
export const DOCK_DRAG_MIN_DIST = 8;

/** The open dock: the narrow collapse button and three cells. */
export const DOCK_CAPSULE_W = arcadeDock.toggleW + 3 * arcadeCapsule.cell;

export const isDockDrag = (dx: number, dy: number): boolean =>
  Math.hypot(dx, dy) >= DOCK_DRAG_MIN_DIST;

type DockRange = { minY: number; maxY: number };

type DockDrag = DockRange & {
  from: DockPlacement;
  dx: number;
  dy: number;
  boxW: number;
  screenW: number;
};

export const withinRange = (y: number, { minY, maxY }: DockRange): number =>
  Math.min(Math.max(minY, maxY), Math.max(Math.min(minY, maxY), y));

/** The dock goes to the edge that its middle is nearer to. */
export function snapDock({ from, dx, dy, boxW, screenW, ...range }: DockDrag): DockPlacement {
  const left = from.side === 'left' ? 0 : screenW - boxW;
  const middle = left + boxW / 2 + dx;
  return {
    side: middle * 2 >= screenW ? 'right' : 'left',
    y: withinRange(from.y + dy, range),
  };
}
