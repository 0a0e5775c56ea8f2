/*
 * Draws one entry of the outbox as a card with its text, its state and two buttons. The row keeps
 * no state of its own: `item.state` picks the caption and its colour, and decides whether the
 * reason for a refusal or a progress bar is shown. Presses go straight to the callbacks, so the
 * parent decides what a retry or a removal does.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Badge,
  Button,
  Card,
  CloudUpload,
  colors,
  IconTile,
  joined,
  layout,
  RotateCw,
  spacing,
  Touchable,
  TouchMargin,
  Trash2,
} from '@/kit';
import type { QueueItem } from './items';
import { itemTextParts, refusalText } from './kinds';

type QueueRowProps = { item: QueueItem; onRetry: () => void; onRemove: () => void };

/**
 * Keyed by the state of an item and read without a fallback, so a new state needs an entry here.
 */
const HOW = {
  pending: { text: 'offline.willRetry', color: colors.warning },
  sending: { text: 'offline.sending', color: colors.accentPurple },
  refused: { text: 'offline.refused', color: colors.danger },
} as const;

/** One waiting submission, with the means to hurry it up or give it up. */
export function QueueRow({ item, onRetry, onRemove }: QueueRowProps) {
  const { t } = useTexts();
  // A fraction alone doesn't bring up the bar: an entry that has one but isn't being sent shows
  // none.
  const isSending = item.state === 'sending';
  const how = HOW[item.state];
  const [text, loadNumber] = itemTextParts(item, t);
  // The buttons are labelled alike on every row; this text goes with both to tell which entry they
  // act on.
  const about = joined([text, loadNumber], ' ');
  const Icon = item.kind === 'status' ? RotateCw : CloudUpload;
  return (
    <Card style={[layout.rowSm, styles.row]}>
      <IconTile icon={Icon} color={colors.accentPurple} />
      <View style={[layout.texts, styles.texts]}>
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
        <AppText variant="caption" color={how.color}>
          {t(how.text)}
        </AppText>
        {item.state === 'refused' ? <AppText variant="caption">{refusalText(item, item.lastError, t)}</AppText> : null}
        {isSending && item.progress !== undefined ? <Progress fraction={item.progress} /> : null}
      </View>
      <View style={[layout.rowSm, styles.actions]}>
        {item.attempts > 0 ? <Badge style={styles.attempts}>{item.attempts}</Badge> : null}
        <Button
          variant="secondary"
          fullWidth={false}
          label={t('common.retry')}
          about={about}
          onPress={onRetry}
          style={styles.retry}
        />
        <Touchable
          aria-label={t('offline.remove')}
          aria-valuetext={about}
          onPress={onRemove}
          testID={`queue-remove-${item.id}`}
        >
          <Trash2 size={20} color={colors.muted} />
          <TouchMargin x={8} y={8} />
        </Touchable>
      </View>
    </Card>
  );
}

function Progress({ fraction }: { fraction: number }) {
  // Expects a fraction from 0 to 1. Rounded once, so that the announced value and the drawn width
  // agree: 0.426 gives 43 for both.
  const percent = Math.round(fraction * 100);
  return (
    <View role="progressbar" aria-valuemin={0} aria-valuemax={100} aria-valuenow={percent} style={styles.track}>
      <View style={[styles.bar, { width: `${percent}%` }]} />
    </View>
  );
}

/**
 * The minimum width of the texts is what makes the row wrap instead of squeezing them, and the
 * automatic margin keeps the buttons at the far edge on either line. The track hides its overflow
 * so that the bar follows its round corners.
 */
const styles = StyleSheet.create({
  // On a small phone, or in a longer language, the buttons go below the text.
  row: { flexWrap: 'wrap' },
  texts: { minWidth: 140 },
  actions: { marginLeft: 'auto' },
  name: { flexDirection: 'row', flexWrap: 'wrap' },
  part: { flexShrink: 1 },
  attempts: { alignSelf: 'center' },
  retry: { alignSelf: 'center' },
  track: { height: 4, marginTop: spacing.xs, borderRadius: 2, overflow: 'hidden', backgroundColor: colors.chipBg },
  bar: { height: '100%', backgroundColor: colors.accentPurple },
});
