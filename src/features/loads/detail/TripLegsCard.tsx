/*
 * Lists the legs of a trip in the order of the record, one pressable row each, as a further
 * section of the summary card. A row opens the leg's own screen by its ulid, which is also the key
 * of the row and so must be unique within the trip.
 */
import { StyleSheet, View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, colors, IconTile, ListRow, layout, spacing } from '@/kit';
import { statusLabel, statusTone } from '../labels';
import type { Trip, TripLeg } from '../records';

/** The loads that a trip is made of, each with the way to its own screen. */
export function TripLegsCard({ trip }: { trip: Trip }) {
  const { t } = useTexts();
  // Without legs, the hairline and the title would stand over nothing.
  if (trip.loads.length === 0) return null;
  // Only the last row goes without a divider: of three legs, that is the one with index 2.
  return (
    <View style={styles.band} testID="trip-legs">
      <AppText variant="label">{t('loads.trip.legListTitle')}</AppText>
      {trip.loads.map((leg, index) => (
        <FallsAlone key={leg.ulid}>
          <LegRow leg={leg} isLast={index === trip.loads.length - 1} />
        </FallsAlone>
      ))}
    </View>
  );
}

function LegRow({ leg, isLast }: { leg: TripLeg; isLast: boolean }) {
  const { t } = useTexts();
  const router = useRouter();
  const { ulid, load_number, status } = leg;
  // A leg without a load number gets an empty label, and its leg number in the tile and the
  // caption still tells it apart. The ulid fills the [ulid] part of the path.
  return (
    <ListRow
      left={
        <IconTile background={colors.indigoTint}>
          <AppText variant="label" color={colors.accentPurple}>
            {leg.leg}
          </AppText>
        </IconTile>
      }
      label={load_number ?? ''}
      caption={
        <View style={layout.rowSm}>
          <AppText variant="caption">{t('loads.trip.leg', { n: leg.leg })}</AppText>
          <Badge tone={statusTone(status)}>{statusLabel(status, t)}</Badge>
        </View>
      }
      onPress={() => router.push({ pathname: '/loads/leg/[ulid]', params: { ulid } })}
      divider={!isLast}
      testID={`trip-leg-${ulid}`}
    />
  );
}

/**
 * The same spacing and hairline as the band around the metrics in the summary card, so that the
 * legs read as its next section.
 */
const styles = StyleSheet.create({
  band: {
    marginTop: spacing.md,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.hairline3,
  },
});
