/*
 * Lets the user write or change a recommendation for one connection in a bottom sheet.
 * RecommendSheet opens for a connection, EditRecommendation waits for the earlier text, and
 * RecommendForm edits and sends it. Saving and cancelling both end in the owner's onClose, which
 * has to set the connection back to null for the sheet to hide.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useRecordToEdit, whyNotNewest } from '@/core/api/useRecordToEdit';
import { useForm } from '@/core/form/useForm';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { FailedCard } from '@/core/screen/FailedCard';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Button, ChoiceChips, layout, TextField } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { Placeholders } from '../../Placeholders';
import { useRecommend } from '../mutations';
import { connectionKeys, useMyRecommendation } from '../queries';
import { type Connection, RECOMMENDATION_RELATIONS, type Recommendation } from '../records';

/**
 * Counted on the trimmed text, so padding with spaces does not reach it.
 */
const SHORTEST = 20;
/**
 * The field's own limit, which counts the spaces that trimming later removes.
 */
const LONGEST = 1000;

/**
 * A null connection hides the sheet and unmounts the form. The key on the ulid gives another
 * person a fresh form, so no text carries over from the one before.
 */
export function RecommendSheet({ connection, onClose }: { connection: Connection | null; onClose: () => void }) {
  const { t } = useTexts();
  return (
    <BottomSheet
      visible={connection !== null}
      onClose={onClose}
      closeLabel={t('common.cancel')}
      testID="recommend-sheet"
    >
      {connection ? <EditRecommendation key={connection.ulid} connection={connection} onSaved={onClose} /> : null}
    </BottomSheet>
  );
}

type EditProps = { connection: Connection; onSaved: () => void };

/** Saving replaces the earlier recommendation, so the form begins only once that is known. */
function EditRecommendation(props: EditProps) {
  const read = useMyRecommendation(props.connection.ulid);
  const earlier = useRecordToEdit(read, connectionKeys.root);
  // Undefined means not known yet. A null record is an answer too: there is no earlier
  // recommendation, and the form opens with "worked_together" and no text.
  if (earlier !== undefined) {
    return (
      <RecommendForm
        {...props}
        initial={{ relation: earlier?.relation ?? 'worked_together', text: earlier?.text ?? '' }}
      />
    );
  }
  // Until the record is known there is either a failure to retry or a placeholder, never an empty
  // form that could overwrite the earlier text.
  const failure = whyNotNewest(read);
  return failure ? <FailedCard error={failure} onRetry={read.refetch} /> : <Placeholders count={1} height={320} />;
}

function RecommendForm({ connection: { ulid, name }, initial, onSaved }: EditProps & { initial: Recommendation }) {
  const { t } = useTexts();
  const close = useWhileMounted(onSaved);
  const { mutateAsync: recommend } = useRecommend();
  const { values, set, field, submit, canSend, isBusy } = useForm({
    initial,
    // Nineteen letters and a space are 20 characters but trim to 19, so they cannot be sent.
    isComplete: ({ text }) => text.trim().length >= SHORTEST,
    send: async ({ relation, text }) => {
      // Trimmed as in isComplete, so what is sent has the length that was checked. If this
      // rejects, the sheet is not closed and no thanks are shown.
      await recommend({ userUlid: ulid, relation, text: text.trim() });
      close();
      showDialog({ title: t('connections.recommendSaved') });
    },
    title: t('connections.recommendTitle', { name }),
    fields: ['text'],
    dialog: 'common.error',
  });
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroll} contentContainerStyle={layout.stack}>
      <AppText variant="h3" role="heading">
        {t('connections.recommendTitle', { name })}
      </AppText>
      <AppText variant="caption">{t('connections.recommendHint')}</AppText>
      <ChoiceChips
        options={RECOMMENDATION_RELATIONS.map((value) => ({ value, label: t(`connections.relation.${value}`) }))}
        value={values.relation}
        onChange={(relation) => set({ relation })}
        testID="recommend-rel"
      />
      <TextField
        {...field('text')}
        label={t('connections.recommendText')}
        placeholder={t('connections.recommendPlaceholder')}
        hint={canSend || isBusy ? undefined : t('connections.recommendMin')}
        maxLength={LONGEST}
        multiline
        returnKeyType="default"
        onSubmitEditing={undefined}
        inputStyle={styles.text}
        testID="recommend-text"
      />
      <Button
        label={t('connections.recommendSave')}
        onPress={submit}
        disabled={!canSend}
        loading={isBusy}
        testID="recommend-save"
      />
    </ScrollView>
  );
}

/**
 * Without flexGrow 0 a ScrollView grows to fill its parent; here it keeps to the height of its
 * content. On Android, textAlignVertical starts the text at the top of the tall field.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  text: { minHeight: 110, textAlignVertical: 'top' },
});
