/*
 * Shows the form for applying to one job, which it reads by `ulid`. Finishing the form closes the
 * screen, as the back button does.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { Unread } from '@/core/screen/Unread';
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
  const read = useJob(ulid);
  // The form is mounted whatever the state of the read, so its `job` may be undefined. `Unread`
  // gets null as its children because the form stands beside it, not inside it.
  return (
    <Screen>
      <AppHeader title={t('jobs.applyTitle')} onBack={close} />
      <ContentSheet keyboardAware contentStyle={layout.stack}>
        <Unread read={read}>{null}</Unread>
        <ApplyForm job={read.data} onDone={close} />
      </ContentSheet>
    </Screen>
  );
}
