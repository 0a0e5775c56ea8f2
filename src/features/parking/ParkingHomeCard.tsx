/*
 * Offers a button that notes where the truck is parked while there is no active pin, and otherwise
 * a card for that pin. Both the button and the larger part of the card lead to the parking page,
 * while the arrow beside it starts navigation to the pin. The pin comes from `useParking`, and
 * this component keeps only the busy state of its own button.
 */
import { useRouter } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';
import { useBusy } from '@/core/form/useBusy';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, MapPin, Navigation, spacing } from '@/kit';
import { showDialog } from '@/platform/dialogs';
import { useParking } from './useParking';

/** The truck's place at a glance, or one press to note it. */
export function ParkingHomeCard() {
  const { t } = useTexts();
  const router = useRouter();
  const { state, capture, navigate } = useParking();
  const { active } = state;

  // Three outcomes: a truthy result from `capture` opens the parking page, a falsy one shows the
  // permission dialog, and an error shows the failure dialog. Because the error is caught here, it
  // doesn't reach `useBusy`.
  const [isBusy, park] = useBusy(async () => {
    try {
      if (await capture()) router.push('/parking');
      else showDialog({ title: t('parking.permTitle'), message: t('parking.permBody') });
    } catch {
      showDialog({ title: t('parking.failedTitle'), message: t('parking.failedBody') });
    }
  });

  // This return has to stay below the hooks, which must run in the same order on each render
  // whether or not there is a pin.
  if (!active) return <Button variant="secondary" label={t('parking.park')} onPress={park} loading={isBusy} />;
  return (
    <Card padded={false} style={styles.card}>
      <Pressable
        role="button"
        onPress={() => router.push('/parking')}
        style={({ pressed }) => [styles.open, pressed && styles.pressed]}
      >
        <MapPin size={24} color={colors.accentPurple} />
        <View style={styles.texts}>
          <AppText variant="bodyStrong">{t('parking.parkedHere')}</AppText>
          <AppText variant="caption" numberOfLines={1}>
            {active.label ?? active.note ?? t('parking.tapForDetails')}
          </AppText>
        </View>
      </Pressable>
      <Pressable
        role="button"
        aria-label={t('parking.navigate')}
        onPress={() => navigate(active)}
        style={({ pressed }) => [styles.navigate, pressed && styles.pressed]}
      >
        <Navigation size={22} color={colors.accentPurple} />
      </Pressable>
    </Card>
  );
}

/**
 * The card is unpadded, so `open` brings its own padding and takes presses right up to the card's
 * edge. `navigate` stretches to the full height beside it. The two are siblings, so a press on the
 * arrow doesn't open the page too.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center' },
  open: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.screen },
  texts: { flex: 1, gap: 2 },
  navigate: { width: 56, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
