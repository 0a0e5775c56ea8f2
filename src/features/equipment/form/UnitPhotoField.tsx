/*
 * Shows one photo in a fixed frame, or a hint when there is none, above a camera and a gallery
 * button. It keeps no photo itself: the buttons pass a picking function up through `onPick`, and
 * the result comes back down as `photo`.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, colors, layout, RemoveButton, radius, spacing } from '@/kit';
import type { PickedImage, PickResult } from '@/media/picked';
import { useDocumentUpload } from '@/media/useDocumentUpload';
import { Picture } from '@/platform/ui/Picture';

/**
 * `headers` go along with the image request, for a picture that can't be loaded by its address
 * alone.
 */
export type PhotoSource = { uri: string; headers?: Record<string, string> };

type UnitPhotoFieldProps = {
  /** The one that was picked here. */
  photo: PickedImage | null;
  existingPhoto: PhotoSource | null;
  /**
   * Receives the function and not its result, so the form can store its draft around the pick
   * before the camera opens.
   */
  onPick: (pick: () => Promise<PickResult>) => Promise<void>;
  /**
   * Drops only the picked photo, after which an existing one shows again. That one has no remove
   * button.
   */
  onRemove: () => void;
};

/** One photo of the unit, taken or chosen; the one that the unit has shows until then. */
export function UnitPhotoField({ photo, existingPhoto, onPick, onRemove }: UnitPhotoFieldProps) {
  const { t } = useTexts();
  const { captureFromCamera, pickFromLibrary } = useDocumentUpload();
  // A picked photo wins over the existing one, and is shown without headers.
  const shown = photo ? { uri: photo.uri } : existingPhoto;

  return (
    <>
      {shown ? (
        <View style={styles.frame}>
          <Picture {...shown} style={StyleSheet.absoluteFill} testID="unit-photo" />
          {photo ? <RemoveButton label={t('documents.remove')} onPress={onRemove} /> : null}
        </View>
      ) : (
        <AppText variant="caption">{t('equipment.form.photoHint')}</AppText>
      )}
      <View style={styles.buttons}>
        <Button
          variant="secondary"
          label={t('equipment.form.camera')}
          onPress={() => onPick(captureFromCamera)}
          style={layout.fill}
        />
        <Button
          variant="secondary"
          label={t('equipment.form.gallery')}
          onPress={() => onPick(pickFromLibrary)}
          style={layout.fill}
        />
      </View>
    </>
  );
}

/**
 * The picture fills the frame absolutely, so the frame needs its own ratio for a height and
 * `overflow` to round the picture's corners.
 */
const styles = StyleSheet.create({
  frame: { aspectRatio: 16 / 9, borderRadius: radius.cardSm, overflow: 'hidden', backgroundColor: colors.inkAlt },
  buttons: { flexDirection: 'row', gap: spacing.md },
});
