import { reasonFor } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { Button, colors, EmptyState, TriangleAlert } from '@/kit';

type FailedReadProps = { title?: string | undefined; error: unknown; onRetry: () => unknown; testID?: string };

/** In place of records that could not be read, and why: it must not look as if there were none. */
export function FailedRead({ title, error, onRetry, testID }: FailedReadProps) {
  const { t } = useTexts();
  return (
    <EmptyState
      icon={<TriangleAlert size={24} color={colors.danger} />}
      title={title ?? t('common.error')}
      message={reasonFor(error, t)}
      action={<Button variant="secondary" label={t('common.retry')} onPress={onRetry} testID={testID} />}
    />
  );
}
