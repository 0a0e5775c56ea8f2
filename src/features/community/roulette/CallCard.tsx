/*
 * Lays out a call with a roulette partner: avatar, name, state and level, and a line of text from
 * the caller, with the caller's controls below. It keeps no state, so whether the partner is
 * speaking and what the controls do is up to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Avatar, colors, dotted, radius, spacing } from '@/kit';
import type { RoulettePartner } from './api';

type CallCardProps = {
  partner: RoulettePartner | undefined;
  subtitle: string;
  isSpeaking?: boolean;
  testID: string;
  /** The controls. */
  children: ReactNode;
};

export function CallCard({ partner, subtitle, isSpeaking = false, testID, children }: CallCardProps) {
  const { t } = useTexts();
  // Without a partner the card still draws, with an empty name and level 1.
  const name = partner?.display_name ?? '';
  return (
    <View style={styles.card} testID={testID}>
      <View style={styles.partner}>
        <View style={[styles.ring, isSpeaking && styles.lit]} testID={isSpeaking ? 'roulette-speaking' : undefined}>
          <Avatar name={name} uri={partner?.avatar_url} size={112} />
        </View>
        <AppText variant="h1" numberOfLines={1}>
          {name}
        </AppText>
        <AppText variant="caption">
          {dotted(partner?.state, t('roulette.level', { level: partner?.level ?? 1 }))}
        </AppText>
        <AppText variant="bodyStrong" color={colors.muted} align="center">
          {subtitle}
        </AppText>
      </View>
      <View style={styles.controls}>{children}</View>
    </View>
  );
}

/**
 * The ring has its border at all times, transparent until `lit` colours it, so the avatar doesn't
 * shift when speech starts: 112 + 2 × (3 + 4) = 126 across either way.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, gap: spacing.xl },
  partner: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  ring: { padding: 3, borderWidth: 4, borderColor: 'transparent', borderRadius: radius.full },
  lit: { borderColor: colors.accentPurple },
  controls: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm },
});
