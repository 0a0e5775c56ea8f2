/*
 * Shows who offers a listing, and makes the card a link when the seller has a company page.
 */
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, formatDate, layout, Touchable } from '@/kit';
import { VerifiedMark } from '../cards/badges';
import type { ListingSeller } from '../records';

export function MemberSince({ date }: { date: string | null | undefined }) {
  const { t, language } = useTexts();
  // A null, absent or empty date shows nothing, so callers can pass the field as it came.
  if (!date) return null;
  return <AppText variant="caption">{t('market.detail.memberSince', { date: formatDate(date, language) })}</AppText>;
}

/** A company's card leads to its page. */
export function SellerCard({ seller }: { seller: ListingSeller }) {
  const { t } = useTexts();
  const router = useRouter();
  const company = seller.company_ulid;
  // The card is built once and then returned bare or wrapped, so both kinds of seller look alike
  // but for the line that invites to the company page.
  const card = (
    <Card style={layout.stackXs}>
      <AppText variant="cardTitle">{seller.name}</AppText>
      {seller.verified ? <VerifiedMark /> : null}
      <MemberSince date={seller.member_since} />
      {company ? (
        <AppText variant="label" color={colors.accentPurple}>
          {t('companyPage.open')}
        </AppText>
      ) : null}
    </Card>
  );
  // Without a company_ulid there is no page to open, so the card must not be announced as a link
  // or take a press.
  if (!company) return card;
  return (
    <Touchable
      role="link"
      onPress={() => router.push({ pathname: '/market/company/[ulid]', params: { ulid: company } })}
    >
      {card}
    </Touchable>
  );
}
