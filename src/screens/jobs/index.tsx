/*
 * Shows the job board in three segments: jobs, the user's applications and alerts. The segment
 * picked in the header is held here and decides which list the sheet mounts.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { AlertsList } from '@/features/careers/jobs/board/AlertsList';
import { ApplicationsList } from '@/features/careers/jobs/board/ApplicationsList';
import { JobsList } from '@/features/careers/jobs/board/JobsList';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen, SegmentedControl, spacing } from '@/kit';

export default function JobsScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  // The union ties the control's options to the lists below: a new segment needs its value here,
  // an option in the header and a line in the sheet.
  const [segment, setSegment] = useState<'jobs' | 'applications' | 'alerts'>('jobs');
  // Only the list of the chosen segment is mounted, so switching away unmounts it and drops the
  // state it held itself.
  return (
    <Screen>
      <AppHeader title={t('jobs.title')} onBack={close} style={styles.header}>
        <SegmentedControl
          options={[
            { value: 'jobs', label: t('jobs.segmentJobs') },
            { value: 'applications', label: t('jobs.segmentApplications') },
            { value: 'alerts', label: t('jobs.segmentAlerts') },
          ]}
          value={segment}
          onChange={setSegment}
          style={styles.segments}
        />
      </AppHeader>
      <ContentSheet variant="flat" scroll={false} contentStyle={styles.content}>
        {segment === 'jobs' && <JobsList />}
        {segment === 'applications' && <ApplicationsList />}
        {segment === 'alerts' && <AlertsList />}
      </ContentSheet>
    </Screen>
  );
}

/**
 * The sheet's padding is zero because each list fills it to the edges.
 */
const styles = StyleSheet.create({
  header: { paddingBottom: spacing.screen },
  segments: { marginTop: spacing.sm, marginHorizontal: spacing.screen },
  content: { padding: 0, paddingBottom: 0 },
});
