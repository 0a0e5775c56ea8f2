/*
 * Offers help around the truck in one list: repair services from the marketplace first, then map
 * searches for a tow truck, a mechanic and tires. `useNearbyRepair` loads the services once
 * `place` is known; a tap on one opens it in the marketplace, while the map rows hand a link to
 * `followLink`. The map rows don't depend on that query, so they stay when it is idle, loading or
 * failed.
 */
import { StyleSheet, View } from 'react-native';
import { followLink } from '@/core/links/followLink';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, ExternalLink, Group, joined, ListRow, Skeleton, spacing, Wrench } from '@/kit';
import { mapsSearchUrl } from './links';
import { useNearbyRepair } from './nearbyRepair';
import type { RoadsidePlace } from './place';

const MOST_PARTNERS = 5;

/** Repair services around the truck, and the map for whatever the marketplace doesn't have. */
export function HelpNearby({ place }: { place: RoadsidePlace | null }) {
  const { t } = useTexts();
  const router = useRouter();
  const { lat = null, lng = null } = place ?? {};
  // Without a position the query is idle yet still pending, so the skeleton below also asks for
  // `place`; else it would stand there for good.
  const { listings, categoryId } = useNearbyRepair(lat, lng);
  const partners = (listings.data ?? []).slice(0, MOST_PARTNERS);
  // The feed opens with the same kind, order and category as the rows above.
  const more = { segment: 'services', kind: 'service', sort: 'distance', category: categoryId };
  return (
    <Group title={t('roadside.helpNearby')} testID="roadside-nearby">
      {place && listings.isPending ? (
        <View style={styles.loading}>
          <Skeleton width="70%" />
          <Skeleton width="50%" />
        </View>
      ) : null}
      {partners.map(({ ulid, title, city, state }) => (
        <ListRow
          key={ulid}
          label={title ?? ''}
          icon={Wrench}
          right={<AppText variant="caption">{joined([city, state], ', ')}</AppText>}
          onPress={() => router.push({ pathname: '/market/[ulid]', params: { ulid } })}
          divider
        />
      ))}
      {partners.length > 0 ? (
        <ListRow
          label={t('roadside.morePartners')}
          onPress={() => router.push({ pathname: '/market/feed', params: more })}
          divider
        />
      ) : null}
      {(['tow', 'mechanic', 'tire'] as const).map((search) => (
        <ListRow
          key={search}
          label={t(`roadside.maps.${search}`)}
          right={<ExternalLink size={18} color={colors.muted} />}
          chevron={false}
          onPress={() => followLink(mapsSearchUrl(t(`roadside.mapsQuery.${search}`), lat, lng))}
          divider={search !== 'tire'}
        />
      ))}
    </Group>
  );
}

const styles = StyleSheet.create({ loading: { gap: spacing.sm, paddingVertical: spacing.screen } });
