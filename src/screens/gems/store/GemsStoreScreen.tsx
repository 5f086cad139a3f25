/*
 * Draws the gem store: the balance in the header, one card for each pack, hints, and a sheet once
 * a purchase has come through. Loading, buying and the outcome live in useGemsStore; the screen
 * passes it where the player came from and turns what it returns into cards. Session, balance and
 * reachability are read live and combined per pack into whether it can be bought. When the player
 * came with a return target, closing the sheet after a purchase also leaves the screen.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { gemsSignedIn } from '@/data/gems/gemsAccess';
import { GEMS_STORE_PRODUCT_IDS } from '@/data/gems/gemsStore';
import { readGems } from '@/data/gems/wallet';
import { at } from '@/data/locale/arcadeCatalog';
import { useSession } from '@/data/session/useSession';
import { currentReachability, subscribeReachability } from '@/data/signals/reachability';
import { useOpenRoute, type RootRoutes } from '@/screens/openRoute';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { useFocusBack } from '@/ui/motion/focusBack';
import { ArcadeShellPage } from '@/ui/page/ArcadeShellPage';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { gemsColors } from '@/ui/theme/gemsColors';

import { GemPile } from '../art/GemPile';
import { BoughtSheet } from './BoughtSheet';
import { GemsCapsule } from './GemsCapsule';
import { PackCard, PackPlace } from './PackCard';
import { gemsPackArtTier, gemsPackArtTurn, gemsPackBuyable, gemsPackFeatured } from './storeRules';
import { useGemsStore } from './useGemsStore';

/** Sells gems for money. Night blue and gold in both themes. */
export function GemsStoreScreen() {
  // The parameters may be missing altogether, hence the optional reads. Without them the player
  // counts as having come from the pill and has nowhere to be sent back to.
  const { params } = useRoute<RouteProp<RootRoutes, 'ArcadeGemsStore'>>();
  const returnTo = params?.returnTo;
  const navigation = useNavigation();
  const openRoute = useOpenRoute();
  const styles = useArcadeStyles(makeStyles);
  const signedIn = useSession(gemsSignedIn);
  const balance = useSession(readGems);
  // Can be unknown as well as true or false. The offline note further down tests for exactly
  // false, so an unknown state does not claim that the connection is gone.
  const online = useSyncExternalStore(subscribeReachability, currentReachability);
  // A return target marks the visit as coming from the spend sheet and wins over a source in the
  // parameters: source 'game' with a target is passed on as 'sheet'.
  const { load, hint, buying, buy, bought, closeBought } = useGemsStore(
    returnTo ? 'sheet' : (params?.source ?? 'pill'),
    returnTo,
  );
  useFocusBack(buying !== null || bought !== null);

  /** Back in the game, the item that the gems were for is offered again. */
  function leaveBought(): void {
    // The result is cleared before going back, so it is not left standing behind. Without a return
    // target the player stays here and can buy another pack.
    closeBought();
    if (returnTo) navigation.goBack();
  }

  // The blocks for loading, unavailable and ready exclude one another, as load has one kind at a
  // time. Placeholders and real cards use the same rule for the featured place, so the highlight
  // does not jump when the list has the same length. An open purchase makes every pack busy, but
  // only the one whose id matches is drawn as being bought. For a player who is not signed in the
  // header gets null, even if a balance is at hand.
  return (
    <ArcadeShellPage
      title={at('arcade.gems.pill.label')}
      skin={SKIN}
      right={<GemsCapsule gems={signedIn ? balance : null} />}
    >
      {!signedIn && (
        <Button
          testID="arcade-gems-sign-in"
          label={at('arcade.gems.signInFirst')}
          onPress={() => openRoute('ArcadeSignIn')}
        />
      )}
      {load.kind === 'loading' &&
        GEMS_STORE_PRODUCT_IDS.map((id, index, { length }) => (
          <PackPlace
            key={id}
            note={index === 1 ? at('arcade.gems.loading') : ''}
            featured={gemsPackFeatured(index, length)}
          />
        ))}
      {load.kind === 'unavailable' && (
        <View testID="arcade-gems-unavailable" style={styles.card}>
          <View style={styles.pile}>
            <GemPile tier={0} />
          </View>
          <Text style={styles.cardText}>
            {at(
              load.cause === 'store_unwired'
                ? 'arcade.gems.storeUnwired'
                : 'arcade.gems.unavailable',
            )}
          </Text>
        </View>
      )}
      {load.kind === 'ready' &&
        load.rows.map((pack, index, { length }) => (
          <PackCard
            key={pack.productId}
            pack={pack}
            tier={gemsPackArtTier(index, length)}
            turn={gemsPackArtTurn(index, length)}
            featured={gemsPackFeatured(index, length)}
            buyable={gemsPackBuyable({ ...pack, online, signedIn, busy: buying !== null })}
            buying={buying === pack.productId}
            onBuy={() => void buy(pack)}
          />
        ))}
      {online === false && <Text style={styles.note}>{at('arcade.gems.offline')}</Text>}
      {hint && (
        <Text
          testID="arcade-gems-hint"
          accessibilityLiveRegion="polite"
          style={[styles.note, styles[hint.tone]]}
        >
          {at(hint.key)}
        </Text>
      )}
      <View style={styles.foot}>
        <Text type="caption" style={styles.legal}>
          {at('arcade.gems.legal')}
        </Text>
        <Button
          testID="arcade-gems-history"
          kind="quiet"
          label={at('gems.purchases.entry')}
          onPress={() => openRoute('ArcadeGemsPurchaseHistory')}
          skin={LINK_SKIN}
        />
      </View>
      <BoughtSheet bought={bought} onClose={leaveBought} />
    </ArcadeShellPage>
  );
}

/**
 * Fixed colours kept outside the component, so they do not follow the theme and stay the same
 * object between renders. It can stand below the component because it is read only when that
 * renders.
 */
const SKIN = {
  bg: gemsColors.bg,
  wash: gemsColors.wash,
  title: { color: gemsColors.gold },
  back: {
    color: gemsColors.gold,
    backgroundColor: gemsColors.capsule,
    borderColor: gemsColors.goldRim,
    borderWidth: 2,
    borderRadius: 999,
  },
};

/**
 * Takes the background off the history button, so that it reads as a link beside the legal text.
 */
const LINK_SKIN = { background: 'transparent', text: gemsColors.textDim };

/**
 * The keys ok, warn and err are looked up through hint.tone, so a new tone needs an entry here.
 * The empty warn leaves the colour of note as it is, while the other two override it by coming
 * later in the style array. The automatic top margin of foot pushes it to the bottom when there is
 * space left over.
 */
const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    // In the middle of what the foot leaves free.
    card: {
      alignItems: 'center',
      gap: m.space3,
      marginVertical: 'auto',
      padding: m.space5,
      backgroundColor: gemsColors.card,
      borderColor: gemsColors.goldRim,
      borderWidth: 2,
      borderRadius: m.radiusLg,
    },
    pile: { width: 120 },
    cardText: { color: gemsColors.textMuted, textAlign: 'center' },
    note: { color: gemsColors.textMuted, textAlign: 'center' },
    // The shop's own teal is too dark to be read on its ground.
    ok: { color: gemsColors.popup.balance },
    warn: {},
    err: { color: gemsColors.short },
    foot: { gap: m.space2, marginTop: 'auto', paddingTop: m.space4 },
    legal: { color: gemsColors.textDim, textAlign: 'center' },
  });
