/*
 * Tells the player that a purchase has arrived, with the gems gained and, when it is known, the
 * new balance. One prop both opens the sheet and fills it, so visibility and content cannot
 * disagree, and the owner closes it by setting that prop back to null in onClose.
 */
import { StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { Sheet } from '@/ui/sheet/Sheet';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { gemsColors } from '@/ui/theme/gemsColors';

import { GEM_BURST_SIZE, GemBurst } from '../art/GemBurst';
import { fmtGems } from '../fmtGems';
import { GemsCapsule } from './GemsCapsule';
import type { Bought } from './useGemsStore';

/**
 * Built once outside the component, so each render hands the sheet the same picture object.
 */
const PICTURE = { ...GEM_BURST_SIZE, drawing: <GemBurst /> };

type BoughtSheetProps = { bought: Bought | null; onClose: () => void };

/** The gems are there. */
export function BoughtSheet({ bought, onClose }: BoughtSheetProps) {
  const styles = useArcadeStyles(makeStyles);
  // The confirm button and the sheet's own closing share onClose, so what the caller does
  // afterwards happens either way. The body is drawn only when bought is set, and a null balance
  // leaves out the capsule, where GemsCapsule would show a dash.
  return (
    <Sheet
      testID="arcade-gems-bought"
      place="center"
      visible={bought !== null}
      onClose={onClose}
      closeLabel={at('arcade.iap.confirm')}
      name={at('arcade.gems.purchaseOk')}
      panelStyle={styles.panel}
      picture={PICTURE}
      footer={
        <Button
          testID="arcade-gems-bought-confirm"
          label={at('arcade.iap.confirm')}
          onPress={onClose}
        />
      }
    >
      {bought && (
        <View accessibilityLiveRegion="polite" style={styles.body}>
          <Text type="titleSm" heading style={styles.title}>
            {at('arcade.gems.purchaseOk')}
          </Text>
          <Text type="display" fit style={styles.gems}>
            {`+${at('arcade.gems.pack', { gems: fmtGems(bought.gems) })}`}
          </Text>
          {bought.balance !== null && <GemsCapsule gems={bought.balance} />}
        </View>
      )}
    </Sheet>
  );
}

const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    panel: {
      backgroundColor: gemsColors.card,
      borderColor: gemsColors.goldRim,
      borderWidth: 2,
    },
    body: { alignItems: 'center', gap: m.space3 },
    title: { color: gemsColors.gold, textAlign: 'center' },
    gems: { color: gemsColors.text, textAlign: 'center' },
  });
