/*
 * Lets the office write an announcement and send it. The button opens a confirmation, which
 * submits the form, which calls the send function; that one trims the texts, posts them, empties
 * the form and reports how many were reached.
 */
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { Button, ChoiceChips, FormFields, layout, SwitchRow, TextField } from '@/kit';
import { askDialog, showDialog } from '@/platform/ui/dialogs';
import { useSendAnnouncement } from '../mutations';
import { ANNOUNCEMENT_CATEGORIES, type AnnouncementDraft } from '../records';

/**
 * Leaves out the category, so resetting with this after a send keeps the one that was chosen.
 */
const UNWRITTEN = { title: '', body: '', urgent: false };

export function AnnounceForm() {
  const { t } = useTexts();
  const { mutateAsync: announce } = useSendAnnouncement();
  const form = useForm<AnnouncementDraft>({
    initial: { category: 'weather', ...UNWRITTEN },
    // Spaces alone do not count as text, in line with the trimming done on sending.
    isComplete: ({ title, body }) => title.trim() !== '' && body.trim() !== '',
    send: (draft) => send(draft),
    title: t('announce.title'),
    fields: ['title', 'body'],
    dialog: 'common.error',
  });

  // The form is emptied only after the request succeeds; when it fails, the draft is still there
  // to send again.
  async function send(draft: AnnouncementDraft): Promise<void> {
    const sent = await announce({ ...draft, title: draft.title.trim(), body: draft.body.trim() });
    form.set(UNWRITTEN);
    const count = sent?.recipients;
    // An answer without a count gives a dialog with just a title, whereas a count of 0 is still
    // reported.
    const message = count === undefined ? {} : { message: t('announce.sentBody', { count }) };
    showDialog({ title: t('announce.sentTitle'), ...message });
  }

  // The button calls this instead of submitting directly; a null answer from the dialog leaves the
  // draft as it was.
  async function confirm() {
    const answer = await askDialog({
      title: t('announce.confirmTitle'),
      message: t('announce.confirmBody'),
      buttons: [{ text: t('common.cancel'), style: 'cancel' }, { text: t('announce.send') }],
    });
    if (answer !== null) form.submit();
  }

  // The return key starts a new line here: only the button sends.
  const { onSubmitEditing: _, returnKeyType: __, ...body } = form.field('body');
  return (
    <FormFields isSending={form.isBusy} style={layout.stack}>
      <ChoiceChips
        options={ANNOUNCEMENT_CATEGORIES.map((value) => ({ value, label: t(`announce.category.${value}`) }))}
        value={form.values.category}
        onChange={(category) => form.set({ category })}
        testID="announce-cat"
      />
      <TextField
        label={t('announce.titleField')}
        {...form.field('title', 'body')}
        maxLength={160}
        testID="announce-title"
      />
      <TextField
        label={t('announce.body')}
        {...body}
        maxLength={2000}
        multiline
        inputStyle={{ minHeight: 110 }}
        testID="announce-body"
      />
      <SwitchRow
        label={t('announce.urgent')}
        value={form.values.urgent}
        onChange={(urgent) => form.set({ urgent })}
        testID="announce-urgent"
      />
      <Button
        label={t('announce.send')}
        onPress={confirm}
        loading={form.isBusy}
        disabled={!form.canSend}
        fullWidth
        testID="announce-send"
      />
    </FormFields>
  );
}
