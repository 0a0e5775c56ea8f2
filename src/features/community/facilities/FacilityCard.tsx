/*
 * Draws one facility as a pressable card: name and rating on top, then a wrapping row of facts,
 * then the Google rating. The figures come from `aggregates`, and a fact without a value is left
 * out of its row.
 */
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, joined, layout, MapPin, RatingStar, Touchable } from '@/kit';
import { Fact, Facts, GoogleRating, MedianWait } from './facts';
import { formatRating, parkingLabel, parkingTone } from './labels';
import type { Facility } from './records';

/**
 * `press` gathers the rest of the props, `onPress` and `testID`, and hands them to the
 * `Touchable`, so the parent decides where a press leads.
 */
export function FacilityCard({ facility, ...press }: { facility: Facility; onPress: () => void; testID?: string }) {
  const { t } = useTexts();
  const { rating, parking, median_wait_minutes } = facility.aggregates;
  // An empty result is falsy and draws no place, so no pin stands alone.
  const place = joined([facility.city, facility.state], ', ');
  return (
    <Touchable {...press} pressedOpacity={0.9}>
      <Card style={layout.stackSm}>
        <View style={layout.rowXs}>
          <AppText variant="cardTitle" numberOfLines={1} style={layout.fill}>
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
    </Touchable>
  );
}
