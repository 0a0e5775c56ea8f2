/*
 * Shows one company's page, with its head above its offers, for the `ulid` in the route. The
 * query's result decides what fills the sheet: the company as soon as there is one, and otherwise
 * placeholders or a failure card with a retry. The header stays in place throughout, so the reader
 * can go back in any of these states.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedRead } from '@/core/screen/FailedRead';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { CompanyHead } from '@/features/market/company/CompanyHead';
import { CompanyOffers } from '@/features/market/company/CompanyOffers';
import { useCompanyPage } from '@/features/market/queries';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, radius, Screen, Skeleton, spacing } from '@/kit';

export default function CompanyPageScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { ulid } = useTextParams('ulid');
  const { data: company, error, isLoading, refetch } = useCompanyPage(ulid);

  // Used only while there is no company, so an error that arrives beside data already held does
  // not hide the page. Without loading and without data, the failure card is shown.
  const withoutCompany = isLoading ? (
    <>
      <Skeleton height={140} radius={radius.card} />
      <Skeleton height={20} width="60%" />
    </>
  ) : (
    <Card>
      <FailedRead title={t('companyPage.error')} error={error} onRetry={() => refetch()} />
    </Card>
  );

  return (
    <Screen>
      <AppHeader title={company?.name || t('companyPage.title')} onBack={close} />
      <ContentSheet contentStyle={{ gap: spacing.md, paddingBottom: 2 * spacing.xxl }}>
        {company ? (
          <>
            <CompanyHead company={company} />
            <CompanyOffers company={company} />
          </>
        ) : (
          withoutCompany
        )}
      </ContentSheet>
    </Screen>
  );
}
