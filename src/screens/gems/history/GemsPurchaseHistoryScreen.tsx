/*
 * Lists what a player has bought, newest answers winning over older ones, with separate faces for
 * loading, signed out, failure and an empty history. One state value drives the page: the first
 * page replaces it whole, while later pages are merged into it by the functions of purchaseList. A
 * counter in a ref numbers the first-page readings, and an answer that belongs to an outdated
 * number is dropped. A successful purchase or a change of the session token starts the reading
 * over from the first page.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { subscribePurchaseSuccess } from '@/data/gems/purchaseFeed';
import { fetchGemsPurchaseHistoryPage, type GemsPurchaseItem } from '@/data/gems/purchaseHistory';
import { at } from '@/data/locale/arcadeCatalog';
import { readSessionToken, subscribeSessionToken } from '@/data/session/sessionStore';
import { useOpenRoute } from '@/screens/openRoute';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { ArcadeShellPage } from '@/ui/page/ArcadeShellPage';
import { GemText } from '../GemText';
import { Card } from '@/ui/page/Card';
import { InfoCard } from '@/ui/page/InfoCard';
import { LoadingNote } from '@/ui/page/LoadingNote';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import {
  applyFirstPage,
  applyMorePage,
  channelKey,
  fmtLocal,
  statusKey,
  type GemsHistoryState,
} from './purchaseList';

/**
 * Reads the token at the moment of the call instead of closing over one, so a reload caused by a
 * session change asks with the token that the store holds then.
 */
const readFirstPage = async () =>
  applyFirstPage(await fetchGemsPurchaseHistoryPage(readSessionToken()));

/** Everything that the user paid for, page by page. */
export function GemsPurchaseHistoryScreen() {
  const styles = useArcadeStyles(makeStyles);
  const openRoute = useOpenRoute();
  const [state, setState] = useState<GemsHistoryState>({ kind: 'loading' });

  /** The newest reading of the first page; what an older one brings is out of date. */
  const reading = useRef(0);

  const read = useCallback(async () => {
    // Counted up before the wait. If readings 1 and 2 overlap, the counter stands at 2, so reading
    // 1 finds 1 !== 2 and leaves the state alone, whichever of them answers first.
    const mine = ++reading.current;
    const first = await readFirstPage();
    if (mine === reading.current) setState(first);
  }, []);
  // Going back to loading takes the old list off the page, and its button for more with it. The
  // first reading calls read directly, because the state already starts as loading.
  const reload = useCallback(() => {
    setState({ kind: 'loading' });
    void read();
  }, [read]);
  useEffect(() => void read(), [read]);
  // What the subscription returns goes to React as the cleanup of the effect. Since read has no
  // dependencies, reload keeps its identity, and an ordinary render does not subscribe again.
  useEffect(() => subscribePurchaseSuccess(reload), [reload]);
  useEffect(() => subscribeSessionToken(reload), [reload]);

  async function loadMore(): Promise<void> {
    // Checks the state of the render that drew the button: without a cursor there is no further
    // page, and a page shown as on its way is not asked for again.
    if (state.kind !== 'list' || !state.nextCursor || state.loadingMore) return;
    // Notes the number of the current list without raising it, since a further page belongs to
    // that list. If a reload moves it from 3 to 4 during the wait, the cursor was for the old list
    // and the answer is dropped.
    const mine = reading.current;
    setState({ ...state, loadingMore: true, moreError: false });
    const result = await fetchGemsPurchaseHistoryPage(readSessionToken(), state.nextCursor);
    // The updater merges into the state at the time of the answer, not the copy spread above. Ids
    // already listed are left out there, and a failure keeps items and cursor, so the same page
    // can be asked for again.
    if (mine === reading.current) setState((now) => applyMorePage(now, result));
  }

  return (
    <ArcadeShellPage title={at('gems.purchases.title')}>
      {state.kind === 'loading' && <LoadingNote text={at('gems.purchases.loading')} />}
      {state.kind === 'signed_out' && (
        <InfoCard
          testID="arcade-purchases-signed-out"
          icon="comment"
          title={at('gems.purchases.signedOut')}
        >
          <Button
            testID="arcade-purchases-signin"
            label={at('arcade.me.signIn')}
            onPress={() => openRoute('ArcadeSignIn')}
          />
        </InfoCard>
      )}
      {state.kind === 'error' && (
        <InfoCard testID="arcade-purchases-error" icon="warning" title={at('gems.purchases.error')}>
          <Button
            testID="arcade-purchases-retry"
            label={at('gems.purchases.retry')}
            onPress={reload}
          />
        </InfoCard>
      )}
      {state.kind === 'list' && state.items.length === 0 && (
        <InfoCard testID="arcade-purchases-empty" icon="clock" title={at('gems.purchases.empty')} />
      )}
      {state.kind === 'list' && state.items.length > 0 && (
        <>
          {state.items.map((item) => (
            <PurchaseCard key={item.id} item={item} />
          ))}
          {state.nextCursor ? (
            <Button
              testID="arcade-purchases-more"
              kind="quiet"
              label={at(moreKey(state))}
              busy={state.loadingMore}
              onPress={() => void loadMore()}
            />
          ) : (
            <Text type="caption" tone="secondary" style={styles.note}>
              {at('gems.purchases.end')}
            </Text>
          )}
        </>
      )}
    </ArcadeShellPage>
  );
}

/**
 * A running request wins over an earlier failure. The retry label sits on the same button, which
 * calls loadMore again with the unchanged cursor.
 */
function moreKey({ loadingMore, moreError }: Extract<GemsHistoryState, { kind: 'list' }>) {
  if (loadingMore) return 'gems.purchases.loadingMore';
  return moreError ? 'gems.purchases.retry' : 'gems.purchases.loadMore';
}

function PurchaseCard({ item }: { item: GemsPurchaseItem }) {
  const { type } = useArcadeTheme();
  const styles = useArcadeStyles(makeStyles);
  // A refunded purchase keeps its card, but its amount is dimmed and struck through. Any other
  // status gets the positive tone.
  const isRefunded = item.status === 'refunded';
  // Spreading an empty array adds nothing, so the line has two parts as a rule and three for a
  // test purchase.
  const facts = [
    at(channelKey(item)),
    ...(item.environment === 'test' ? [at('gems.purchases.environment.test')] : []),
    fmtLocal(item.grantedAt),
  ];
  return (
    <Card testID="arcade-purchases-item">
      <View style={styles.row}>
        <GemText
          type="bodyStrong"
          tone={isRefunded ? 'secondary' : 'plain'}
          label={`◆ ${at('gems.purchases.item.gems', { n: item.gems })}`}
          fontSize={type.bodyStrong.fontSize}
          style={isRefunded && styles.struck}
        />
        <Text type="labelStrong" tone={isRefunded ? 'negative' : 'positive'}>
          {at(statusKey(item))}
        </Text>
      </View>
      <Text type="caption" tone="secondary">
        {facts.join(' · ')}
      </Text>
    </Card>
  );
}

const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    note: { textAlign: 'center' },
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: m.space3,
    },
    struck: { textDecorationLine: 'line-through' },
  });
