/*
 * Shows office trips or the driver's load history, depending on the session. Unlike the activity
 * and home tabs, it reads the session through `useSession`, not the optional form.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useSession } from '@/core/session/useSession';
import { LoadHistory } from '@/features/loads/history/LoadHistory';
import { OfficeTrips } from '@/features/office/dashboard/OfficeTrips';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function LoadsScreen() {
  return useSession().officeView ? <OfficeTrips /> : <DriverLoadsScreen />;
}

/**
 * A component of its own, so its hook runs only for drivers.
 */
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
