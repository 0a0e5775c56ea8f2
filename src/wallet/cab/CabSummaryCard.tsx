import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, CheckCircle2, colors, IconTile, layout, ShieldAlert, Skeleton, spacing } from '@/kit';
import type { CabSummary } from './records';

/** Whether an inspection can come; nothing yet while the cab is being read. */
export function CabSummaryCard({ summary }: { summary: CabSummary | undefined }) {
  const { t } = useTexts();
  if (!summary) {
    return (
      <Card style={styles.waiting} testID="cab-summary">
        <Skeleton width="60%" />
        <Skeleton width="90%" />
      </Card>
    );
  }
  const { required_ok: ok = 0, required_total: total = 0, expired } = summary;
  // Where the server names no paper at all, nobody knows what an officer will ask for.
  const isReady = total > 0 && ok === total && !expired;
  const hint = isReady ? 'cab.readyHint' : total > 0 || expired ? 'cab.notReadyHint' : null;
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
        {hint ? <AppText variant="caption">{t(hint)}</AppText> : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  waiting: { gap: spacing.md, paddingVertical: spacing.xl },
});
