import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, formatDateTimeWithTz, MapPin, radius, spacing } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import type { ParkingPin } from './pins';

type ParkedCardProps = { pin: ParkingPin; onNavigate: () => unknown; onClear: () => unknown };

/** Where the truck stands. */
export function ParkedCard({ pin, onNavigate, onClear }: ParkedCardProps) {
  const { t, language } = useTexts();
  const position = `${pin.latitude.toFixed(5)}, ${pin.longitude.toFixed(5)}`;
  return (
    <Card style={styles.card} testID="parking-active">
      <View style={styles.top}>
        <MapPin size={28} color={colors.accentPurple} />
        <View style={styles.texts}>
          <AppText variant="h3">{t('parking.parkedHere')}</AppText>
          <AppText variant="caption">{formatDateTimeWithTz(pin.createdAt, language)}</AppText>
        </View>
      </View>
      {pin.photoUri ? <Picture uri={pin.photoUri} style={styles.photo} testID="parking-photo" /> : null}
      {pin.note ? <AppText>{pin.note}</AppText> : null}
      <AppText variant="micro">{pin.reminderAt ? `${position} · ${t('parking.reminderSet')}` : position}</AppText>
      <View style={styles.buttons}>
        <Button label={t('parking.navigate')} onPress={onNavigate} style={styles.button} testID="parking-navigate" />
        <Button
          variant="secondary"
          label={t('parking.clear')}
          onPress={onClear}
          style={styles.button}
          testID="parking-clear"
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  photo: { width: '100%', height: 160, borderRadius: radius.cardSm },
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
});
