import { useTexts } from '@/i18n/i18n';
import { Button, colors, EmptyState, TriangleAlert } from '@/kit';

type FailedReadProps = { title?: string; message?: string | undefined; onRetry: () => unknown };

/** In place of records that could not be read, so that it doesn't look as if there were none. */
export function FailedRead({ title, message, onRetry }: FailedReadProps) {
  const { t } = useTexts();
  return (
    <EmptyState
      icon={<TriangleAlert size={24} color={colors.danger} />}
      title={title ?? t('common.error')}
      message={message}
      action={<Button variant="secondary" label={t('common.retry')} onPress={onRetry} />}
    />
  );
}
