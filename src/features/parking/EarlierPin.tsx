/*
 * Shows one parking pin as a row: the time it was made, and a button that hands the press to the
 * caller's `onNavigate`.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, formatDateTimeWithTz, Navigation, spacing } from '@/kit';
import type { ParkingPin } from './pins';

export function EarlierPin({ pin, onNavigate }: { pin: ParkingPin; onNavigate: () => unknown }) {
  const { t, language } = useTexts();
  return (
    <Card style={styles.card}>
      <AppText variant="bodyStrong" style={styles.time}>
        {formatDateTimeWithTz(pin.createdAt, language)}
      </AppText>
      <Pressable
        role="button"
        aria-label={t('parking.navigate')}
        onPress={onNavigate}
        style={({ pressed }) => [styles.navigate, pressed && styles.pressed]}
      >
        <Navigation size={22} color={colors.accentPurple} />
      </Pressable>
    </Card>
  );
}

/**
 * The 48 by 48 box leaves 13 around the icon of 22 for the finger. Its negative right margin moves
 * it towards the card's edge, so that this extra room doesn't push the icon inwards.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xs },
  time: { flex: 1 },
  navigate: { width: 48, height: 48, marginRight: -spacing.md, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
