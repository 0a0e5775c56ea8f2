import { AppHeader } from '@/core/screen/AppHeader';
import { FailedCard } from '@/core/screen/FailedCard';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { ApplyForm } from '@/features/careers/jobs/ApplyForm';
import { useJob } from '@/features/careers/jobs/queries';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function JobApplyScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { ulid } = useTextParams('ulid');
  const { data: job, error, refetch } = useJob(ulid);
  return (
    <Screen>
      <AppHeader title={t('jobs.applyTitle')} onBack={close} />
      <ContentSheet keyboardAware contentStyle={layout.stack}>
        {error && !job ? <FailedCard error={error} onRetry={refetch} /> : null}
        <ApplyForm job={job} onDone={close} />
      </ContentSheet>
    </Screen>
  );
}
