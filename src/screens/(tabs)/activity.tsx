import { UnbuiltPage } from '@/core/screen/UnbuiltPage';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';

export default function ActivityScreen() {
  const { t } = useTexts();
  const { officeView } = useSession();
  return <UnbuiltPage title={t(officeView ? 'office.approvals' : 'tabs.activity')} />;
}
