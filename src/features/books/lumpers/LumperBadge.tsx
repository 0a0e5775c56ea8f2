/*
 * Names a lumper's status in a badge, its tone taken from `lumperStatusTone`, which is undefined
 * for an unlisted status.
 */
import { useTexts } from '@/i18n/i18n';
import { Badge } from '@/kit';
import { nameOf } from '../texts';
import { lumperStatusTone } from './entries';

export function LumperBadge({ status }: { status: string }) {
  const { t } = useTexts();
  return (
    <Badge tone={lumperStatusTone(status)} style={{ alignSelf: 'flex-end' }}>
      {nameOf('lumper.status', status, t)}
    </Badge>
  );
}
