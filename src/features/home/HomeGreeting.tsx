import { Pressable, StyleSheet, View } from 'react-native';
import { AttentionDot } from '@/core/screen/AttentionDot';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Avatar, colors, radius, spacing } from '@/kit';

type HomeGreetingProps = {
  user: { name: string; avatarUrl: string | null } | null;
  greeting: string;
  subtitle: string;
};

/** The row in the header of Home; it opens the account menu. */
export function HomeGreeting({ user, greeting, subtitle }: HomeGreetingProps) {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <Pressable
      role="button"
      aria-label={t('home.account')}
      onPress={() => router.push('/(tabs)/more')}
      testID="header-account"
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View>
        <View style={styles.ring} />
        <Avatar name={user?.name ?? ''} uri={user?.avatarUrl} size={40} online />
        <AttentionDot />
      </View>
      <View style={styles.texts}>
        <AppText variant="h2" color={colors.onDark} numberOfLines={1} style={styles.greeting} testID="home-user-name">
          {greeting}
        </AppText>
        <AppText variant="caption" color={colors.onDarkMuted} numberOfLines={1} style={styles.subtitle}>
          {subtitle}
        </AppText>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  pressed: { opacity: 0.8 },
  // Sets the navy of the initials off from the navy of the header.
  ring: { position: 'absolute', inset: -2, borderRadius: radius.full, backgroundColor: 'rgba(255,255,255,0.28)' },
  texts: { flex: 1 },
  greeting: { lineHeight: 22 },
  subtitle: { lineHeight: 16 },
});
