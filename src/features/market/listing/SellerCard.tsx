import { Pressable, StyleSheet } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, formatDate, spacing } from '@/kit';
import { VerifiedMark } from '../cards/badges';
import type { ListingSeller } from '../records';

export function MemberSince({ date }: { date: string | null | undefined }) {
  const { t, language } = useTexts();
  if (!date) return null;
  return <AppText variant="caption">{t('market.detail.memberSince', { date: formatDate(date, language) })}</AppText>;
}

/** A company's card leads to its page. */
export function SellerCard({ seller }: { seller: ListingSeller }) {
  const { t } = useTexts();
  const router = useRouter();
  const company = seller.company_ulid;
  const card = (
    <Card style={styles.card}>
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
  if (!company) return card;
  return (
    <Pressable
      role="link"
      onPress={() => router.push(`/market/company/${encodeURIComponent(company)}`)}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {card}
    </Pressable>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.xs }, pressed: { opacity: 0.85 } });
