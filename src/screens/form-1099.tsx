/*
 * Shows the tax summary of one year and lets the user change the year. The chosen year is state
 * here and feeds the read, whose result or failure decides what the sheet shows.
 */
import { useState } from 'react';
import { AppHeader } from '@/core/screen/AppHeader';
import { Unread } from '@/core/screen/Unread';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTaxSummary } from '@/features/money/settlements/queries';
import { TaxYear } from '@/features/money/settlements/tax/TaxYear';
import { YearChips } from '@/features/money/settlements/tax/YearChips';
import { useSettlementLinks } from '@/features/money/settlements/useSettlementLinks';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function Form1099Screen() {
  const { t } = useTexts();
  const { onOpen } = useSettlementLinks();
  // Undefined until a year is picked, so the first read names no year.
  const [year, setYear] = useState<number>();
  const read = useTaxSummary(year);
  // When a read fails with `failedChoice` set, the year chips stay above the error, so another
  // year can still be picked.
  return (
    <Screen>
      <AppHeader title={t('tax1099.title')} onBack={useCloseScreen()} />
      <ContentSheet contentStyle={layout.stack}>
        {read.data ? (
          <TaxYear summary={read.data} onYearChange={setYear} onOpen={onOpen} />
        ) : (
          <>
            {read.failedChoice ? <YearChips {...read.failedChoice} onChange={setYear} /> : null}
            <Unread read={read} title="tax1099.error" />
          </>
        )}
      </ContentSheet>
    </Screen>
  );
}
