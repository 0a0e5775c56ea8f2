/*
 * Edits, saves and deletes the driver's review of one carrier. The draft starts from the existing
 * review, or empty when there is none, and the stars and the text field write into that one draft.
 * Saving and deleting both call `onDone` only after the request has succeeded, so a failure leaves
 * the sheet open with what was typed.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useForm } from '@/core/form/useForm';
import { useWhileMounted } from '@/core/form/useWhileMounted';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, FormFields, layout, Stars, spacing, TextField } from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { useDeleteCarrierReview, useSaveCarrierReview } from './queries';
import { type CarrierReview, type CarrierReviewBody, REVIEW_ASPECTS } from './records';

export const AMBER = '#f59e0b';
/**
 * The minimum counts the trimmed text, but the maximum is the field's `maxLength` and includes
 * spaces at the ends.
 */
const SHORTEST = 30;
const LONGEST = 2000;

/** A rating of 0 is none yet. */
const draftOf = (review: CarrierReview | null): CarrierReviewBody => ({
  rating: review?.rating ?? 0,
  pay: review?.pay ?? null,
  home_time: review?.home_time ?? null,
  equipment: review?.equipment ?? null,
  dispatch: review?.dispatch ?? null,
  text: review?.text ?? '',
});

/**
 * 29 letters between two spaces are 31 characters, but trim to 29 and are still too short.
 */
const isShort = (text: string) => text.trim().length < SHORTEST;

/**
 * A `review` of null means a first review: the draft is empty and there is no delete button.
 */
type ReviewFormProps = { carrier: string; name: string; review: CarrierReview | null; onDone: () => void };

export function ReviewForm({ carrier, name, review, onDone }: ReviewFormProps) {
  const { t } = useTexts();
  const close = useWhileMounted(onDone);
  const save = useSaveCarrierReview(carrier);
  const remove = useDeleteCarrierReview(carrier);
  const { values, set, field, submit, attempt, canSend, isBusy } = useForm({
    initial: draftOf(review),
    // Only the overall rating and the text are required. The single aspects may stay null and are
    // sent that way.
    isComplete: ({ rating, text }) => rating > 0 && !isShort(text),
    send: async (draft) => {
      // The text is trimmed here as well, so what is stored is what the minimum was checked
      // against. A rejected request throws, which skips the closing and the thanks.
      await save.mutateAsync({ ...draft, text: draft.text.trim() });
      close();
      showDialog({ title: t('carrierReview.saved') });
    },
    title: t('carrierReview.formTitle', { name }),
    fields: ['text'],
    dialog: 'common.error',
  });
  // In the text field, the props after the spread win over those from `field`. They make the
  // return key start a new line instead of submitting. Delete goes through `attempt` because it
  // sends no draft and needn't meet the rules for saving.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroll}>
      <FormFields isSending={isBusy} style={layout.stack}>
        <AppText variant="h3" role="heading">
          {t('carrierReview.formTitle', { name })}
        </AppText>
        <View role="group" aria-label={t('carrierReview.overall')} style={styles.overall}>
          <AppText variant="label">{t('carrierReview.overall')}</AppText>
          <Stars
            value={values.rating}
            onChange={(rating) => set({ rating })}
            size={34}
            color={AMBER}
            testID="review-rating"
          />
        </View>
        {REVIEW_ASPECTS.map((aspect) => (
          <View key={aspect} role="group" aria-label={t(`carrierReview.aspect.${aspect}`)} style={styles.aspect}>
            <AppText style={layout.fill}>{t(`carrierReview.aspect.${aspect}`)}</AppText>
            <Stars
              value={values[aspect]}
              onChange={(stars) => set({ [aspect]: stars })}
              size={22}
              color={AMBER}
              testID={`review-${aspect}`}
            />
          </View>
        ))}
        <TextField
          {...field('text')}
          label={t('carrierReview.text')}
          placeholder={t('carrierReview.placeholder')}
          hint={isShort(values.text) ? t('carrierReview.min') : undefined}
          maxLength={LONGEST}
          multiline
          returnKeyType="default"
          onSubmitEditing={undefined}
          inputStyle={styles.text}
          testID="review-text"
        />
        <Button
          label={t('carrierReview.save')}
          onPress={submit}
          disabled={!canSend}
          loading={save.isPending}
          testID="review-save"
        />
        {review ? (
          <Button
            variant="secondary"
            label={t('carrierReview.delete')}
            onPress={() => attempt(() => remove.mutateAsync().then(close))}
            disabled={isBusy}
            loading={remove.isPending}
            testID="review-delete"
          />
        ) : null}
      </FormFields>
    </ScrollView>
  );
}

/**
 * A ScrollView grows to fill its parent by default; `flexGrow: 0` lets a short form keep the
 * height of its content. `textAlignVertical` starts the text at the top on Android.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  overall: { alignItems: 'center', gap: spacing.sm },
  aspect: { flexDirection: 'row', alignItems: 'center' },
  text: { minHeight: 96, textAlignVertical: 'top' },
});
