/*
 * Offers a row that opens a sheet where a driver picks a kind and writes a tip. The kind and the
 * open state live here, while `useForm` holds the text and runs the sending. Success empties the
 * text and closes the sheet; a failure leaves both as they are, ready for another try.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Button, ChoiceChips, colors, layout, Plus, TextField, Touchable } from '@/kit';
import { type FacilityNote, NOTE_KINDS, useAddNote } from './notes';

/**
 * Counted after trimming, so two letters with spaces around them are still too short.
 */
const SHORTEST = 3;
/**
 * Limits the field itself, so spaces at the ends count here, though they are trimmed before
 * sending.
 */
const LONGEST = 500;

/** The row that opens the sheet for a new tip. Closing the sheet keeps what was typed. */
export function AddNote({ facilityUlid, testID }: { facilityUlid: string; testID: string }) {
  const { t } = useTexts();
  const { mutateAsync: addNote } = useAddNote(facilityUlid);
  const [isOpen, setIsOpen] = useState(false);
  // Kept apart from the form, so the chosen kind stays for the next tip when the text is cleared.
  const [kind, setKind] = useState<FacilityNote['kind']>('entrance');
  const form = useForm({
    initial: { body: '' },
    isComplete: ({ body }) => body.trim().length >= SHORTEST,
    // `form` is named inside its own definition. That works because `send` runs on a later press,
    // when `form` has been assigned.
    send: async ({ body }): Promise<void> => {
      await addNote({ kind, body: body.trim() });
      // Reached only once `addNote` has resolved. A rejection skips this line and the next, so the
      // typed text isn't lost.
      form.set({ body: '' });
      setIsOpen(false);
    },
    title: t('notes.add'),
    dialog: 'common.error',
  });

  return (
    <>
      <Touchable onPress={() => setIsOpen(true)} testID={testID} style={[layout.rowXs, styles.add]}>
        <Plus size={16} color={colors.accentPurple} strokeWidth={2.4} />
        <AppText variant="label" color={colors.accentPurple}>
          {t('notes.add')}
        </AppText>
      </Touchable>
      <BottomSheet
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        closeLabel={t('common.cancel')}
        testID="note-sheet"
      >
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={layout.stack}>
          <AppText variant="h2" role="heading">
            {t('notes.add')}
          </AppText>
          <ChoiceChips
            options={NOTE_KINDS.map((value) => ({ value, label: t(`notes.kind.${value}`) }))}
            value={kind}
            onChange={setKind}
            testID="note-kind"
          />
          <TextField
            {...form.field('body')}
            label={t('notes.body')}
            placeholder={t(`notes.placeholder.${kind}`)}
            multiline
            maxLength={LONGEST}
            // The return key begins a new line.
            returnKeyType="default"
            onSubmitEditing={undefined}
            testID="note-body"
          />
          <AppText variant="caption">{t('notes.anonymousHint')}</AppText>
          <Button
            label={t('notes.save')}
            onPress={form.submit}
            disabled={!form.canSend}
            loading={form.isBusy}
            testID="note-save"
          />
        </ScrollView>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({ add: { minHeight: 44 } });
