/*
 * Shows one saved calculation, read by the route's ulid: its figures, its variance and the actions
 * on it, all fed from the same record. Until the record is there, Unread takes the read and has a
 * skeleton to show. The header carries the calculation's name as soon as it is known.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { Unread } from '@/core/screen/Unread';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { CalculationActions } from '@/features/calculators/saved/CalculationActions';
import { CalculationFigures } from '@/features/calculators/saved/CalculationFigures';
import { CalculationSkeleton } from '@/features/calculators/saved/CalculationList';
import { useCalculation } from '@/features/calculators/saved/queries';
import { VarianceCard } from '@/features/calculators/saved/VarianceCard';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function CalculationDetailScreen() {
  const { t } = useTexts();
  const { ulid } = useTextParams('ulid');
  const read = useCalculation(ulid);
  const { data: calculation } = read;
  // Data decides first: a record already held stays on screen even when a later read of it fails.
  // CalculationActions is keyed by ulid, so whatever state it keeps starts anew when the route
  // moves to another calculation.
  return (
    <Screen>
      <AppHeader title={calculation?.name ?? t('calculations.title')} onBack={useCloseScreen()} />
      <ContentSheet keyboardAware contentStyle={layout.stack}>
        {calculation ? (
          <>
            <CalculationFigures calculation={calculation} />
            <VarianceCard ulid={ulid} calculation={calculation} />
            <CalculationActions key={ulid} ulid={ulid} calculation={calculation} />
          </>
        ) : (
          <Unread read={read}>
            <CalculationSkeleton bodyHeight={120} />
          </Unread>
        )}
      </ContentSheet>
    </Screen>
  );
}
