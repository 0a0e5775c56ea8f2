import { Pressable, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, MapPin, RatingStar, spacing } from '@/kit';
import { Fact, Facts, GoogleRating, MedianWait } from './facts';
import { formatRating, parkingLabel, parkingTone } from './labels';
import type { Facility } from './records';

export function FacilityCard({ facility, ...press }: { facility: Facility; onPress: () => void; testID?: string }) {
  const { t } = useTexts();
  const { rating, parking, median_wait_minutes } = facility.aggregates;
  const place = [facility.city, facility.state].filter(Boolean).join(', ');
  return (
    <Pressable role="button" {...press} style={({ pressed }) => pressed && styles.pressed}>
      <Card style={styles.card}>
        <View style={styles.head}>
          <AppText variant="cardTitle" numberOfLines={1} style={styles.name}>
            {facility.name}
          </AppText>
          <RatingStar size={14} />
          <AppText variant="bodyStrong">{formatRating(rating)}</AppText>
        </View>
        <Facts>
          {place ? <Fact icon={MapPin} text={place} /> : null}
          {parking ? <Badge tone={parkingTone(parking)}>{parkingLabel(parking, t)}</Badge> : null}
          <MedianWait minutes={median_wait_minutes} />
        </Facts>
        <GoogleRating facility={facility} />
      </Card>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  name: { flex: 1 },
  pressed: { opacity: 0.9 },
});
