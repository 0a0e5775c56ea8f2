/*
 * Names a calculation's kind in a tinted badge; a record without a kind is shown as a forecast.
 */
import { useTexts } from '@/i18n/i18n';
import { Badge } from '@/kit';
import type { Calculation } from './records';

export function KindBadge({ kind }: { kind: Calculation['kind'] }) {
  const { t } = useTexts();
  const isActual = kind === 'actual';
  return (
    <Badge tone={isActual ? 'success' : 'info'} style={{ alignSelf: 'center' }}>
      {t(isActual ? 'calculations.kind.actual' : 'calculations.kind.forecast')}
    </Badge>
  );
}
