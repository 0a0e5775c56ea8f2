/*
 * Draws the app's name and a spinner in the middle of a gradient that fills its parent. It is
 * positioned absolutely, so it lies over what is drawn beside it and takes no room from it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, headerGradient, spacing } from '@/kit';

/** Covers the screen while it is not yet known who is signed in. */
export function BrandSplash() {
  const { t } = useTexts();
  return (
    <LinearGradient {...headerGradient} style={styles.fill} testID="brand-splash">
      <AppText variant="h1" color={colors.onDark}>
        {t('common.appName')}
      </AppText>
      <ActivityIndicator color={colors.onDark} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: spacing.xl },
});
