/*
 * Turns the stored text of a device's assignments into a map by layer, and leaves out what doesn't
 * have the expected shape instead of failing.
 */
import { isRecord, parseJson } from '@/data/http/jsonFields';

/** The arms that this device was given earlier, as they are stored. */

export type StickyLayerAssignment = Readonly<{
  layerId: string;
  expId?: string;
  armId: string;
  source: 'random' | 'forced';
  /** When it was assigned. */
  ts: number;
}>;

export type StickyAssignments = { v: 1; layers: Map<string, StickyLayerAssignment> };

const isAssignment = (value: unknown): value is StickyLayerAssignment =>
  isRecord(value) &&
  typeof value.layerId === 'string' &&
  (value.expId === undefined || typeof value.expId === 'string') &&
  typeof value.armId === 'string' &&
  (value.source === 'random' || value.source === 'forced') &&
  typeof value.ts === 'number';

/**
 * Text that is no record of version 1 gives no layers at all, while a broken entry is dropped
 * alone. The map's key is the stored object's key, not the entry's own layerId.
 */
function storedLayers(text: string): [string, StickyLayerAssignment][] {
  const stored = parseJson(text);
  if (!isRecord(stored) || stored.v !== 1 || !isRecord(stored.layers)) return [];
  return Object.entries(stored.layers).flatMap(([layerId, value]) =>
    isAssignment(value) ? [[layerId, value]] : [],
  );
}

/**
 * Each call builds a new Map, so changing one result leaves the others alone.
 */
export const readSticky = (text = ''): StickyAssignments => ({
  v: 1,
  layers: new Map(storedLayers(text)),
});
