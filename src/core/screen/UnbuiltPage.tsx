import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, Screen, spacing, tabBarClearance } from '@/kit';
import { AppHeader } from './AppHeader';

type UnbuiltPageProps = {
  title: string;
  /** Left out on the screens of the tab bar. */
  onBack?: () => void;
};

/** Stands in for a screen that the app doesn't have. */
export function UnbuiltPage({ title, onBack }: UnbuiltPageProps) {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={title} onBack={onBack} />
      <View style={styles.middle}>
        <AppText color={colors.muted} align="center">
          {t('common.notReady')}
        </AppText>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', padding: spacing.xl, paddingBottom: tabBarClearance },
});
