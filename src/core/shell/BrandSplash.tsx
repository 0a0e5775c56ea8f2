import { LinearGradient } from 'expo-linear-gradient';
import { ActivityIndicator, StyleSheet, Text } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { colors, headerGradient, spacing, typography } from '@/kit';

/** Covers the screen while it is not yet known who is signed in. */
export function BrandSplash() {
  const { t } = useTexts();
  return (
    <LinearGradient {...headerGradient} style={styles.fill} testID="brand-splash">
      <Text style={styles.name}>{t('common.appName')}</Text>
      <ActivityIndicator color={colors.onDark} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: spacing.xl },
  name: { ...typography.h1, color: colors.onDark },
});
