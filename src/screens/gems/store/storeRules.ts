import type { GemsPack } from '@/data/gems/packs';
import type { StorePurchaseOutcome } from '@/data/gems/purchaseFlow';
import type { RestoreOutcome } from '@/data/gems/storeProvider';
import type { ArcadeTextKey } from '@/data/locale/arcadeCatalog';

/** What the store shows for what it knows. */
export type GemsStoreRow = GemsPack & {
  /** Absent when the store has no price for it. */ displayPrice?: string;
};

export type GemsStoreHint = { key: ArcadeTextKey; tone: 'ok' | 'warn' | 'err' };

/** Packs are the gateway's, prices the platform store's. */
export const mergeGemsRows = (
  packs: readonly GemsPack[],
  prices: ReadonlyMap<string, string>,
): GemsStoreRow[] => packs.map((pack) => ({ ...pack, displayPrice: prices.get(pack.productId) }));

/** The heaps grow from the first pack to the last. */
export const gemsPackArtTier = (index: number, count: number): number =>
  count <= 1 ? 2 : Math.round((Math.min(Math.max(index, 0), count - 1) / (count - 1)) * 2);

/** How many of the packs before it have its heap. */
export const gemsPackArtTurn = (index: number, count: number): number =>
  Array.from({ length: index }, (_, before) => gemsPackArtTier(before, count)).filter(
    (tier) => tier === gemsPackArtTier(index, count),
  ).length;

export const gemsPackFeatured = (index: number, count: number): boolean =>
  count === 3 && index === 1;

export const gemsPackBuyable = (state: {
  /** Null while it is not known, which keeps nobody from buying. */
  online: boolean | null;
  signedIn: boolean;
  displayPrice?: string;
  busy: boolean;
}): boolean =>
  state.online !== false && state.signedIn && state.displayPrice !== undefined && !state.busy;

export function gemsPurchaseHintKey(outcome: StorePurchaseOutcome): GemsStoreHint | null {
  if (outcome.kind === 'ok') return { key: 'arcade.gems.purchaseOk', tone: 'ok' };
  switch (outcome.reason) {
    // The screen itself asks for a sign-in then.
    case 'signed_out':
      return null;
    case 'cancelled':
      return { key: 'arcade.gems.purchaseCancelled', tone: 'warn' };
    case 'verify_pending':
    case 'pending_unresolved':
    case 'verify_timeout':
    case 'processing_timeout':
    // Paid, and the gateway is out of reach for the moment.
    case 'network':
    case 'service':
      return { key: 'arcade.gems.purchasePending', tone: 'warn' };
    case 'verify_rejected':
      return { key: 'arcade.gems.purchaseRejected', tone: 'err' };
    case 'signin_required':
      return { key: 'arcade.gems.purchaseSignInRequired', tone: 'warn' };
    case 'other_buyer':
      return { key: 'arcade.gems.purchaseOfOther', tone: 'warn' };
    case 'store_unavailable':
      return { key: 'arcade.gems.unavailable', tone: 'err' };
    default:
      return { key: 'arcade.gems.purchaseFailed', tone: 'err' };
  }
}

/** Nothing shows it yet: purchases are restored without asking. @uncalled */
export function gemsRestoreHintKey(outcome: RestoreOutcome): GemsStoreHint {
  if (outcome.kind === 'restored') return { key: 'arcade.gems.restored', tone: 'ok' };
  if (outcome.kind === 'failed') return { key: 'arcade.gems.restoreFailed', tone: 'err' };
  const key = outcome.revoked ? 'arcade.gems.restoreRevoked' : 'arcade.gems.restoreNone';
  return { key, tone: 'warn' };
}
