import { AppHeader } from '@/core/screen/AppHeader';
import { UnbuiltPage } from '@/core/screen/UnbuiltPage';
import { useSession } from '@/core/session/useSession';
import { LoadHistory } from '@/features/loads/history/LoadHistory';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function LoadsScreen() {
  const { t } = useTexts();
  const { officeView } = useSession();
  return officeView ? <UnbuiltPage title={t('office.trips')} /> : <DriverLoadsScreen />;
}

function DriverLoadsScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('loads.title')} />
      <ContentSheet scroll={false} contentStyle={{ padding: 0 }}>
        <LoadHistory />
      </ContentSheet>
    </Screen>
  );
}
