import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, CheckCircle2, colors, spacing, TriangleAlert } from '@/kit';
import type { Notified } from './records';

/** Who has the alert. That nobody has it, or nobody knows where the truck stands, must not pass for a success. */
export function NotifiedCard({ count, hasPlace }: Notified) {
  const { t } = useTexts();
  if (count === 0) {
    return (
      <Card style={[styles.card, styles.nobody]} role="alert" testID="roadside-nobody">
        <TriangleAlert size={26} color={colors.warning} />
        <AppText variant="bodyStrong" color={colors.warning} style={styles.texts}>
          {t('roadside.notifiedNobody')}
        </AppText>
      </Card>
    );
  }
  return (
    <Card style={styles.card} role="status" testID="roadside-notified">
      <CheckCircle2 size={26} color={colors.success} />
      <View style={styles.texts}>
        <AppText variant="h3" color={colors.success}>
          {t('roadside.notifiedTitle')}
        </AppText>
        {hasPlace ? (
          <AppText>{t('roadside.notifiedBody', { count })}</AppText>
        ) : (
          <AppText variant="bodyStrong" color={colors.warning}>
            {t('roadside.notifiedNoPlace')}
          </AppText>
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: spacing.md, backgroundColor: colors.successBg },
  nobody: { backgroundColor: colors.warningBg },
  texts: { flex: 1, gap: spacing.xs },
});
