/*
 * Lays out what is known about an update above a progress bar and a status line, in a centred
 * sheet. It keeps no state: the owner decides when it shows and passes failure, progress and size,
 * and both buttons only call back. Missing values arrive as null and become a dash, or an empty
 * bar in the case of progress.
 */
import { StyleSheet, View } from 'react-native';

import { currentRuntimeVersion } from '@/data/build/buildIdentity';
import { fmtBytes } from '@/data/updates/hotUpdate';
import { updateText } from '@/data/locale/updateText';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { Sheet } from '@/ui/sheet/Sheet';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { ProgressTrack } from './ProgressTrack';

type ArcadeUpdateSheetProps = {
  visible: boolean;
  /**
   * Empties the bar whatever progress says, hides the amount and adds the retry button beside the
   * close button.
   */
  failed: boolean;
  /** From 0 to 1; null while unknown, as everything below. */
  progress: number | null;
  /**
   * Without it the size fact is a dash and the amount shrinks to a bare percentage.
   */
  sizeBytes: number | null;
  updateId: string | null;
  createdAt: Date | null;
  onRetry: () => void;
  onClose: () => void;
};

/** What is being downloaded, and how far it has come. */
export function ArcadeUpdateSheet(props: ArcadeUpdateSheetProps) {
  const { visible, failed, progress, sizeBytes, updateId, createdAt, onRetry, onClose } = props;
  const styles = useArcadeStyles(makeStyles);
  const close = updateText('list.update.close');
  // Each key names the text of the label and also serves as the React key of its line, so no key
  // may appear twice. A missing value may be null or undefined, as `createdAt?.` gives the latter;
  // the `??` below catches both.
  const facts = [
    ['list.update.metaRuntime', currentRuntimeVersion()],
    ['list.update.metaCreatedAt', createdAt?.toLocaleString()],
    ['list.update.metaId', updateId],
    ['list.update.metaSize', sizeBytes === null ? null : `≈ ${fmtBytes(sizeBytes)}`],
  ] as const;
  return (
    <Sheet
      testID="arcade-update-sheet"
      scrimTestID="arcade-update-backdrop"
      place="center"
      visible={visible}
      onClose={onClose}
      closeLabel={close}
      title={updateText('list.update.sheetTitle')}
      footer={
        <View style={styles.buttons}>
          {failed && (
            <Button
              label={updateText('list.update.retry')}
              onPress={onRetry}
              style={styles.button}
            />
          )}
          <Button kind="secondary" label={close} onPress={onClose} style={styles.button} />
        </View>
      }
    >
      <View style={styles.facts}>
        {facts.map(([key, value]) => (
          <View key={key} style={styles.fact}>
            <Text type="label" tone="secondary" style={styles.label}>
              {updateText(key)}
            </Text>
            <Text type="label" numberOfLines={1} ellipsizeMode="middle" style={styles.value}>
              {value ?? '—'}
            </Text>
          </View>
        ))}
        <ProgressTrack progress={failed ? 0 : (progress ?? 0)} height={6} />
        <View style={styles.fact}>
          <Text type="label" tone={failed ? 'negative' : 'secondary'} style={styles.label}>
            {updateText(failed ? 'list.update.failed' : 'list.update.downloading')}
          </Text>
          {!failed && progress !== null && (
            <Text type="label" style={styles.amount}>
              {amountText(progress, sizeBytes)}
            </Text>
          )}
        </View>
      </View>
    </Sheet>
  );
}

/**
 * Called only with a known progress, so 0 is a real amount and reads 0%, not a dash.
 */
function amountText(progress: number, sizeBytes: number | null): string {
  // A progress of 0.424 gives 42%.
  const percent = `${Math.round(progress * 100)}%`;
  if (sizeBytes === null) return percent;
  // The amount loaded is worked out from the share, not counted: 0.5 of 2,000,000 bytes formats
  // 1,000,000, then the whole, then 50%.
  return `${fmtBytes(sizeBytes * progress)} / ${fmtBytes(sizeBytes)} · ${percent}`;
}

const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    facts: { gap: m.space2 },
    fact: { flexDirection: 'row', justifyContent: 'space-between', gap: m.space4 },
    label: { flexShrink: 1 },
    value: { flex: 1, textAlign: 'right' },
    amount: { flexShrink: 0, fontVariant: ['tabular-nums'] },
    buttons: { flexDirection: 'row', gap: m.space3 },
    button: { flex: 1 },
  });
