import { useTexts } from '@/i18n/i18n';
import { Badge } from '@/kit';
import { layout } from '../layout';
import { nameOf } from '../texts';
import { lumperStatusTone } from './entries';

export function LumperBadge({ status }: { status: string }) {
  const { t } = useTexts();
  return (
    <Badge tone={lumperStatusTone(status)} style={layout.badge}>
      {nameOf('lumper.status', status, t)}
    </Badge>
  );
}
