import { usePathname, useRouter } from 'expo-router';
import { Button, StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useTexts } from '@/i18n/i18n';
import { colors, spacing, typography } from '@/kit';

/** Any address without a screen of its own, from an old link for instance: a name, and a way back. */
export default function Missing() {
  const { t } = useTexts();
  const router = useRouter();
  const folder = usePathname()
    .split('/')
    .find((part) => /^[^(]/.test(part));
  const name = folder?.replace(/[-_]/g, ' ') ?? '';
  return (
    <SafeAreaView style={styles.page}>
      <Text style={typography.h1}>{name.charAt(0).toUpperCase() + name.slice(1)}</Text>
      <Button
        title={t('common.back')}
        onPress={() => (router.canGoBack() ? router.back() : router.replace('/'))}
        testID="missing-back"
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: spacing.screen, gap: spacing.lg, backgroundColor: colors.bg },
});
