import { Pressable, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Badge,
  Button,
  Card,
  CloudUpload,
  colors,
  IconTile,
  RotateCw,
  spacing,
  TouchMargin,
  Trash2,
} from '@/kit';
import type { ItemKind, QueueItem } from './items';
import { itemTextParts } from './itemText';

const UPLOADS: ItemKind[] = ['document', 'expense', 'personal_expense', 'fuel_log'];

type QueueRowProps = { item: QueueItem; onRetry: () => void; onRemove: () => void };

/** One waiting submission, with the means to hurry it up or give it up. */
export function QueueRow({ item, onRetry, onRemove }: QueueRowProps) {
  const { t } = useTexts();
  const isSending = item.state === 'sending';
  const [text, loadNumber] = itemTextParts(item, t);
  const Icon = item.kind === 'status' ? RotateCw : CloudUpload;
  return (
    <Card style={styles.row}>
      <IconTile>
        <Icon size={18} color={colors.accentPurple} />
      </IconTile>
      <View style={styles.texts}>
        <View style={styles.name}>
          <AppText variant="label" style={styles.part}>
            {text}
          </AppText>
          {loadNumber ? (
            <AppText variant="label" style={styles.part}>
              {loadNumber}
            </AppText>
          ) : null}
        </View>
        <AppText variant="caption" color={isSending ? colors.accentPurple : colors.warning}>
          {t(isSending ? 'offline.sending' : 'offline.willRetry')}
        </AppText>
        {isSending && UPLOADS.includes(item.kind) ? <Progress fraction={item.progress ?? 0} /> : null}
      </View>
      {item.attempts > 0 ? <Badge style={styles.attempts}>{item.attempts}</Badge> : null}
      <Button variant="secondary" fullWidth={false} label={t('common.retry')} onPress={onRetry} style={styles.retry} />
      <Pressable
        role="button"
        aria-label={t('offline.remove')}
        onPress={onRemove}
        testID={`queue-remove-${item.id}`}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Trash2 size={20} color={colors.muted} />
        <TouchMargin x={8} y={8} />
      </Pressable>
    </Card>
  );
}

function Progress({ fraction }: { fraction: number }) {
  const percent = Math.round(fraction * 100);
  return (
    <View role="progressbar" aria-valuemin={0} aria-valuemax={100} aria-valuenow={percent} style={styles.track}>
      <View style={[styles.bar, { width: `${percent}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  texts: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', flexWrap: 'wrap' },
  part: { flexShrink: 1 },
  attempts: { alignSelf: 'center' },
  retry: { alignSelf: 'center' },
  pressed: { opacity: 0.6 },
  track: { height: 4, marginTop: spacing.xs, borderRadius: 2, overflow: 'hidden', backgroundColor: colors.chipBg },
  bar: { height: '100%', backgroundColor: colors.accentPurple },
});
