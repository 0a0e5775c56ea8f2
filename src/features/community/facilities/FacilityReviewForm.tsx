/*
 * Lets a driver write, change or delete the review of one facility. `saved` is turned into form
 * entries, edits change those entries, and saving turns them into a request body that goes out
 * through `useForm`'s `attempt`. `useEntries` keeps the entries and decides whether a newer copy
 * from the server may replace them.
 */
import { useIsMutating } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { showFailure } from '@/core/form/failures';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useForm } from '@/core/form/useForm';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, ChoiceChips, FormFields, layout, Stars, SwitchRow, TextField } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { parkingLabel } from './labels';
import { facilitiesKeys, useDeleteReview, useSubmitReview } from './queries';
import { type FacilityReview, PARKING_ANSWERS } from './records';
import { bodyOf, entriesOf, type ReviewEntries, WAIT_MINUTES } from './reviewEntries';

/** Takes the server's copy whenever its values change, but not over what was typed since the last save. */
function useEntries(saved: FacilityReview | null) {
  const [entries, setEntries] = useState(() => entriesOf(saved));
  // Compared as text, since a refetch can bring a new object with the same values. `entriesOf`
  // drops `ulid` and `created_at`, so a change in those alone counts as no change.
  const savedValues = JSON.stringify(entriesOf(saved));
  const [seen, setSeen] = useState(savedValues);
  /** What the form held when it last agreed with the server. */
  const [agreed, setAgreed] = useState(savedValues);
  // Setting state while rendering makes React render again at once, before the old values reach
  // the screen. `seen` must be set here, or the condition would stay true and the renders would
  // not end.
  if (savedValues !== seen) {
    setSeen(savedValues);
    // Entries that differ from `agreed` hold unsaved typing and are left alone. If 'Slow ' was
    // saved and the server returns 'Slow', the entries still equal `agreed`, so the form takes the
    // trimmed text. When `saved` turns null the entries stay.
    if (saved && JSON.stringify(entries) === agreed) {
      setEntries(entriesOf(saved));
      setAgreed(savedValues);
    }
  }
  useUnsavedWork(JSON.stringify(entries) !== savedValues);
  const change = (part: Partial<ReviewEntries>) => setEntries((all) => ({ ...all, ...part }));
  // `entries` is what this render held, so for a save it is what was sent. Anything typed while
  // the request ran then differs from `agreed` and survives the refetch.
  return { entries, change, onSaved: () => setAgreed(JSON.stringify(entries)) };
}

export function FacilityReviewForm({ ulid, saved }: { ulid: string; saved: FacilityReview | null }) {
  const { t } = useTexts();
  const { entries, change, onSaved } = useEntries(saved);
  const { mutateAsync: submitReview } = useSubmitReview(ulid);
  // Counts the running mutations under this facility's detail key, so the busy state isn't tied to
  // one hook's own mutation.
  const isSaving = useIsMutating({ mutationKey: facilitiesKeys.detail(ulid) }) > 0;
  const { mutateAsync: deleteReview } = useDeleteReview(ulid);
  // 0 gives the text for no wait, 15 the one for minutes.
  const waitLabel = (count: number) => (count === 0 ? t('facilities.noWait') : t('facilities.minutes', { count }));

  // `onSaved` runs after success alone. After a refusal `agreed` keeps its old value, so edited
  // entries stay protected from a newer server copy.
  const send = () => submitReview(bodyOf(entries)).then(onSaved);
  // `useForm` only sends here, and shows a refusal: `useEntries` holds what was entered.
  const { attempt, errors } = useForm({
    initial: { text: '' },
    send,
    title: t('facilities.addReview'),
    dialog: 'facilities.reviewFailedTitle',
  });

  function save() {
    // `entriesOf` gives 0 when there is no review, so a rating below 1 means that no star was
    // chosen, and nothing is sent.
    if (entries.rating < 1) {
      return showDialog({ title: t('facilities.needRatingTitle'), message: t('facilities.needRatingBody') });
    }
    return attempt(send);
  }

  return (
    <FormFields frame={Card} isSending={isSaving} style={layout.stack}>
      <AppText variant="cardTitle">{t(saved ? 'facilities.editReview' : 'facilities.addReview')}</AppText>
      <Stars value={entries.rating} onChange={(rating) => change({ rating })} size={32} testID="review-stars" />
      <AppText variant="caption">{t('facilities.parkingLabel')}</AppText>
      <ChoiceChips
        label={t('facilities.parkingLabel')}
        options={PARKING_ANSWERS.map((value) => ({ value, label: parkingLabel(value, t) }))}
        value={entries.parking}
        onChange={(parking) => change({ parking })}
        testID="review-parking"
      />
      <SwitchRow
        label={t('facilities.overnight')}
        value={entries.overnight}
        onChange={(overnight) => change({ overnight })}
        testID="review-overnight"
      />
      <SwitchRow
        label={t('facilities.restroom')}
        value={entries.restroom}
        onChange={(restroom) => change({ restroom })}
      />
      <AppText variant="caption">{t('facilities.waitLabel')}</AppText>
      <ChoiceChips
        label={t('facilities.waitLabel')}
        options={WAIT_MINUTES.map((minutes) => ({ value: String(minutes), label: waitLabel(minutes) }))}
        value={entries.wait === null ? null : String(entries.wait)}
        onChange={(minutes) => change({ wait: Number(minutes) })}
        testID="review-wait"
      />
      <TextField
        label={t('facilities.commentOptional')}
        multiline
        value={entries.text}
        onChangeText={(text) => change({ text })}
        error={errors.text}
        inputStyle={styles.comment}
        testID="review-text"
      />
      <Button label={t('facilities.saveReview')} onPress={save} loading={isSaving} testID="review-submit" />
      {saved ? (
        <Button
          variant="secondary"
          label={t('facilities.deleteReview')}
          onPress={() => deleteReview().catch(showFailure)}
          testID="review-delete"
        />
      ) : null}
    </FormFields>
  );
}

const styles = StyleSheet.create({ comment: { minHeight: 60 } });
