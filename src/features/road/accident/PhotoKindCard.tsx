/*
 * Shows the photos of one kind and lets the user shoot, choose or remove them. Both ways of adding
 * run through add, which stores the step, gets pictures by way of the camera draft and passes them
 * to addPhotos. The card keeps no list itself: it filters form.draft.photos, so a photo appears or
 * goes once the draft has changed.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useCameraDraft } from '@/core/form/useCameraDraft';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Camera, Card, colors, layout, Plus, radius, spacing, Thumbnails, Touchable } from '@/kit';
import { imageFromFile } from '@/media/pick';
import type { PickResult } from '@/media/picked';
import { imagesFrom } from '@/media/sources';
import { useDocumentUpload } from '@/media/useDocumentUpload';
import { addPhotos, removePhoto } from './photos';
import type { AccidentPhotoKind } from './records';
import type { AccidentForm } from './useAccidentReport';

/** The photos of one subject. */
export function PhotoKindCard({ kind, form }: { kind: AccidentPhotoKind; form: AccidentForm }) {
  const { t } = useTexts();
  const { captureFromCamera, pickFromLibrary } = useDocumentUpload();
  // Thumbnails gives positions in this filtered list, not in the draft's: where the draft holds a
  // photo of this kind, one of another and one of this again, position 1 here is position 2 there.
  // Removal therefore looks the photo up here and goes by its uri.
  const photos = form.draft.photos.filter((photo) => photo.kind === kind);
  // The kind is part of the key, which keeps the subjects' camera drafts apart. Pictures found
  // later are filed under the same kind, through the same addPhotos as an ordinary pick.
  const withCamera = useCameraDraft(`accident ${kind}`, null, (_, found) => addPhotos(kind, found.map(imageFromFile)));

  // Takes the pick function itself and not its promise, so that camera or library opens only after
  // form.change has been called.
  const add = async (pick: () => Promise<PickResult>) => {
    // Stores the step: should the camera end the app, the report opens again here, where the photo is waited for.
    form.change({});
    await addPhotos(kind, await imagesFrom(() => withCamera(pick)));
  };

  return (
    <Card style={layout.stack} testID={`accident-photos-${kind}`}>
      <AppText variant="bodyStrong">{t(`accident.photoKind.${kind}`)}</AppText>
      <View style={styles.buttons}>
        <Button
          variant={photos.length > 0 ? 'secondary' : 'accent'}
          label={photos.length > 0 ? String(photos.length) : t('accident.shoot')}
          trailingIcon={<Camera size={20} color={photos.length > 0 ? colors.ink : colors.onDark} />}
          onPress={() => add(captureFromCamera)}
          fullWidth={false}
          style={layout.fill}
          testID={`accident-shoot-${kind}`}
        />
        <Touchable
          aria-label={t('accident.fromLibrary')}
          onPress={() => add(pickFromLibrary)}
          style={styles.library}
          testID={`accident-library-${kind}`}
        >
          <Plus size={24} color={colors.ink} />
        </Touchable>
      </View>
      {photos.length > 0 ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          <Thumbnails
            photos={photos}
            size={72}
            onRemove={(position) => removePhoto(photos[position]?.uri ?? '')}
            removeLabel={t('accident.removePhoto')}
            testID={`accident-photo-${kind}`}
          />
        </ScrollView>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: spacing.md },
  library: {
    width: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: colors.hairline3,
    borderRadius: radius.button,
  },
});
