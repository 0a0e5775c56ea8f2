import { FailedRead } from '@/core/screen/FailedRead';
import { useTexts } from '@/i18n/i18n';
import { Card } from '@/kit';

/** Stands in for the loads when they can't be read. */
export function LoadsFailure({ onRetry }: { onRetry: () => void }) {
  const { t } = useTexts();
  return (
    <Card>
      <FailedRead title={t('loads.error')} onRetry={onRetry} />
    </Card>
  );
}
