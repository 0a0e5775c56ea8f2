/*
 * Collects the files for one upload step, along with the dates and texts that belong to its type,
 * and sends them together. `useUploadFiles` holds the files and prepares them for sending, while
 * the typed values live here by field key. Errors come back by key as well: those of the files
 * stand in the file card, those of an input beside it, and the rest above the button. After
 * success the screen is released, a dialog confirms it, and `onSent` takes over.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useLateFailure } from '@/core/form/useLateFailure';
import { useLeaving } from '@/core/screen/useLeaving';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  Camera,
  Card,
  ContentSheet,
  colors,
  DateField,
  FileText,
  FormError,
  FormFields,
  IconButton,
  Images,
  layout,
  Paperclip,
  spacing,
  TextField,
  Trash2,
  useBins,
} from '@/kit';
import type { PreparedFile } from '@/media/prepare';
import { showDialog } from '@/platform/ui/dialogs';
import { Picture } from '@/platform/ui/Picture';
import { ActionLink } from '../ActionLink';
import { errorsFrom, unplacedFailure } from '../errors';
import { labelOf } from '../form/schema';
import { useUploadOnboardingFiles } from '../queries';
import type { OnboardingUpload, OnboardingUploadField } from '../records';
import { useUploadFiles } from './useUploadFiles';

type UploadFormProps = { ulid: string; step: string; upload: OnboardingUpload; onSent: () => void };

/**
 * Gives the order of the links. Each name is also the argument to `add`, the end of the text key
 * and part of the test id: 'camera' uses "application.upload.camera" and "upload-camera".
 */
const SOURCES = [
  ['camera', Camera],
  ['library', Images],
  ['file', Paperclip],
] as const;

/** One document that the carrier asks for, with the dates and texts that belong to it. */
export function UploadForm({ ulid, step, upload, onSent }: UploadFormProps) {
  const { t } = useTexts();
  const { mutateAsync, isPending, error } = useUploadOnboardingFiles(ulid);
  // The name is built from the ulid and the step, so it differs for each document of each
  // onboarding.
  const { files, isAdding, add, remove, sendWith } = useUploadFiles(`onboarding ${ulid} ${step}`);
  const tapBin = useBins(files.length);
  const sayIfLeft = useLateFailure(t('application.title'));
  // Holds only what has been entered: an untouched field has no entry and isn't sent, whereas one
  // that was filled and then cleared is sent as an empty text.
  const [values, setValues] = useState<Record<string, string>>({});
  // Cleared fields don't count, so typing a text and deleting it again leaves nothing unsaved.
  useUnsavedWork(Object.values(values).some(Boolean));
  const letGo = useLeaving(files.length, false);

  // Only the first type counts. It goes along with the files and decides which inputs are shown.
  const type = upload.types?.[0] ?? '';
  // With sides, the place in the list gives the meaning: the first file is labelled as the front
  // and any later one as the back, so removing the front makes the next file the front.
  const hasSides = upload.mode === 'sides';
  // A field without a list of types is always shown. One for ['A', 'B'] is shown if the type is
  // 'B' and left out if it is 'C'.
  const belongs = ({ types }: OnboardingUploadField) => !types || types.includes(type);
  const dates = (upload.dates ?? []).filter(belongs);
  const texts = (upload.texts ?? []).filter(belongs);
  // The errors of these keys have a place beside their input; together with 'files' they are kept
  // out of the general message.
  const inputKeys = [...dates, ...texts].map(({ key }) => key);
  const errors = errorsFrom(error);

  // What date and text fields have in common. They differ only in the name of their change
  // handler, which is added where they are drawn.
  const frameOf = (field: OnboardingUploadField) => ({
    label: labelOf(field),
    value: values[field.key] ?? '',
    error: errors[field.key],
    testID: `upload-${field.key}`,
  });
  // Builds on the latest values and not on those of this render, so two changes in quick
  // succession both last.
  const enter = (key: string) => (value: string) => setValues((entered) => ({ ...entered, [key]: value }));

  const confirm = () => {
    // Comes before `onSent`, because `useLeaving` is given the number of chosen files and these
    // have now been sent.
    letGo();
    showDialog({ title: t('application.upload.sent') });
    onSent();
  };
  // `values` is spread after `type`, so a field with the key "type" would win. On failure the
  // driver stays here with the entered values, and `error` fills in the messages.
  const send = () =>
    sendWith((prepared) => mutateAsync({ step, files: prepared, fields: { type, ...values } })).then(
      confirm,
      sayIfLeft,
    );

  return (
    <ContentSheet keyboardAware contentStyle={layout.stack}>
      <Card style={layout.stack}>
        <AppText>{t(hasSides ? 'application.upload.sidesHint' : 'application.upload.pagesHint')}</AppText>
        {files.map((file, index) => (
          <FileRow
            key={file.uri}
            file={file}
            name={hasSides ? t(index === 0 ? 'application.upload.front' : 'application.upload.back') : file.name}
            onRemove={() => tapBin(() => remove(file))}
            disabled={isPending}
          />
        ))}
        <View style={styles.sources}>
          {SOURCES.map(([source, icon]) => (
            <ActionLink
              key={source}
              icon={icon}
              label={t(`application.upload.${source}`)}
              // A page added now would not be sent, and be gone with the screen.
              onPress={() => isPending || add(source)}
              testID={`upload-${source}`}
            />
          ))}
        </View>
        <FormError text={errors.files} />
      </Card>
      {inputKeys.length > 0 && (
        <FormFields frame={Card} isSending={isPending} style={layout.stack}>
          {dates.map((field) => (
            <DateField key={field.key} {...frameOf(field)} onChange={enter(field.key)} />
          ))}
          {texts.map((field) => (
            <TextField key={field.key} {...frameOf(field)} onChangeText={enter(field.key)} />
          ))}
        </FormFields>
      )}
      <FormError text={unplacedFailure(error, ['files', ...inputKeys], t)} />
      <Button
        label={t('application.upload.send')}
        disabled={files.length === 0 || isAdding}
        loading={isPending}
        onPress={send}
        testID="upload-send"
      />
    </ContentSheet>
  );
}

type FileRowProps = { file: PreparedFile; name: string; disabled: boolean; onRemove: () => void };

/**
 * The MIME type decides the preview: "image/jpeg" shows the picture itself and "application/pdf"
 * an icon. A long name is cut to one line, which keeps the bin in view.
 */
function FileRow({ file, name, disabled, onRemove }: FileRowProps) {
  const { t } = useTexts();
  return (
    <View style={layout.row} testID="upload-chosen">
      {file.mimeType.startsWith('image/') ? (
        <Picture uri={file.uri} style={styles.thumbnail} />
      ) : (
        <View style={styles.thumbnail}>
          <FileText size={26} color={colors.accentPurple} />
        </View>
      )}
      <AppText variant="bodyStrong" numberOfLines={1} style={layout.fill}>
        {name}
      </AppText>
      <IconButton
        icon={Trash2}
        color={colors.danger}
        label={t('application.form.remove')}
        disabled={disabled}
        onPress={onRemove}
      />
    </View>
  );
}

/**
 * The picture and the icon's box share the `thumbnail` size, so the names line up in a mixed list.
 */
const styles = StyleSheet.create({
  sources: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  thumbnail: { width: 56, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
});
