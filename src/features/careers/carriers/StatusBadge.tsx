/*
 * Shows a carrier's status as a badge, with the raw status as fallback for an untranslated one.
 */
import { textOr, useTexts } from '@/i18n/i18n';
import { Badge } from '@/kit';

export function StatusBadge({ status }: { status: string }) {
  const { t } = useTexts();
  return (
    <Badge tone={status === 'active' ? 'success' : 'neutral'} style={{ alignSelf: 'center' }}>
      {textOr(`carriers.status.${status}`, status, t)}
    </Badge>
  );
}
