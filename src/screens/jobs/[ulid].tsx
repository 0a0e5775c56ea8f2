/*
 * Shows one job, or the state of its read while there is no job to show. The job page replaces the
 * whole screen, header included, so it gets the close function too.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { Unread } from '@/core/screen/Unread';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { JobPage } from '@/features/careers/jobs/detail/JobPage';
import { useJob } from '@/features/careers/jobs/queries';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function JobDetailScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { ulid } = useTextParams('ulid');
  const read = useJob(ulid);
  // The key gives each job a page with fresh state. The return must stay below the hooks, which
  // have to run in the same order on every render.
  if (read.data) return <JobPage key={ulid} ulid={ulid} job={read.data} onBack={close} />;
  return (
    <Screen>
      <AppHeader title={t('jobs.title')} onBack={close} />
      <ContentSheet>
        <Unread read={read} title="jobs.error" />
      </ContentSheet>
    </Screen>
  );
}
