/*
 * Draws the top of a company's page from the record it is given. A first card holds the banner,
 * logo, name, type, place and member date; a second holds the company's text and its website, and
 * is left out when both are missing. Nothing is loaded or kept here, and the one action is opening
 * the website.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Building2, Card, colors, Globe, layout, radius, spacing, Touchable } from '@/kit';
import { LIGHT_BLUE } from '../cards/badges';
import { FittedPhoto, MarketPicture } from '../cards/photos';
import { Location, SellerLine } from '../cards/pieces';
import { listingLocation } from '../labels';
import { MemberSince } from '../listing/SellerCard';
import { openSite, websiteUrl } from '../openSite';
import type { CompanyPage } from '../records';

/** Who the company is. Its banner and its own words show only while its page is switched on. */
export function CompanyHead({ company }: { company: CompanyPage }) {
  const { t } = useTexts();
  // When `page_active` is false, null or missing, the three fields are read from an empty object
  // and become undefined, so the banner and the whole second card drop out through their ordinary
  // checks. Any further field that must obey the switch has to be taken here and not from
  // `company`.
  const { banner_url, about, website }: CompanyPage = company.page_active ? company : {};
  // The logo is read from the record itself, so like the name and the place it stays when the page
  // is switched off.
  const { logo_url } = company;
  return (
    <>
      <Card padded={false} style={styles.card}>
        {banner_url ? <FittedPhoto uri={banner_url} style={styles.banner} /> : null}
        <View style={styles.head}>
          <View style={[styles.logo, !logo_url && styles.noLogo]}>
            {logo_url ? (
              <MarketPicture uri={logo_url} fit="contain" />
            ) : (
              <Building2 size={30} color={colors.accentPurple} />
            )}
          </View>
          <View style={styles.names}>
            <AppText variant="h2" numberOfLines={2}>
              {company.name}
            </AppText>
            <SellerLine name={company.type_label} verified={company.verified} />
            <Location text={listingLocation(company)} />
            <MemberSince date={company.member_since} />
          </View>
        </View>
      </Card>
      {about || website ? (
        <Card style={layout.stackSm}>
          <AppText variant="h3" role="heading" aria-level={2}>
            {t('companyPage.about')}
          </AppText>
          {about ? <AppText style={styles.prose}>{about}</AppText> : null}
          {website ? (
            <Touchable role="link" onPress={() => void openSite(websiteUrl(website))} style={styles.website}>
              <Globe size={16} color={colors.accentPurple} />
              <AppText variant="label" color={colors.accentPurple} numberOfLines={1} style={styles.names}>
                {website}
              </AppText>
            </Touchable>
          ) : null}
        </Card>
      ) : null}
    </>
  );
}

/**
 * The banner gets its height from its width: 320 wide makes 140 high. The website row is at least
 * 44 high to be easy to hit, and its negative margin takes back some of that height so that it
 * doesn't stand too far from the text above.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  banner: { aspectRatio: 16 / 7 },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.screen },
  logo: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.hairline,
    borderRadius: radius.card,
  },
  noLogo: { backgroundColor: LIGHT_BLUE },
  names: { flex: 1, gap: spacing.xs },
  prose: { lineHeight: 20 },
  website: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, marginVertical: -spacing.sm },
});
