/*
 * Sends an application off once two reads have answered: the onboarding gives the application and
 * its company, the dossier gives the completeness percent. The form appears only when both are
 * there, and otherwise NoRecord stands in for the read that holds it up. A sent form closes the
 * screen.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { NoRecord } from '@/features/careers/application/NoRecord';
import { SubmitForm } from '@/features/careers/application/onboarding/SubmitForm';
import { useDossier, useOnboarding } from '@/features/careers/application/queries';
import { useTexts } from '@/i18n/i18n';
import { Screen } from '@/kit';

export default function SubmitApplicationScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { ulid } = useTextParams('ulid');
  const onboarding = useOnboarding(ulid);
  const dossier = useDossier();
  const application = onboarding.data?.application;
  // NoRecord gets the onboarding read as long as the application is lacking, and the dossier read
  // after that, so what it shows belongs to the read still in the way. A company that is absent
  // reaches the form as null.
  return (
    <Screen>
      <AppHeader title={t('application.submit.title')} onBack={close} />
      {application && dossier.data ? (
        <SubmitForm
          key={ulid}
          ulid={ulid}
          company={onboarding.data?.company ?? null}
          application={application}
          percent={dossier.data.completeness.percent}
          onSent={close}
        />
      ) : (
        <NoRecord read={application ? dossier : onboarding} height={320} />
      )}
    </Screen>
  );
}
