import { Button, StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { colors, spacing, typography } from '@/kit';

/** What somebody without a driver's job in a company sees once, before Home. */
export default function Onboarding() {
  const { t } = useTexts();
  const { completeOnboarding } = useSession();
  return (
    <SafeAreaView style={styles.page}>
      <Text style={typography.h1}>{t('common.appName')}</Text>
      <Button title={t('auth.continue')} onPress={completeOnboarding} testID="onboarding-continue" />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: spacing.screen, gap: spacing.lg, backgroundColor: colors.bg },
});
