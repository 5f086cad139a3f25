/*
 * Asks the player to confirm a spend and reports the answer through callbacks; the spend itself
 * happens elsewhere and comes back as `busy` and `error`. Panel settles price and connection
 * first, derives the sheet's state from them, and lets that state pick layout, plate, texts and
 * primary button. The primary button must also wait until useRestedThumb reports a rest, while the
 * ways to close work at once, even during a spend.
 */
import { useMemo } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { gemsStoreAvailable } from '@/data/gems/gemsStore';
import type { SpendFailure } from '@/data/gems/spend';
import type { Wallet } from '@/data/session/walletRecord';
import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import {
  DEFAULT_SKUS,
  type SpendItem,
  type SpendRequest,
} from '@/screens/arcade/game/purchases/spendBridge';
import { Sheet, sheetRoom } from '@/ui/sheet/Sheet';

import { useRestedThumb } from '@/ui/useRestedThumb';

import { SPEND_ART } from './art/spendArt';
import { ItemTile } from './art/ItemTile';
import { SheetPlate } from './art/SheetPlate';
import { BalanceLine } from './BalanceLine';
import { gemsColors, SPEND_SCRIM } from '@/ui/theme/gemsColors';
import { labelSize, SheetButton, type SheetButtonProps } from './SheetButton';
import { Hint, ShortTexts, SpendTexts } from './sheetTexts';
import {
  SPEND_SHEET_LAYOUT,
  spendHintKey,
  panelGeometry,
  spendSheetState,
  spendPrimaryAction,
  slotPx,
  type Size,
} from './spendSheetLayout';

export type SpendSheetProps = {
  /** What the page asks for; without it nothing is shown. */
  req: SpendRequest | null;
  wallet: Wallet;
  /**
   * Null means not known yet and does not block buying; only false counts as offline.
   */
  online: boolean | null;
  /** A spend is under way. */
  busy: boolean;
  /** Why the last spend for this request failed. */
  error: SpendFailure | null;
  reduceMotion: boolean;
  signedIn?: boolean;
  /**
   * If left out, the store is asked directly, and only when gems are short.
   */
  storeAvailable?: boolean;
  onClose: () => void;
  onConfirm: () => void;
  /**
   * Without it there is no way to top up, which spendPrimaryAction takes into account.
   */
  onTopUp?: () => void;
  onSignIn?: () => void;
};

/** How far the close area reaches beyond its mark. */
const CLOSE_MARGIN = 10;

/**
 * Place and size are missing because Panel can set them only once it knows both labels.
 */
type PrimaryButton = Omit<SheetButtonProps, 'place' | 'size'>;

/**
 * The sku comes with the request, so a name such as `constructor` must not find what the object
 * inherits.
 */
const knownSku = (sku: string) =>
  Object.hasOwn(DEFAULT_SKUS, sku) ? DEFAULT_SKUS[sku] : undefined;

/**
 * The request's own title wins, then the name of a known sku, then a generic one.
 */
const itemName = ({ title, sku }: SpendRequest): string =>
  title ?? at(knownSku(sku)?.nameKey ?? 'arcade.iap.sku.generic');

/** Asks whether to spend gems on an item of the game behind it. What follows is up to its owner. */
export function SpendSheet({ req, ...sheet }: SpendSheetProps) {
  useLocale();
  const { onClose, reduceMotion } = sheet;
  return (
    <Sheet
      testID="arcade-iap-sheet"
      scrimTestID="arcade-iap-backdrop"
      place="center"
      visible={req !== null}
      still={reduceMotion}
      onClose={onClose}
      closeLabel={at('arcade.iap.close')}
      name={req ? itemName(req) : undefined}
      scrimColor={SPEND_SCRIM}
      panelStyle={styles.panel}
    >
      {req && <Panel req={req} {...sheet} />}
    </Sheet>
  );
}

type PanelProps = Omit<SpendSheetProps, 'req' | 'reduceMotion'> & { req: SpendRequest };

/** The button that goes on: buying, or what has to come before it. */
function primaryButton(sheet: PanelProps, offline: boolean, short: boolean): PrimaryButton | null {
  const { busy, signedIn = true, onConfirm, onTopUp, onSignIn } = sheet;
  const face = SPEND_ART.btnConfirm;
  const color = gemsColors.popup.confirmText;
  // Comes first: without an account neither the balance nor the connection decides anything.
  // Without a handler the button is still shown, but disabled.
  if (!signedIn) {
    return {
      testID: 'arcade-iap-sign-in',
      face,
      label: at('arcade.iap.signIn'),
      color,
      disabled: busy || !onSignIn,
      onPress: onSignIn,
    };
  }
  // Enough gems, or a balance that cannot be judged while offline; in the latter case the button
  // stays visible and disabled.
  if (!short) {
    return {
      testID: 'arcade-iap-confirm',
      face,
      label: at(busy ? 'arcade.iap.buying' : 'arcade.iap.confirm'),
      color,
      disabled: busy || offline,
      onPress: onConfirm,
    };
  }
  const { storeAvailable = gemsStoreAvailable() } = sheet;
  const hasTopUp = onTopUp !== undefined;
  // With nowhere to get gems the answer is 'buy', which makes no sense when they are short. Null
  // then leaves the cancel button alone on the sheet.
  if (spendPrimaryAction({ insufficient: true, storeAvailable, hasTopUp }) === 'buy') return null;
  return {
    testID: 'arcade-iap-get-gems',
    face: SPEND_ART.btnGetGems,
    label: at('arcade.iap.getGems'),
    color: gemsColors.popup.getGemsText,
    disabled: busy,
    onPress: onTopUp,
  };
}

