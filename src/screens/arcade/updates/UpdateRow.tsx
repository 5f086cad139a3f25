/*
 * Shows an update's state as one drawer row and decides what a tap on it does. The signal comes in
 * from the caller; rowLook turns it into pill, tone and line, and the same signal feeds the sheet.
 * The one piece of local state is whether the player has opened the sheet, and that alone does not
 * make it visible.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLocale } from '@/data/locale/locale';
import { useHotUpdateSizeProbe, type HotUpdateSignal } from '@/data/updates/hotUpdate';
import { confirmHotUpdateReload, manualRetryHotUpdate } from '@/data/updates/updateChoices';
import { updateText } from '@/data/locale/updateText';
import { Text } from '@/ui/controls/Text';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { textColors, type TextTone } from '@/ui/theme/textTone';

import { DrawerRow } from '../drawer/DrawerRow';
import { ArcadeUpdateSheet } from './ArcadeUpdateSheet';
import { ProgressTrack } from './ProgressTrack';

/** The drawer's line about a new version of the app, and the sheet behind it. */
export function UpdateRow({ signal }: { signal: HotUpdateSignal }) {
  useLocale();
  const theme = useArcadeTheme();
  const styles = useArcadeStyles(makeStyles);
  const { state, simulated, progress, updateInfo, launchAssetUrl } = signal;
  const [sheetOpen, setSheetOpen] = useState(false);
  // The wish to see the sheet counts only while there is something to follow. A sheet opened
  // during a download stays through a failure and a retry, and goes away once the state is ready,
  // though sheetOpen is still true.
  const sheetVisible = sheetOpen && (state === 'downloading' || state === 'failed');
  // Gets the visibility as its first argument, so the hook knows when nobody is looking at the
  // size.
  const sizeBytes = useHotUpdateSizeProbe(sheetVisible, simulated, launchAssetUrl);

  const { pill, tone, line } = rowLook(signal);
  // Shared by the row and the sheet's button, so both retry in the same way.
  const retry = () => manualRetryHotUpdate(simulated);
  // A tap on a failed row retries at once and does not open the sheet. The sheet therefore shows a
  // failure only if it was opened earlier, during a download.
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
            <Text type="caption" tone="secondary">
              {line}
            </Text>
            {state === 'downloading' && progress !== null && (
              <ProgressTrack progress={progress} height={3} />
            )}
          </>
        }
        end={
          pill !== null && (
            <View style={[styles.pill, { borderColor: textColors(theme)[tone] }]}>
              <Text type="captionStrong" tone={tone} numberOfLines={1}>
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

/**
 * The tone colours the pill's border as well as its letters. A null pill leaves the end of the row
 * empty.
 */
type RowLook = { pill: string | null; tone: TextTone; line: string };

function rowLook({ state, progress }: HotUpdateSignal): RowLook {
  switch (state) {
    case 'ready':
      return {
        pill: updateText('list.update.reloadYes'),
        tone: 'positive',
        line: updateText('list.update.reloadTitle'),
      };
    case 'failed':
      return {
        pill: updateText('list.update.retry'),
        tone: 'negative',
        line: updateText('list.update.failed'),
      };
    // Meant for a running download; the state 'none' would land here too, but ArcadeOtaRow does
    // not draw the row for it. While progress is null there is no pill, whereas 0 gives one that
    // reads 0%.
    default:
      return {
        pill: progress === null ? null : percentText(progress),
        tone: 'positive',
        line: updateText('list.update.downloading'),
      };
  }
}

const percentText = (progress: number): string => `${Math.round(progress * 100)}%`;

const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    pill: {
      paddingHorizontal: m.space2,
      paddingVertical: m.space1,
      borderWidth: 1,
      borderRadius: m.radiusSm,
    },
  });
