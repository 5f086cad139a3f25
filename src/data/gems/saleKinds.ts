/*
 * Tells whether a store product is a credit pack or a subscription, and turns an untyped catalog
 * into checked products. Both rest on the kinds configured for the brand, unless a caller passes a
 * set of its own. The parser only returns its list: the products have to go through
 * rememberProductKinds before a lookup by id can use their kinds. What is remembered is shared by
 * the whole module.
 */
import { BRAND_ID, STORE_SALE_KINDS } from '@/data/build/brand.gen';
import { isRecord } from '@/data/http/jsonFields';

/** Which kinds of store products the brand sells, and of which kind a product is. */
export type SaleKind = 'credit_pack' | 'subscription';

const brandKinds: ReadonlySet<string> = new Set(
  STORE_SALE_KINDS.split(',')
    .map((kind) => kind.trim())
    .filter(Boolean),
);

const knownKinds = new Map<string, SaleKind>();

const isSaleKind = (kind: unknown): kind is SaleKind =>
  kind === 'credit_pack' || kind === 'subscription';

export function productSaleKind(productId: string, kinds = brandKinds): SaleKind | null {
  const known = knownKinds.get(productId);
  if (known) return known;
  // With a single kind on sale, an id that isn't remembered must be of that kind: a set of just
  // credit_pack gives credit_pack, while a set of both kinds gives null.
  const [only] = kinds;
  return kinds.size === 1 && isSaleKind(only) ? only : null;
}

// --- The catalog of credits and subscriptions. Nothing calls the rest yet: gems have packs of their own.

type CatalogProduct = {
  project: string;
  plan: 'pro';
  /** One of the two may be empty. */
  appleProductId: string;
  googleProductId: string;
};

export type IapCatalogProduct = CatalogProduct &
  (
    | { kind: 'credit_pack'; packKey: string; credits: number }
    | { kind: 'subscription'; planKey: string; tier: string }
  );

/** @uncalled */
export const brandStoreSaleKinds = (): ReadonlySet<string> => brandKinds;

/** @uncalled */
export const brandUpgradeKind = (): 'subscription' | undefined =>
  brandKinds.has('subscription') ? 'subscription' : undefined;

export const storeProductId = (product: IapCatalogProduct, platform: string): string =>
  platform === 'ios' ? product.appleProductId : product.googleProductId;

export function rememberProductKinds(products: readonly IapCatalogProduct[]): void {
  for (const { kind, appleProductId, googleProductId } of products) {
    // An empty id is skipped, or a lookup of '' would find a kind.
    for (const id of [appleProductId, googleProductId]) if (id) knownKinds.set(id, kind);
  }
}

/** @uncalled */
export const dovexIapCatalogKey = (
  products: readonly IapCatalogProduct[],
  platform: string,
): string =>
  JSON.stringify(
    products
      .map((product) => [product.plan, storeProductId(product, platform)] as const)
      .sort(([one], [other]) => one.localeCompare(other)),
  );

const textIn = (value: unknown): string => (typeof value === 'string' ? value.trim() : '');

/** Undefined for an entry that breaks a rule. */
function parseProduct(entry: Record<string, unknown>, kind: SaleKind) {
  const { appleProductId: apple, googleProductId: google, credits } = entry;
  const appleProductId = textIn(apple);
  const googleProductId = textIn(google);
  // textIn has made '' of whatever isn't text, so the raw values are needed to tell a missing id,
  // which breaks the rule, from an empty one, which is allowed while the other is filled.
  if (typeof apple !== 'string' || typeof google !== 'string') return undefined;
  if (!appleProductId && !googleProductId) return undefined;
  const product = { project: BRAND_ID, plan: 'pro', appleProductId, googleProductId } as const;
  if (kind === 'subscription') {
    const planKey = textIn(entry.planKey);
    const tier = textIn(entry.tier);
    return planKey && tier ? { ...product, kind, planKey, tier } : undefined;
  }
  const packKey = textIn(entry.packKey);
  const isAmount = typeof credits === 'number' && Number.isFinite(credits) && credits > 0;
  return packKey && isAmount ? { ...product, kind, packKey, credits } : undefined;
}

/** The brand's own products. One that breaks a rule, or repeats a key or an id, empties the list. */
export function parseDovexIapCatalog(answer: unknown, kinds = brandKinds): IapCatalogProduct[] {
  if (!isRecord(answer) || !Array.isArray(answer.products)) return [];
  const products: IapCatalogProduct[] = [];
  const taken = new Set<string>();
  for (const entry of answer.products as unknown[]) {
    if (!isRecord(entry) || entry.project !== BRAND_ID) continue;
    // Without a kind, a planKey marks a subscription; with neither, the entry is skipped.
    const kind = entry.kind ?? (entry.planKey === undefined ? undefined : 'subscription');
    // Skipped before the strict checks, so a malformed entry of an unsold kind can't empty the
    // list.
    if (!isSaleKind(kind) || !kinds.has(kind)) continue;
    const product = parseProduct(entry, kind);
    if (!product) return [];
    const { appleProductId, googleProductId } = product;
    const key = product.kind === 'subscription' ? product.planKey : product.packKey;
    // The prefixes keep the names apart: one pack may have p1 in both stores, as "apple p1" and
    // "google p1", but a second product with p1 at Google empties the list. Empty ids are filtered
    // out, so two products without an Apple id don't clash.
    const names = [
      `${product.kind} ${key}`,
      appleProductId && `apple ${appleProductId}`,
      googleProductId && `google ${googleProductId}`,
    ].filter(Boolean);
    if (names.some((name) => taken.has(name))) return [];
    names.forEach((name) => taken.add(name));
    products.push(product);
  }
  return products;
}
