import { useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { useLocale } from '@/data/locale/locale';
import { useHotUpdateSizeProbe, type HotUpdateSignal } from '@/data/updates/hotUpdate';
import { confirmHotUpdateReload, manualRetryHotUpdate } from '@/data/updates/updateChoices';
import { updateText } from '@/data/locale/updateText';
import { useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { DrawerRow } from '../drawer/DrawerRow';
import { ArcadeUpdateSheet } from './ArcadeUpdateSheet';
import { ProgressTrack } from './ProgressTrack';

/** The drawer's line about a new version of the app, and the sheet behind it. */
export function UpdateRow({ signal }: { signal: HotUpdateSignal }) {
  useLocale();
  const theme = useArcadeTheme();
  const styles = useMemo(() => makeStyles(theme), [theme]);
  const { state, simulated, progress, updateInfo, launchAssetUrl } = signal;
  const [sheetOpen, setSheetOpen] = useState(false);
  const sheetVisible = sheetOpen && (state === 'downloading' || state === 'failed');
  const sizeBytes = useHotUpdateSizeProbe(sheetVisible, simulated, launchAssetUrl);

  const { pill, color, line } = rowLook(signal, theme);
  const retry = () => manualRetryHotUpdate(simulated);
  const press = () => {
    if (state === 'ready') confirmHotUpdateReload(simulated);
    else if (state === 'failed') retry();
    else setSheetOpen(true);
  };
  return (
    <>
      <DrawerRow
        testID="arcade-ota-row"
        icon={state === 'ready' ? 'refresh' : 'download'}
        label={updateText('list.update.btn')}
        onPress={press}
        below={
          <>
            <Text style={styles.line}>{line}</Text>
            {state === 'downloading' && progress !== null && (
              <ProgressTrack progress={progress} height={3} />
            )}
          </>
        }
        end={
          pill !== null && (
            <View style={[styles.pill, { borderColor: color }]}>
              <Text numberOfLines={1} style={[styles.pillText, { color }]}>
                {pill}
              </Text>
            </View>
          )
        }
      />
      <ArcadeUpdateSheet
        visible={sheetVisible}
        failed={state === 'failed'}
        progress={progress}
        sizeBytes={sizeBytes}
        updateId={updateInfo?.updateId ?? null}
        createdAt={updateInfo?.createdAt ?? null}
        onRetry={retry}
        onClose={() => setSheetOpen(false)}
      />
    </>
  );
}

function rowLook({ state, progress }: HotUpdateSignal, { c }: ArcadeTheme) {
  switch (state) {
    case 'ready':
      return {
        pill: updateText('list.update.reloadYes'),
        color: c.positive,
        line: updateText('list.update.reloadTitle'),
      };
    case 'failed':
      return {
        pill: updateText('list.update.retry'),
        color: c.negative,
        line: updateText('list.update.failed'),
      };
    default:
      return {
        pill: progress === null ? null : percentText(progress),
        color: c.accent,
        line: updateText('list.update.downloading'),
      };
  }
}

const percentText = (progress: number): string => `${Math.round(progress * 100)}%`;

const makeStyles = ({ c, m, type }: ArcadeTheme) =>
  StyleSheet.create({
    line: { ...type.caption, color: c.textSecondary },
    pill: {
      paddingHorizontal: m.space2,
      paddingVertical: m.space1,
      borderWidth: 1,
      borderRadius: m.radiusSm,
    },
    pillText: type.captionStrong,
  });
