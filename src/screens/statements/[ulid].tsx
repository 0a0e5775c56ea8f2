/*
 * Shows one settlement statement for the `ulid` in the route, or the state of its read while there
 * is no data. The same data decides the title and the body, so the two change together.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { Unread } from '@/core/screen/Unread';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { useSettlement } from '@/features/money/settlements/queries';
import { StatementDetail } from '@/features/money/settlements/statement/StatementDetail';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function StatementDetailScreen() {
  const { t } = useTexts();
  const { ulid } = useTextParams('ulid');
  const read = useSettlement(ulid);
  const { data } = read;
  // Week 12 of 2030 passes n 12 and year 2030 to the text. The year comes from the record's own
  // week_year, and until the data is there the general title is used.
  const title = data
    ? t('statements.weekOfYear', { n: data.week_number, year: data.week_year })
    : t('statements.title');
  return (
    <Screen>
      <AppHeader title={title} onBack={useCloseScreen()} />
      <ContentSheet>
        {data ? <StatementDetail ulid={ulid} statement={data} /> : <Unread read={read} title="statements.error" />}
      </ContentSheet>
    </Screen>
  );
}
