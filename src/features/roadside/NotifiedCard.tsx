/*
 * Shows a green confirmation card with a fixed title and a body chosen by `count`. Three gives the
 * body that receives the number; zero gives the text for nobody, under the same title and colours.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, CheckCircle2, colors, spacing } from '@/kit';

/** What became of the alert: how many people have it. */
export function NotifiedCard({ count }: { count: number }) {
  const { t } = useTexts();
  return (
    <Card style={styles.card} role="status" testID="roadside-notified">
      <CheckCircle2 size={26} color={colors.success} />
      <View style={styles.texts}>
        <AppText variant="h3" color={colors.success}>
          {t('roadside.notifiedTitle')}
        </AppText>
        <AppText>{count > 0 ? t('roadside.notifiedBody', { count }) : t('roadside.notifiedNobody')}</AppText>
      </View>
    </Card>
  );
}

/**
 * `flex: 1` gives the texts the width left beside the icon.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: spacing.md, backgroundColor: colors.successBg },
  texts: { flex: 1, gap: spacing.xs },
});
