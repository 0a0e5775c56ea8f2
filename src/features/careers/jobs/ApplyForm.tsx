/*
 * Lets a driver apply for a job, choosing which documents the carrier may see and adding a note.
 * The boxes start from the choice stored on the device, or from the defaults when nothing usable
 * is stored. Sending ends either in a confirmation that leads to onDone, or in explain, which
 * finds the right place for the failure.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DQF_DOCUMENT_TYPES } from '@/core/catalog/enums';
import { showFailedWrite } from '@/core/form/failures';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useLateFailure } from '@/core/form/useLateFailure';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  Card,
  Checkbox,
  colors,
  FormFields,
  layout,
  NavyCard,
  spacing,
  TextField,
  useBusy,
} from '@/kit';
import { showDialog } from '@/platform/ui/dialogs';
import { complaintAbout, dqfLabel, usualRefusal } from './labels';
import { useApplyToJob } from './queries';
import type { Job } from './records';
import { DEFAULT_SHARED_TYPES, loadSharePrefs } from './sharePrefs';

/** A stored type without a box would be shared unseen. */
const lastShared = () => (loadSharePrefs() ?? []).filter((type) => DQF_DOCUMENT_TYPES.some((known) => known === type));

/** The documents that a carrier may see and a note, for a posting that may still be on its way. */
export function ApplyForm({ job, onDone }: { job: Job | undefined; onDone: () => void }) {
  const { t } = useTexts();
  const { apply } = useApplyToJob();
  // Read once when the form mounts and not changed by ticking, so the hint and the button's label
  // stay the same while the driver edits the boxes.
  const [saved] = useState(lastShared);
  const isFromDevice = saved.length > 0;
  // An empty stored choice, or one with only unknown types, counts as none and gives way to the
  // defaults.
  const [shared, setShared] = useState(isFromDevice ? saved : DEFAULT_SHARED_TYPES);
  const [note, setNote] = useState('');
  const [noteError, setNoteError] = useState<string>();
  const sayIfLeft = useLateFailure(t('jobs.applyTitle'));
  // Only a typed note counts as unsaved work; changed boxes don't.
  useUnsavedWork(note !== '');

  // The type is taken out before it is put back, so it can't appear twice. With A and B shared,
  // ticking C gives A, B, C, and unticking A then gives B, C.
  const tick = (type: string, isOn: boolean) =>
    setShared((types) => [...types.filter((other) => other !== type), ...(isOn ? [type] : [])]);

  // onDone is given for the button and for leaving the dialog another way, so the form doesn't
  // stay open after a successful application.
  const confirm = () =>
    showDialog({
      title: t('jobs.appliedTitle'),
      message: t('jobs.appliedBody'),
      buttons: [{ text: t('common.done'), onPress: onDone }],
      onLeave: onDone,
    });
  const explain = (failure: unknown) => {
    // The expected refusal depends on the posting: for one whose contact is the driver's own it is
    // that fact, otherwise that the driver has already applied.
    const usual = job?.contact?.own ? 'jobs.contact.own' : 'jobs.alreadyApplied';
    const reason = usualRefusal(failure, usual, t);
    // The order matters: first a failure that arrives after the form was left, then a complaint
    // about the note, shown at its field, and only then the general dialog.
    if (sayIfLeft(failure, reason)) return;
    const aboutNote = complaintAbout(failure, 'message');
    if (aboutNote) return setNoteError(aboutNote);
    showFailedWrite('jobs.applyFailedTitle', failure, reason);
  };
  // The old note error goes before each attempt, so it can't outlast the text it was about.
  // Without a job nothing is sent. Passing both handlers to one then keeps an error thrown in
  // confirm from being explained as a failed application. A note of only spaces is sent as null.
  const [isSending, send] = useBusy(() => {
    setNoteError(undefined);
    return job && apply(job, { message: note.trim() || null, shared_document_types: shared }).then(confirm, explain);
  });

  // Until the job arrives the heading card is empty and the button disabled, but the boxes and the
  // note can already be filled in.
  return (
    <FormFields isSending={isSending} style={layout.stack}>
      <NavyCard testID="apply-hero">
        <AppText variant="caption" color={colors.onDarkMuted}>
          {job?.company.name}
        </AppText>
        <AppText variant="h2" color={colors.onDark}>
          {job?.title}
        </AppText>
      </NavyCard>
      <Card style={styles.documents}>
        <AppText variant="cardTitle" role="heading" aria-level={2}>
          {t('jobs.whatYouShare')}
        </AppText>
        <AppText variant="caption">{t(isFromDevice ? 'jobs.shareSavedHint' : 'jobs.shareHint')}</AppText>
        <View>
          {DQF_DOCUMENT_TYPES.map((type) => (
            <Checkbox
              key={type}
              checked={shared.includes(type)}
              onChange={(isOn) => tick(type, isOn)}
              testID={`share-${type}`}
            >
              <AppText>{dqfLabel(type, t)}</AppText>
            </Checkbox>
          ))}
        </View>
      </Card>
      <Card>
        <TextField
          multiline
          numberOfLines={3}
          label={t('jobs.message')}
          placeholder={t('jobs.messagePlaceholder')}
          value={note}
          onChangeText={setNote}
          error={noteError}
          inputStyle={styles.note}
          testID="apply-message"
        />
      </Card>
      <Button
        label={t(isFromDevice ? 'jobs.oneTapApply' : 'jobs.apply')}
        disabled={!job}
        loading={isSending}
        onPress={send}
        testID="apply-submit"
      />
    </FormFields>
  );
}

/**
 * The note field keeps several lines of height when empty, and on Android textAlignVertical starts
 * its text at the top instead of the middle.
 */
const styles = StyleSheet.create({
  documents: { gap: spacing.xs, paddingBottom: spacing.sm },
  note: { minHeight: 72, textAlignVertical: 'top' },
});
