/*
 * Offers one button while no pin is active, and otherwise a card that opens the parking page or
 * starts navigation. Both forms follow the stored state from `useParking`, so a pin dropped or
 * cleared elsewhere switches them too.
 */
import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  Card,
  colors,
  IconButton,
  layout,
  MapPin,
  Navigation,
  spacing,
  Touchable,
  useBusy,
} from '@/kit';
import { useParking } from './useParking';

/** The truck's place at a glance, or one press to note it. No screen shows it yet. */
export function ParkingHomeCard() {
  const { t } = useTexts();
  const router = useRouter();
  const { state, capture, navigate } = useParking();
  const { active } = state;

  // Without entries the pin gets no note, photo or reminder. The page opens only for a pin that
  // was stored: after null the driver stays here, already told by `capture` what went wrong.
  const [isBusy, park] = useBusy(async () => {
    if (await capture()) router.push('/parking');
  });

  if (!active) return <Button variant="secondary" label={t('parking.park')} onPress={park} loading={isBusy} />;
  return (
    <Card padded={false} style={styles.card}>
      <Touchable onPress={() => router.push('/parking')} style={styles.open}>
        <MapPin size={24} color={colors.accentPurple} />
        <View style={layout.texts}>
          <AppText variant="bodyStrong">{t('parking.parkedHere')}</AppText>
          <AppText variant="caption" numberOfLines={1}>
            {active.label ?? active.note ?? t('parking.tapForDetails')}
          </AppText>
        </View>
      </Touchable>
      <IconButton
        icon={Navigation}
        label={t('parking.navigate')}
        size={22}
        onPress={() => navigate(active)}
        style={styles.navigate}
      />
    </Card>
  );
}

/**
 * The card itself has no padding, so that the pressable part reaches its edges, and the navigation
 * button stretches to the full height of the row.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center' },
  open: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.screen },
  navigate: { width: 56, height: 'auto', alignSelf: 'stretch' },
});
