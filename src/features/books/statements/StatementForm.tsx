/*
 * Lays out the review of one statement and leaves its state to `useStatementForm`. That form
 * object is shared by the photos, the reading, the totals and the lines, so a reading started in
 * one part fills the others. With an `inbox` id the e-mail's card takes the place of the photos
 * and their reading.
 */
import { useTexts } from '@/i18n/i18n';
import { Button, Card, FormError, layout } from '@/kit';
import { FormPage } from '../form/FormPage';
import { useScrollTo } from '../form/useScrollTo';
import { DismissButton } from '../inbox/DismissButton';
import { EmailCard } from '../inbox/EmailCard';
import { useInboxEmail } from '../inbox/inbox';
import { PagesField } from './PagesField';
import { ReadingBlock } from './ReadingBlock';
import { StatementLines } from './StatementLines';
import { TotalsFields } from './TotalsFields';
import { useStatementForm } from './useStatementForm';

/** One pay statement for the vault: from photos, or from the e-mail whose id is `inbox`. */
export function StatementForm({ inbox }: { inbox: string }) {
  const { t } = useTexts();
  // Hooks can't be called conditionally, so this one also runs for a statement from photos.
  const email = useInboxEmail(inbox);
  // The draft is undefined until the e-mail has been read, so the form has to accept it on a later
  // render.
  const form = useStatementForm(inbox, email.data?.draft);
  const { values, errors, isBusy } = form;
  // Only an error about the pages asks for the top, where they stand; one about the lines shows in
  // the footer.
  const page = useScrollTo('top', errors.pages && errors);

  const footer = (
    <>
      <FormError text={errors.lines} />
      <Button label={t('vault.save')} onPress={form.submit} loading={isBusy} />
    </>
  );

  return (
    <FormPage
      title={t(inbox ? 'vault.inbox.reviewTitle' : 'vault.newStatement')}
      isSending={form.isBusy}
      footer={footer}
      scrollRef={page}
    >
      {inbox ? (
        <EmailCard read={email} />
      ) : (
        <Card style={layout.stackWide}>
          <PagesField form={form} />
          <ReadingBlock form={form} />
        </Card>
      )}
      <TotalsFields text={form.text} />
      {values.lines ? <StatementLines lines={values.lines} net={values.net_cents} set={form.set} /> : null}
      {inbox ? <DismissButton id={inbox} /> : null}
    </FormPage>
  );
}
