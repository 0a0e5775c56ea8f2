import { Button, StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { spacing, typography } from '@/kit';

export default function Home() {
  const { t } = useTexts();
  const { user, signOut } = useSession();
  return (
    <SafeAreaView style={styles.page}>
      <Text style={typography.h1} testID="home-user-name">
        {user?.name}
      </Text>
      <Button title={t('more.logout')} onPress={() => void signOut()} testID="home-sign-out" />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, padding: spacing.screen, gap: spacing.lg } });
