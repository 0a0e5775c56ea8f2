import { StyleSheet } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { AppText, colors, RatingStar, radius, spacing, Touchable, TouchMargin } from '@/kit';
import { formatRating } from './labels';
import { useFacilities } from './queries';

/** Leads from a stop's facility code to the facility. Draws nothing until one is found. No screen shows it yet. */
export function FacilityRatingBadge({ code, testID }: { code: string | null; testID?: string }) {
  const router = useRouter();
  const facility = useFacilities({ code }, !!code).data?.data[0];
  // Without a code the key is that of the whole directory, which may be cached.
  if (!code || !facility) return null;
  return (
    <Touchable
      onPress={() => router.push({ pathname: '/facilities/[ulid]', params: { ulid: facility.ulid } })}
      testID={testID}
      pressedOpacity={0.7}
      style={styles.pill}
    >
      <RatingStar size={12} />
      <AppText variant="caption" color={colors.ink}>
        {formatRating(facility.aggregates.rating)}
      </AppText>
      <TouchMargin x={6} y={6} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    paddingVertical: 3,
    borderRadius: radius.full,
    backgroundColor: colors.warningBg,
  },
});