function Panel(sheet: PanelProps) {
  // The default for signedIn must match the one in primaryButton, or texts and button would
  // disagree.
  const { req, wallet, online, error, signedIn = true, onClose } = sheet;
  const window = useWindowDimensions();
  // `??` keeps a price of 0 from the request, so a free item is not charged at the price of its
  // sku.
  const price = req.price ?? knownSku(req.sku)?.price ?? 0;
  // Only a real reduction is shown: 60 against 50 is struck through, 50 against 50 is not.
  const struckPrice = req.origPrice !== undefined && req.origPrice > price ? req.origPrice : null;

  // An unsynced wallet and a lost answer count as offline too, since the balance may be out of
  // date. Somebody signed out is not offline; that case has its own button.
  const offline = signedIn && (online === false || !wallet.synced || error === 'offline');
  // A signed-out wallet may hold 0 gems, which must not turn the question into a lack of gems.
  const state = signedIn
    ? spendSheetState({ offline, error, balance: wallet.gems, price })
    : 'confirm';
  const short = state === 'short';
  const hint = spendHintKey({ signedOut: !signedIn, offline, error });
  const items = req.items ?? [];

  const layout = SPEND_SHEET_LAYOUT[state];
  // Bounded by the window's height as well as its width, so the panel also fits a low window.
  const panel = panelGeometry(window.width, layout.aspect, sheetRoom(window.height));
  const closePlace = slotPx(layout.closeX, panel);

  const primary = primaryButton(sheet, offline, short);
  const cancel = { label: at('arcade.iap.cancel'), place: slotPx(layout.cancel, panel) };
  const primaryPlace = slotPx(layout.primary, panel);
  // Both buttons take the smaller size, so their labels match. Infinity lets the cancel label
  // decide when there is no primary button.
  const size = Math.min(
    labelSize(cancel),
    primary ? labelSize({ label: primary.label, place: primaryPlace }) : Infinity,
  );
  // Null while the button is disabled, so a button that becomes usable, for instance after a
  // reconnection, counts as a new question.
  const button = primary && !primary.disabled ? primary.testID : null;
  // Memoised so that a render for another reason, such as a resized window, passes the same object
  // to useRestedThumb.
  const question = useMemo(() => ({ req, button }), [req, button]);
  const { hasRested, watch } = useRestedThumb(question);

  return (
    <View {...watch} style={{ width: panel.w, height: panel.h }}>
      {short ? (
        <>
          <SheetPlate plate={SPEND_ART.plateShort} gems />
          <ShortTexts panel={panel} need={price} have={wallet.gems} />
        </>
      ) : (
        <>
          <SheetPlate plate={SPEND_ART.plateConfirm} gems={items.length === 0} />
          <SpendTexts panel={panel} price={price} name={itemName(req)} />
          <Items panel={panel} items={items} />
          <BalanceLine panel={panel} wallet={wallet} struckPrice={struckPrice} muted={offline} />
        </>
      )}
      {hint !== null && <Hint panel={panel} state={state} text={at(hint)} />}
      <SheetButton
        {...cancel}
        testID="arcade-iap-cancel"
        size={size}
        face={SPEND_ART.btnCancel}
        color={gemsColors.popup.btnText}
        onPress={onClose}
      />
      {primary && (
        <SheetButton
          {...primary}
          place={primaryPlace}
          size={size}
          disabled={primary.disabled || !hasRested}
        />
      )}
      <Pressable
        testID="arcade-iap-close"
        accessibilityRole="button"
        accessibilityLabel={at('arcade.iap.close')}
        onPress={onClose}
        style={[
          styles.close,
          {
            left: closePlace.left - CLOSE_MARGIN,
            top: closePlace.top - CLOSE_MARGIN,
            width: closePlace.width + 2 * CLOSE_MARGIN,
            height: closePlace.height + 2 * CLOSE_MARGIN,
          },
        ]}
      />
    </View>
  );
}

/** What the player gets, side by side. */
function Items({ panel, items }: { panel: Size; items: readonly SpendItem[] }) {
  const place = slotPx(SPEND_SHEET_LAYOUT.confirm.items, panel);
  // Three tiles and two gaps fill the slot: in 200 that is 3 × 63 + 2 × 5 = 199. Fewer tiles keep
  // this width and are centred.
  const width = Math.round(place.width * 0.315);
  return (
    <View style={[styles.items, place, { gap: Math.round(place.width * 0.025) }]}>
      {items.map(({ icon, qty }, index) => (
        <ItemTile key={index} icon={icon} qty={qty} width={width} height={place.height} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Its plate is a picture.
  panel: { width: 'auto', maxWidth: 'auto', padding: 0, backgroundColor: 'transparent' },
  close: { position: 'absolute' },
  items: { position: 'absolute', flexDirection: 'row', justifyContent: 'center' },
});
