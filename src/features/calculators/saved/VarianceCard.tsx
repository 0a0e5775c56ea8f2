/*
 * Reads and lists the differences between an actual and its forecast, one row for each metric. The
 * same condition, `hasSource`, decides both whether the request is made and whether the card is
 * drawn.
 */
import { FailedRead } from '@/core/screen/FailedRead';
import { textOr, useTexts } from '@/i18n/i18n';
import { AppText, Card } from '@/kit';
import { AutoRow } from '../shared/AutoRow';
import { formatVariance, varianceColor } from './figures';
import { useVariance } from './queries';
import type { Calculation } from './records';

/** How an actual differs from the forecast that it was made from. Draws nothing for other calculations. */
export function VarianceCard({ ulid, calculation }: { ulid: string; calculation: Calculation }) {
  const { t, language } = useTexts();
  // The loose comparison covers both a null and an absent `source_ulid`.
  const hasSource = calculation.kind === 'actual' && calculation.source_ulid != null;
  // The hook has to run before the early return, since hooks must be called in the same order on
  // each render. The flag keeps it from asking the server.
  const { data: rows, error, refetch } = useVariance(ulid, hasSource);
  if (!hasSource) return null;
  // The failure is shown only while there are no rows, so rows already read stay on screen if a
  // later read fails.
  return (
    <Card testID="calculation-variance">
      <AppText variant="cardTitle" role="heading">
        {t('calculations.variance')}
      </AppText>
      {rows?.map((row, index) => (
        <AutoRow
          key={row.metric ?? index}
          label={textOr(`calculations.metric.${row.metric}`, row.metric ?? '', t)}
          value={formatVariance(row, language)}
          color={varianceColor(row)}
          divider={index > 0}
        />
      ))}
      {error && !rows ? <FailedRead error={error} onRetry={refetch} /> : null}
    </Card>
  );
}
