import { StyleSheet, View, type ViewProps } from 'react-native';
import { AppText, colors, radius, shadows, spacing } from '@/kit';

/** The white panel that holds a form. */
export function AuthCard({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[styles.card, style]} />;
}

/** What went wrong with the form as a whole. */
export function AuthBanner({ message }: { message: string }) {
  return (
    <View style={styles.banner} role="alert" aria-live="polite">
      <AppText variant="bodyStrong" color={colors.danger2}>
        {message}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...shadows.feature, padding: spacing.lg, borderRadius: 22, backgroundColor: colors.surface },
  banner: { padding: spacing.md, borderRadius: radius.cardSm, backgroundColor: colors.dangerBg },
});
