/*
 * Lists the tax packages read from the server, with a share link on a row that is ready and a
 * status badge on the others. The caller passes in the package it is following, whose fresher
 * state replaces the listed one.
 */
import { View } from 'react-native';
import { Unread } from '@/core/screen/Unread';
import { useTexts } from '@/i18n/i18n';
import { AppText, Badge, Card, colors, layout, TextLink } from '@/kit';
import { openWebPage } from '../openWebPage';
import { useTaxPackages } from '../own/queries';
import type { TaxPackage } from '../own/records';
import { nameOf } from '../texts';

/** The packages so far. The row of the one that is being followed shows what is known of it now. */
export function PackageHistory({ ordered }: { ordered: TaxPackage | undefined }) {
  const { t } = useTexts();
  const read = useTaxPackages();
  // True only while there is no data at all, so a failed refetch leaves the rows on screen.
  if (read.isLoadingError) return <Unread read={read} />;
  // This replaces and doesn't add: an ordered package that the list lacks gets no row. With
  // nothing ordered, the rows stay as listed.
  const packages = (read.data?.data ?? []).map((listed) => (listed.ulid === ordered?.ulid ? ordered : listed));
  if (packages.length === 0) return null;
  return (
    <>
      <AppText variant="micro">{t('tax.history')}</AppText>
      {packages.map(({ ulid, year, status, download_url }) => (
        <Card key={ulid} elevation="list" style={layout.row} testID="tax-package">
          <AppText variant="cardTitle" style={layout.fill}>
            {year}
          </AppText>
          <View>
            {status === 'ready' ? (
              <TextLink
                role="link"
                variant="bodyStrong"
                color={colors.accentPurple}
                onPress={() => openWebPage(download_url)}
              >
                {t('tax.share')}
              </TextLink>
            ) : (
              <Badge tone={status === 'failed' ? 'danger' : 'info'}>{nameOf('tax.status', status, t)}</Badge>
            )}
          </View>
        </Card>
      ))}
    </>
  );
}
