/*
 * Draws the avatar, greeting and subtitle in Home's header as one button to the account menu. The
 * button is labelled by what it opens, and the two visible lines are given as its value, so a
 * screen reader still gets them.
 */
import { StyleSheet, View } from 'react-native';
import { AttentionDot } from '@/core/screen/AttentionDot';
import { useTexts } from '@/i18n/i18n';
import { AppText, Avatar, colors, joined, layout, radius } from '@/kit';
import { Opener } from './Opener';

type HomeGreetingProps = {
  /**
   * Null is allowed: the avatar then gets an empty name and no picture, while the greeting still
   * comes from the caller.
   */
  user: { name: string; avatarUrl: string | null } | null;
  greeting: string;
  subtitle: string;
};

/** The row in the header of Home; it opens the account menu. */
export function HomeGreeting({ user, greeting, subtitle }: HomeGreetingProps) {
  const { t } = useTexts();
  return (
    <Opener
      opens="/(tabs)/more"
      aria-label={t('home.account')}
      aria-valuetext={joined([greeting, subtitle], ', ')}
      testID="header-account"
      style={layout.row}
      pressedOpacity={0.8}
    >
      <View>
        <View style={styles.ring} />
        <Avatar name={user?.name ?? ''} uri={user?.avatarUrl} size={40} online />
        <AttentionDot />
      </View>
      <View style={layout.fill}>
        <AppText variant="h2" color={colors.onDark} numberOfLines={1} style={styles.greeting} testID="home-user-name">
          {greeting}
        </AppText>
        <AppText variant="caption" color={colors.onDarkMuted} numberOfLines={1} style={styles.subtitle}>
          {subtitle}
        </AppText>
      </View>
    </Opener>
  );
}

/**
 * The ring reaches 2 beyond its parent on each side and is drawn before the avatar, so just its
 * rim shows.
 */
const styles = StyleSheet.create({
  // Sets the navy of the initials off from the navy of the header.
  ring: { position: 'absolute', inset: -2, borderRadius: radius.full, backgroundColor: 'rgba(255,255,255,0.28)' },
  greeting: { lineHeight: 22 },
  subtitle: { lineHeight: 16 },
});
