import { StyleSheet, View } from 'react-native';
import { useOptionalSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { Avatar, GradientHeader, type GradientHeaderProps, radius, spacing, Touchable, TouchMargin } from '@/kit';
import { AttentionDot } from './AttentionDot';
import { useRouter } from './useRouter';

/** The header of nearly every screen: the way back, or else the user's picture, which opens the account menu. */
export function AppHeader({ right, ...header }: Omit<GradientHeaderProps, 'left'>) {
  return (
    <GradientHeader
      {...header}
      left={header.onBack ? null : <AccountButton />}
      right={right ? <View style={styles.right}>{right}</View> : null}
    />
  );
}

function AccountButton() {
  const { t } = useTexts();
  const router = useRouter();
  const user = useOptionalSession()?.user;
  return (
    <Touchable aria-label={t('home.account')} onPress={() => router.push('/(tabs)/more')} testID="header-account">
      <View style={styles.ring} />
      <Avatar name={user?.name ?? ''} uri={user?.avatar_url} size={34} />
      <AttentionDot />
      <TouchMargin x={5} y={5} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  right: { flexDirection: 'row', alignItems: 'center', gap: spacing.screen },
  // Without it the dark circle of the initials is lost in the header's dark end.
  ring: { position: 'absolute', inset: -1.5, borderRadius: radius.full, backgroundColor: 'rgba(255,255,255,0.28)' },
});
