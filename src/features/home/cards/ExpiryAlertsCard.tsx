/*
 * Builds a card for Home with a sideways strip of wallet papers that have expired or soon will,
 * and renders nothing when there are none. The wallet's list and today's date first drop the
 * papers that count as renewed, then sort the rest by expiry status. Each paper travels on
 * together with its status, which later picks the tone and the wording of its badge. A press on a
 * chip opens that paper in the wallet.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useToday } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, colors, formatDate, layout, radius, spacing, TriangleAlert } from '@/kit';
import { documentTypeLabel } from '@/wallet/documentTypes';
import { expiryStatus, expiryTone } from '@/wallet/expiry';
import { isRenewed } from '@/wallet/paper/pages';
import { useWalletItems } from '@/wallet/queries';
import { Opener } from '../Opener';
import { Slot } from '../Slot';

/**
 * Both the filter and the order of display: a status that isn't listed here gets no chip.
 */
const MOST_URGENT_FIRST = ['expired', 'soon'] as const;

/** The papers of the wallet that have run out or are about to. */
export function ExpiryAlertsCard() {
  const { t, language } = useTexts();
  // Until the wallet has data the list is empty, so the card stays away instead of showing a count
  // of 0.
  const items = useWalletItems().data ?? [];
  const today = useToday();
  // Needs the whole list, since it takes another paper to renew one: a licence that ran out
  // yesterday drops out beside one of its type with 300 days left.
  const papers = items.filter((paper) => !isRenewed(paper, items, today));
  // Goes through the papers once per status, so the wallet's own order holds within each. Papers
  // due in 30 days, today and yesterday, in that order, come out as yesterday, in 30 days, today.
  const chips = MOST_URGENT_FIRST.flatMap((status) =>
    papers.filter(({ expires_at }) => expiryStatus(expires_at, today) === status).map((paper) => ({ paper, status })),
  );
  if (chips.length === 0) return null;
  return (
    <Slot step={3}>
      <Card style={layout.stack} testID="home-expiry-alerts">
        <View style={layout.row}>
          <TriangleAlert size={22} color={colors.warning} />
          <AppText variant="cardTitle" style={layout.fill}>
            {t('home.expiryTitle')}
          </AppText>
          <AppText variant="label" color={colors.muted}>
            {chips.length}
          </AppText>
        </View>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.strip}
          contentContainerStyle={styles.chips}
        >
          {chips.map(({ paper: { ulid, type, expires_at }, status }) => (
            <Opener
              key={ulid ?? `${type} ${expires_at}`}
              opens={{ pathname: '/wallet/[ulid]', params: { ulid: ulid ?? '' } }}
              style={styles.chip}
              testID={`expiry-${ulid ?? ''}`}
            >
              <Badge tone={expiryTone(status)}>
                {status === 'expired'
                  ? t('wallet.expired')
                  : t('wallet.expiresOn', { date: formatDate(expires_at, language) })}
              </Badge>
              <AppText variant="caption" color={colors.ink} numberOfLines={1}>
                {documentTypeLabel(type, t)}
              </AppText>
            </Opener>
          ))}
        </ScrollView>
      </Card>
    </Slot>
  );
}

const styles = StyleSheet.create({
  strip: { marginHorizontal: -spacing.screen },
  chips: { gap: spacing.sm, paddingHorizontal: spacing.screen },
  chip: { maxWidth: 180, gap: 6, padding: 10, borderRadius: radius.cardSm, backgroundColor: colors.bgAlt },
});
