/*
 * Draws the bar under the uploader, with a status line and a single button whose meaning changes
 * with the upload. What to say and do is decided by `footerOf` from the phase, the batch and the
 * file count; this component turns its answer into colours, icons and a call to one of three
 * handlers.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, CheckCircle2, CloudOff, colors, RotateCw, spacing } from '@/kit';
import { useIsStored } from '@/outbox/useOfflineQueue';
import type { UploadBatch, UploaderPhase } from './batch';
import { footerOf } from './footer';

type Props = {
  phase: UploaderPhase;
  batch: UploadBatch;
  fileCount: number;
  hasType: boolean;
  onUpload: () => unknown;
  onRetry: () => void;
  onLeave: () => void;
};

/**
 * The keys are the tones that `footerOf` returns, and colour the text and its icon alike.
 */
const TONES = { good: colors.success, bad: colors.danger, muted: colors.muted };

export function DocumentUploadFooter({ phase, batch, fileCount, hasType, onUpload, onRetry, onLeave }: Props) {
  const { t } = useTexts();
  const { bottom } = useSafeAreaInsets();
  const isStored = useIsStored();
  const { status, tone, button, action } = footerOf({ phase, batch, fileCount, hasType, isStored }, t);
  // Keyed by the action names of `footerOf`, so a new action needs a handler here. A null action
  // means that there is nothing to do, and disables the button.
  const onPress = { upload: onUpload, retry: onRetry, leave: onLeave };
  // The bottom padding wins over the general one of the style, and keeps the button clear of the
  // system's area at the screen's edge.
  return (
    <View style={[styles.footer, { paddingBottom: bottom + spacing.md }]}>
      <View style={styles.status} role="status" aria-live="polite">
        {phase === 'preparing' ? <ActivityIndicator size={16} color={colors.muted} /> : null}
        {batch.waitingForNetwork ? <CloudOff size={16} color={TONES[tone]} /> : null}
        {phase === 'done' ? <CheckCircle2 size={16} color={TONES[tone]} /> : null}
        {status ? (
          <AppText variant="caption" color={TONES[tone]} style={styles.text} testID="upload-status">
            {status}
          </AppText>
        ) : null}
      </View>
      <Button
        label={button}
        onPress={() => action && onPress[action]()}
        disabled={action === null}
        loading={phase === 'preparing'}
        variant={phase === 'sending' && action === 'leave' ? 'secondary' : 'primary'}
        trailingIcon={action === 'retry' ? <RotateCw size={18} color={colors.onDark} /> : null}
        testID="upload-submit"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    gap: spacing.sm,
    padding: spacing.screen,
    backgroundColor: colors.surface,
    borderTopWidth: 1,
    borderTopColor: colors.hairline,
  },
  status: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  text: { flexShrink: 1 },
});
