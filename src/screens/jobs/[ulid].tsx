import { ActivityIndicator } from 'react-native';
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedRead } from '@/core/screen/FailedRead';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { JobPage } from '@/features/careers/jobs/detail/JobPage';
import { useJob } from '@/features/careers/jobs/queries';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, colors, Screen, spacing } from '@/kit';

export default function JobDetailScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { ulid } = useTextParams('ulid');
  const { data: job, error, refetch } = useJob(ulid);
  if (job) return <JobPage key={ulid} ulid={ulid} job={job} onBack={close} />;
  return (
    <Screen>
      <AppHeader title={t('jobs.title')} onBack={close} />
      <ContentSheet>
        <Card>
          {error ? (
            <FailedRead title={t('jobs.error')} error={error} onRetry={refetch} />
          ) : (
            <ActivityIndicator color={colors.accentPurple} style={{ marginVertical: spacing.xxl }} />
          )}
        </Card>
      </ContentSheet>
    </Screen>
  );
}
