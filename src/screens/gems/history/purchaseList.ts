import type { GemsHistoryFetchResult, GemsPurchaseItem } from '@/data/gems/purchaseHistory';
import type { ArcadeTextKey } from '@/data/locale/arcadeCatalog';

/** What the purchase history shows, and how it grows page by page. */
export type GemsHistoryState =
  | { kind: 'loading' | 'signed_out' | 'error' }
  | {
      kind: 'list';
      items: readonly GemsPurchaseItem[];
      nextCursor?: string;
      loadingMore: boolean;
      /** The last page could not be had; the same can be asked for again. */
      moreError: boolean;
    };

export function applyFirstPage(result: GemsHistoryFetchResult): GemsHistoryState {
  if (result.kind === 'ok') {
    return { kind: 'list', ...result.page, loadingMore: false, moreError: false };
  }
  return { kind: result.kind === 'signed_out' ? 'signed_out' : 'error' };
}

/** Takes the state of the moment: a reload may have come in between. */
export function applyMorePage(
  state: GemsHistoryState,
  result: GemsHistoryFetchResult,
): GemsHistoryState {
  if (state.kind !== 'list') return state;
  if (result.kind !== 'ok') return { ...state, loadingMore: false, moreError: true };
  const known = new Set(state.items.map(({ id }) => id));
  return {
    kind: 'list',
    items: [...state.items, ...result.page.items.filter(({ id }) => !known.has(id))],
    nextCursor: result.page.nextCursor,
    loadingMore: false,
    moreError: false,
  };
}

export const statusKey = ({ status }: GemsPurchaseItem): ArcadeTextKey =>
  `gems.purchases.status.${status}`;

export const channelKey = ({ channel }: GemsPurchaseItem): ArcadeTextKey =>
  `gems.purchases.channel.${channel}`;

const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** Year, month, day, hour and minute where the device is. */
export function fmtLocal(isoText: string, date = new Date(isoText)): string {
  if (Number.isNaN(date.getTime())) return '—';
  const day = [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())];
  return `${day.join('-')} ${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
}
