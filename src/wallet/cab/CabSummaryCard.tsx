/*
 * Sums up a cab in one card: ready, or how many of the required papers are in order, with a hint
 * below. Everything is derived from the cab passed in, so the card changes only when its caller
 * passes another.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, CheckCircle2, colors, IconTile, layout, ShieldAlert, Skeleton, spacing } from '@/kit';
import type { Cab } from './records';

/** Whether an inspection can come; nothing yet while the cab is being read. */
export function CabSummaryCard({ cab }: { cab: Cab | undefined }) {
  const { t } = useTexts();
  // The waiting card has the same test id as the finished one, so finding the id doesn't prove
  // that a cab was read.
  if (!cab) {
    return (
      <Card style={styles.waiting} testID="cab-summary">
        <Skeleton width="60%" />
        <Skeleton width="90%" />
      </Card>
    );
  }
  const { required_ok: ok = 0, required_total: total = 0, expired } = cab.summary;
  // Where the server names no paper at all, nobody knows what an officer will ask for.
  const isKnown = total > 0 || cab.slots.length > 0;
  // Counting alone isn't enough: 4 of 4 with one expired paper is not ready, because an optional
  // paper may be the expired one. 0 of 0 is ready only if the cab has a slot.
  const isReady = isKnown && ok === total && !expired;
  return (
    <Card style={layout.row} testID="cab-summary">
      <IconTile size={44} background={isReady ? colors.successBg : colors.warningBg}>
        {isReady ? (
          <CheckCircle2 size={24} color={colors.success} strokeWidth={2} />
        ) : (
          <ShieldAlert size={24} color={colors.warning} strokeWidth={2} />
        )}
      </IconTile>
      <View style={layout.texts}>
        <AppText variant="h3" role="heading" aria-level={2} testID="cab-ready">
          {isReady ? t('cab.ready') : t('cab.readyCount', { ok, total })}
        </AppText>
        {isKnown ? <AppText variant="caption">{t(isReady ? 'cab.readyHint' : 'cab.notReadyHint')}</AppText> : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  waiting: { gap: spacing.md, paddingVertical: spacing.xl },
});
