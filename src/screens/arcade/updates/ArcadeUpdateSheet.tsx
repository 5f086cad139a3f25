import { useMemo } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';

import { currentRuntimeVersion } from '@/data/build/buildIdentity';
import { fmtBytes } from '@/data/updates/hotUpdate';
import { updateText } from '@/data/locale/updateText';
import { useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { ProgressTrack } from './ProgressTrack';

type ArcadeUpdateSheetProps = {
  visible: boolean;
  failed: boolean;
  /** From 0 to 1; null while unknown, as everything below. */
  progress: number | null;
  sizeBytes: number | null;
  updateId: string | null;
  createdAt: Date | null;
  onRetry: () => void;
  onClose: () => void;
};

/** What is being downloaded, and how far it has come. */
export function ArcadeUpdateSheet(props: ArcadeUpdateSheetProps) {
  const { visible, failed, progress, sizeBytes, updateId, createdAt, onRetry, onClose } = props;
  const theme = useArcadeTheme();
  const styles = useMemo(() => makeStyles(theme), [theme]);
  const facts = [
    ['list.update.metaRuntime', currentRuntimeVersion()],
    ['list.update.metaCreatedAt', createdAt?.toLocaleString()],
    ['list.update.metaId', updateId],
    ['list.update.metaSize', sizeBytes === null ? null : `≈ ${fmtBytes(sizeBytes)}`],
  ] as const;
  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
    >
      <View style={styles.screen}>
        <Pressable
          testID="arcade-update-backdrop"
          accessibilityRole="button"
          accessibilityLabel={updateText('list.update.close')}
          onPress={onClose}
          style={[StyleSheet.absoluteFill, styles.backdrop]}
        />
        <View testID="arcade-update-sheet" style={styles.card}>
          <Text style={styles.title}>{updateText('list.update.sheetTitle')}</Text>
          <View style={styles.facts}>
            {facts.map(([key, value]) => (
              <View key={key} style={styles.fact}>
                <Text style={styles.label}>{updateText(key)}</Text>
                <Text numberOfLines={1} ellipsizeMode="middle" style={styles.value}>
                  {value ?? '—'}
                </Text>
              </View>
            ))}
          </View>
          <ProgressTrack progress={failed ? 0 : (progress ?? 0)} height={6} />
          <View style={styles.fact}>
            <Text style={[styles.label, failed && styles.failed]}>
              {updateText(failed ? 'list.update.failed' : 'list.update.downloading')}
            </Text>
            {!failed && progress !== null && (
              <Text style={styles.amount}>{amountText(progress, sizeBytes)}</Text>
            )}
          </View>
          <View style={styles.buttons}>
            {failed && (
              <Pressable
                accessibilityRole="button"
                onPress={onRetry}
                style={({ pressed }) => [styles.button, styles.retry, pressed && styles.pressed]}
              >
                <Text style={[styles.buttonText, styles.retryText]}>
                  {updateText('list.update.retry')}
                </Text>
              </Pressable>
            )}
            <Pressable
              accessibilityRole="button"
              onPress={onClose}
              style={({ pressed }) => [styles.button, pressed && styles.pressed]}
            >
              <Text style={styles.buttonText}>{updateText('list.update.close')}</Text>
            </Pressable>
          </View>
        </View>
      </View>
    </Modal>
  );
}

function amountText(progress: number, sizeBytes: number | null): string {
  const percent = `${Math.round(progress * 100)}%`;
  if (sizeBytes === null) return percent;
  return `${fmtBytes(sizeBytes * progress)} / ${fmtBytes(sizeBytes)} · ${percent}`;
}

const makeStyles = ({ c, m, type }: ArcadeTheme) =>
  StyleSheet.create({
    screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: m.gutter },
    backdrop: { backgroundColor: c.scrim },
    card: {
      gap: m.space4,
      width: '100%',
      maxWidth: 400,
      padding: m.space5,
      backgroundColor: c.surfaceSheet,
      borderColor: c.border,
      borderWidth: StyleSheet.hairlineWidth,
      borderRadius: m.radiusLg,
    },
    title: { ...type.titleSm, color: c.text },
    facts: { gap: m.space2 },
    fact: { flexDirection: 'row', justifyContent: 'space-between', gap: m.space4 },
    label: { ...type.label, flexShrink: 1, color: c.textSecondary },
    failed: { color: c.negative },
    value: { ...type.label, flex: 1, color: c.text, textAlign: 'right' },
    amount: { ...type.label, flexShrink: 0, color: c.text, fontVariant: ['tabular-nums'] },
    buttons: { flexDirection: 'row', gap: m.space3 },
    button: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: m.controlLg,
      paddingHorizontal: m.space3,
      backgroundColor: c.surfaceHover,
      borderRadius: m.radiusSm,
    },
    retry: { backgroundColor: c.accent },
    pressed: { opacity: 0.7 },
    buttonText: { ...type.labelStrong, color: c.text },
    retryText: { color: c.textOnAccent },
  });
