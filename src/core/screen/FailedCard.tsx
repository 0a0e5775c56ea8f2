import { reasonFor } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { Card } from '@/kit';
import { FailedRead } from './FailedRead';

type FailedCardProps = { error: Error; onRetry: () => unknown };

export function FailedCard({ error, onRetry }: FailedCardProps) {
  const { t } = useTexts();
  return (
    <Card>
      <FailedRead message={reasonFor(error, t)} onRetry={onRetry} />
    </Card>
  );
}
