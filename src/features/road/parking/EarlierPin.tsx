/*
 * Shows an earlier pin as a row with the time at which it was dropped and a button that calls
 * `onNavigate`. It keeps no state, and leaves out the note, the photo and the position, so the
 * time is what tells one row from another.
 */
import { StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, formatDateTimeWithTz, IconButton, layout, Navigation, spacing } from '@/kit';
import type { ParkingPin } from './pins';

export function EarlierPin({ pin, onNavigate }: { pin: ParkingPin; onNavigate: () => unknown }) {
  const { t, language } = useTexts();
  return (
    <Card style={styles.card}>
      <AppText variant="bodyStrong" style={layout.fill}>
        {formatDateTimeWithTz(pin.createdAt, language)}
      </AppText>
      <IconButton
        icon={Navigation}
        label={t('parking.navigate')}
        size={22}
        onPress={onNavigate}
        style={styles.navigate}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xs },
  navigate: { marginRight: -spacing.md },
});
