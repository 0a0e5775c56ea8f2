/*
 * Turns the outcome of a sent alert into a card: a success when somebody got it along with the
 * place, otherwise a warning. The warning has two texts, for an alert that reached nobody and for
 * one that went out without a position.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, CheckCircle2, colors, spacing, TriangleAlert } from '@/kit';
import type { Notified } from './records';

/** Who has the alert. That nobody has it, or nobody knows where the truck stands, must not pass for a success. */
export function NotifiedCard({ count, hasPlace }: Notified) {
  const { t } = useTexts();
  // Nobody outweighs no place: with a count of 0 and no place the card says that nobody was
  // notified, and with 2 and no place that the location is missing.
  if (count === 0 || !hasPlace) {
    return (
      <Card
        style={[styles.card, styles.warning]}
        role="alert"
        aria-live="polite"
        testID={count ? 'roadside-no-place' : 'roadside-nobody'}
      >
        <TriangleAlert size={26} color={colors.warning} />
        <AppText variant="bodyStrong" color={colors.warning} style={styles.texts}>
          {t(count ? 'roadside.notifiedNoPlace' : 'roadside.notifiedNobody')}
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
        <AppText>{t('roadside.notifiedBody', { count })}</AppText>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: spacing.md, backgroundColor: colors.successBg },
  warning: { backgroundColor: colors.warningBg },
  texts: { flex: 1, gap: spacing.xs },
});
