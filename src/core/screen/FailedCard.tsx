import { reasonFor } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { Card } from '@/kit';
import { FailedRead } from './FailedRead';

type FailedCardProps = { title?: string; error: Error; onRetry: () => unknown };

export function FailedCard({ error, ...read }: FailedCardProps) {
  const { t } = useTexts();
  return (
    <Card>
      <FailedRead {...read} message={reasonFor(error, t)} />
    </Card>
  );
}
