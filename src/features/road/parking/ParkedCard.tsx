/*
 * Draws the active pin: when it was dropped, its photo and note if it has them, its position, and
 * whether a reminder was set. It changes nothing itself, as both buttons only call the handlers
 * that it was given.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, formatDateTimeWithTz, layout, MapPin, radius, spacing } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import type { ParkingPin } from './pins';

type ParkedCardProps = { pin: ParkingPin; onNavigate: () => unknown; onClear: () => unknown };

/** Where the truck stands. */
export function ParkedCard({ pin, onNavigate, onClear }: ParkedCardProps) {
  const { t, language } = useTexts();
  // Five decimals are about a metre of latitude, and the zeros stay: 41.5 reads 41.50000. Only
  // this text is rounded, not the pin that navigation gets.
  const position = `${pin.latitude.toFixed(5)}, ${pin.longitude.toFixed(5)}`;
  return (
    <Card style={layout.stack} testID="parking-active">
      <View style={layout.row}>
        <MapPin size={28} color={colors.accentPurple} />
        <View style={layout.texts}>
          <AppText variant="h3">{t('parking.parkedHere')}</AppText>
          <AppText variant="caption">{formatDateTimeWithTz(pin.createdAt, language)}</AppText>
        </View>
      </View>
      {pin.photoUri ? <Picture uri={pin.photoUri} style={styles.photo} testID="parking-photo" /> : null}
      {pin.note ? <AppText>{pin.note}</AppText> : null}
      <AppText variant="micro">{pin.reminderAt ? `${position} · ${t('parking.reminderSet')}` : position}</AppText>
      <View style={styles.buttons}>
        <Button label={t('parking.navigate')} onPress={onNavigate} style={layout.fill} testID="parking-navigate" />
        <Button
          variant="secondary"
          label={t('parking.clear')}
          onPress={onClear}
          style={layout.fill}
          testID="parking-clear"
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  photo: { width: '100%', height: 160, borderRadius: radius.cardSm },
  buttons: { flexDirection: 'row', gap: spacing.md },
});
