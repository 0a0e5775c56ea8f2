/*
 * Asks how the driver applies and sends that with the certification in one request. The failure is
 * split by key: errors of the three inputs go beside them, and the rest, which concern the
 * dossier, go to a card that leads there to fill it in. An application already sent can be sent
 * again; only the texts differ.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLateFailure } from '@/core/form/useLateFailure';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, Checkbox, ContentSheet, colors, FormError, FormFields, layout, Select } from '@/kit';
import { errorsFrom, unplacedFailure } from '../errors';
import { useSubmitApplication } from '../queries';
import type { OnboardingApplication } from '../records';

type SubmitFormProps = {
  ulid: string;
  company: string | null;
  application: OnboardingApplication;
  percent: number;
  onSent: () => void;
};

/**
 * Keeps the card short: with eight errors of which two read alike, seven messages remain and six
 * are shown.
 */
const MOST_MISSING = 6;

/**
 * The keys become the values that are sent, and missing labels give an empty list.
 */
const choicesOf = (labels: Record<string, string> | undefined) =>
  Object.entries(labels ?? {}).map(([value, label]) => ({ value, label }));

/** Sends the dossier to a carrier. The answers are on the account: this asks only how the driver applies. */
export function SubmitForm({ ulid, company, application, percent, onSent }: SubmitFormProps) {
  const { t } = useTexts();
  const { mutateAsync, isPending, error } = useSubmitApplication(ulid);
  const sayIfLeft = useLateFailure(t('application.title'));
  // Undefined until the driver picks something, so that the application's own value shows through
  // until then.
  const [chosen, setChosen] = useState<string>();
  // Unlike `applyingAs`, this starts from a fixed value, which is sent if the driver leaves the
  // select alone.
  const [taxStatus, setTaxStatus] = useState('contractor_1099');
  const [certify, setCertify] = useState(false);
  const applyingAs = chosen ?? application.applying_as;
  // Decides the wording of the hint and of the button, and nothing about what is sent.
  const wasSent = application.status === 'submitted' || application.status === 'signed';

  // All keys found here count as placed for `unplacedFailure`, because what isn't beside an input
  // goes to the card of missing answers.
  const errors = errorsFrom(error);
  const { applying_as: applyingAsError, employment_type: taxError, certify: certifyError, ...others } = errors;
  // Several fields can carry the same message. The set leaves one of each, which `MissingCard`
  // relies on, as it uses the message as the React key.
  const missing = [...new Set(Object.values(others))].slice(0, MOST_MISSING);

  // Without a way of applying there is no request. An unticked box doesn't hold it back: `certify`
  // is sent as false, and if the server objects, its error appears under the box.
  const submit = () =>
    applyingAs && mutateAsync({ applying_as: applyingAs, employment_type: taxStatus, certify }).then(onSent, sayIfLeft);

  return (
    <ContentSheet contentStyle={layout.stack}>
      <Card style={layout.stackSm}>
        {company ? <AppText variant="cardTitle">{company}</AppText> : null}
        <AppText variant="caption">{t(wasSent ? 'application.submit.already' : 'application.submit.hint')}</AppText>
        <AppText variant="label">{t('application.complete', { percent })}</AppText>
      </Card>
      <FormFields frame={Card} isSending={isPending} style={layout.stack}>
        <Select
          label={t('application.submit.applyingAs')}
          options={choicesOf(application.applying_as_options)}
          value={applyingAs}
          onChange={setChosen}
          error={applyingAsError}
          testID="submit-applying-as"
        />
        <Select
          label={t('application.submit.taxStatus')}
          options={choicesOf(application.employment_type_options)}
          value={taxStatus}
          onChange={setTaxStatus}
          error={taxError}
          testID="submit-tax-status"
        />
        <Checkbox checked={certify} onChange={setCertify} testID="submit-certify">
          <AppText>{t('application.submit.certify')}</AppText>
        </Checkbox>
        <FormError text={certifyError} />
      </FormFields>
      {missing.length > 0 && <MissingCard missing={missing} />}
      <FormError text={unplacedFailure(error, Object.keys(errors), t)} />
      <Button
        label={t(wasSent ? 'application.submit.resubmit' : 'application.submit.submit')}
        disabled={!applyingAs}
        loading={isPending}
        onPress={submit}
        testID="submit-application"
      />
    </ContentSheet>
  );
}

/**
 * Appears after a failed submit, below the inputs, so it is marked as an alert for screen readers
 * to announce. The button opens the dossier, where these answers are given.
 */
function MissingCard({ missing }: { missing: string[] }) {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <Card
      elevation="none"
      role="alert"
      aria-live="polite"
      style={[layout.stackSm, styles.missing]}
      testID="submit-missing"
    >
      <AppText variant="cardTitle">{t('application.submit.missing')}</AppText>
      {missing.map((message) => (
        <AppText key={message}>{`• ${message}`}</AppText>
      ))}
      <Button
        variant="secondary"
        label={t('application.submit.fill')}
        onPress={() => router.push('/application')}
        testID="submit-fill"
      />
    </Card>
  );
}

/**
 * The warning colour sets this card apart from the form's own cards.
 */
const styles = StyleSheet.create({
  missing: { backgroundColor: colors.warningBg },
});
