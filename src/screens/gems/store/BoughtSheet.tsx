import { StyleSheet, View } from 'react-native';
import Svg, { Defs, Path, RadialGradient, Stop } from 'react-native-svg';

import { at } from '@/data/locale/arcadeCatalog';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { Sheet } from '@/ui/sheet/Sheet';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { gemsColors } from '@/ui/theme/gemsColors';

import { GemPile } from '../art/GemPile';
import { rays } from '../art/Shapes';
import { fmtGems } from '../fmtGems';
import { GemsCapsule } from './GemsCapsule';
import type { Bought } from './useGemsStore';

/** Rays that fade away from the gems. */
const Burst = () => {
  const styles = useArcadeStyles(makeStyles);
  return (
    <Svg aria-hidden style={styles.burst} viewBox="0 0 100 100">
      <Defs>
        <RadialGradient id="gems-burst" cx="50" cy="50" r="50" gradientUnits="userSpaceOnUse">
          <Stop offset="0.2" stopColor={gemsColors.rays} stopOpacity={0.45} />
          <Stop offset="1" stopColor={gemsColors.rays} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Path d={rays(50, 50, 50)} fill="url(#gems-burst)" />
    </Svg>
  );
};

type BoughtSheetProps = { bought: Bought | null; onClose: () => void };

/** The gems are there. */
export function BoughtSheet({ bought, onClose }: BoughtSheetProps) {
  const styles = useArcadeStyles(makeStyles);
  return (
    <Sheet
      testID="arcade-gems-bought"
      place="center"
      visible={bought !== null}
      onClose={onClose}
      closeLabel={at('arcade.iap.confirm')}
      name={at('arcade.gems.purchaseOk')}
      panelStyle={styles.panel}
      footer={
        <Button
          testID="arcade-gems-bought-confirm"
          label={at('arcade.iap.confirm')}
          onPress={onClose}
          skin={BUTTON_SKIN}
        />
      }
    >
      {bought && (
        <View accessibilityLiveRegion="polite" style={styles.body}>
          <View style={styles.picture}>
            <Burst />
            <GemPile tier={0} />
          </View>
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

const BUTTON_SKIN = {
  background: gemsColors.teal,
  text: gemsColors.gold,
  border: gemsColors.goldRim,
};

const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    panel: {
      backgroundColor: gemsColors.card,
      borderColor: gemsColors.goldRim,
      borderWidth: 2,
    },
    body: { alignItems: 'center', gap: m.space3 },
    picture: { width: '56%', marginTop: '13%', marginBottom: '7%' },
    burst: { position: 'absolute', top: '-46%', left: '-5%', width: '110%', aspectRatio: 1 },
    title: { color: gemsColors.gold, textAlign: 'center' },
    gems: { color: gemsColors.text, textAlign: 'center' },
  });
