/*
 * Draws the seller's leads as an endless list. The pages from useMyMarketLeads are flattened by
 * rowsOf, freed of repeats by distinct and handed to CursoredList, which gets a card for each lead
 * along with the loading, empty and error looks. The leads badge is reset from here too, as a side
 * effect of a successful load.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { distinct } from '@/core/api/records';
import { resetLeadBadge } from '@/core/push/leadBadge';
import { CursoredList } from '@/core/screen/CursoredList';
import { useTimeAgo } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  colors,
  EmptyState,
  IconTile,
  Inbox,
  layout,
  MessageCircle,
  Phone,
  PhoneCall,
  Skeleton,
  spacing,
} from '@/kit';
import { rowsOf } from '../pages';
import { useMyMarketLeads } from '../sellerQueries';
import type { MarketLead } from '../sellerRecords';

/**
 * Shared by the real tile and its skeleton, so that the texts don't shift when the leads arrive.
 */
const TILE = 38;

/** Who has asked about the seller's listings. Once it is there, the Market tab counts nothing as new. */
export function LeadList() {
  const { t } = useTexts();
  const query = useMyMarketLeads();
  const { isSuccess } = query;
  // Runs once isSuccess turns true, which is at once when the leads are already cached. Further
  // pages leave it true and don't run it again, and a first load that fails leaves the badge
  // alone.
  useEffect(() => {
    if (isSuccess) resetLeadBadge();
  }, [isSuccess]);
  // One of the props below calls useSafeAreaInsets, a hook, so no early return may be put above
  // this.
  return (
    <CursoredList
      query={query}
      items={distinct(rowsOf(query.data), keyOf)}
      keyExtractor={keyOf}
      renderItem={(lead) => <LeadCard lead={lead} />}
      skeleton={<Loading />}
      empty={
        <EmptyState
          icon={<Inbox size={24} color={colors.muted} />}
          title={t('market.leads.empty.title')}
          message={t('market.leads.empty.body')}
        />
      }
      errorTitle={t('market.error')}
      bottomInset={useSafeAreaInsets().bottom}
    />
  );
}

/**
 * Serves both to drop repeats and as the row key: a lead that came on two pages would otherwise
 * give two rows the same key.
 */
const keyOf = ({ id }: MarketLead) => String(id);

/**
 * A type that is missing or unknown falls through to the look of a message. The `as const` keeps
 * the names literal, so 'phoneReveal' makes the exact text key "market.leads.type.phoneReveal".
 */
function lookOf({ type }: MarketLead) {
  if (type === 'phone_reveal') return [Phone, 'phoneReveal'] as const;
  return type === 'callback' ? ([PhoneCall, 'callback'] as const) : ([MessageCircle, 'message'] as const);
}

function LeadCard({ lead }: { lead: MarketLead }) {
  const { t } = useTexts();
  // Called even for a lead without a date, because a hook can't be skipped; the card then shows an
  // empty text in place of the result.
  const time = useTimeAgo(lead.created_at);
  const [Icon, type] = lookOf(lead);
  return (
    <Card style={styles.card} testID="lead">
      <IconTile size={TILE} background={colors.indigoTint}>
        <Icon size={18} color={colors.accentPurple} />
      </IconTile>
      <View style={styles.texts}>
        <View style={styles.head}>
          <AppText variant="bodyStrong" numberOfLines={1} style={styles.name}>
            {lead.buyer || t('market.leads.someone')}
          </AppText>
          {lead.unread ? <View style={styles.dot} testID="lead-unread" /> : null}
          <AppText variant="caption" style={styles.time}>
            {lead.created_at ? time : ''}
          </AppText>
        </View>
        <AppText variant="label" color={colors.accentPurple} numberOfLines={1}>
          {t(`market.leads.type.${type}`)}
        </AppText>
        {lead.message ? <AppText numberOfLines={3}>{lead.message}</AppText> : null}
        {lead.listing_title ? (
          <AppText variant="caption" numberOfLines={1}>
            {lead.listing_title}
          </AppText>
        ) : null}
      </View>
    </Card>
  );
}

/**
 * The numbers serve just as keys for three equal placeholder cards, which borrow the styles of the
 * real ones.
 */
const Loading = () => (
  <View style={layout.stack}>
    {[1, 2, 3].map((card) => (
      <Card key={card} style={styles.card}>
        <Skeleton width={TILE} height={TILE} />
        <View style={[styles.texts, layout.stackSm]}>
          <Skeleton width="55%" height={14} />
          <Skeleton width="85%" height={11} />
        </View>
      </Card>
    ))}
  </View>
);

/**
 * In the head a long name shrinks, while the time keeps its width and is pushed to the far end by
 * its automatic margin.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1, gap: 3 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.accentPurple },
  time: { flexShrink: 0, marginLeft: 'auto' },
});
