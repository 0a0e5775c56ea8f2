import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, ChevronRight, colors, IconTile, layout, spacing, Touchable } from '@/kit';
import { statusLabel, statusTone } from '../labels';
import type { Trip, TripLeg } from '../records';

/** The loads that a trip is made of, each with the way to its own screen. */
export function TripLegsCard({ trip }: { trip: Trip }) {
  const { t } = useTexts();
  if (trip.loads.length === 0) return null;
  return (
    <View style={styles.band} testID="trip-legs">
      <AppText variant="label">{t('loads.trip.legListTitle')}</AppText>
      {trip.loads.map((leg, index) => (
        <LegRow key={leg.ulid} leg={leg} isLast={index === trip.loads.length - 1} />
      ))}
    </View>
  );
}

function LegRow({ leg, isLast }: { leg: TripLeg; isLast: boolean }) {
  const { t } = useTexts();
  const router = useRouter();
  const { ulid, load_number, status } = leg;
  return (
    <Touchable
      aria-label={load_number ?? ''}
      onPress={() => router.push({ pathname: '/loads/leg/[ulid]', params: { ulid } })}
      testID={`trip-leg-${ulid}`}
      style={[styles.row, isLast ? null : styles.divided]}
    >
      <IconTile background={colors.indigoTint}>
        <AppText variant="label" color={colors.accentPurple}>
          {leg.leg}
        </AppText>
      </IconTile>
      <View style={layout.texts}>
        <AppText variant="bodyStrong" numberOfLines={1}>
          {load_number}
        </AppText>
        <View style={layout.rowSm}>
          <AppText variant="caption">{t('loads.trip.leg', { n: leg.leg })}</AppText>
          <Badge tone={statusTone(status)}>{statusLabel(status, t)}</Badge>
        </View>
      </View>
      <ChevronRight size={16} color={colors.faint2} strokeWidth={2} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  band: {
    marginTop: spacing.md,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.hairline3,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.hairline },
});
