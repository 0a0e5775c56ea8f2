/*
 * Lets the seller pick, order and remove the listing's photos. `PhotoGridEditor` reports the taps,
 * and each one becomes a job for `run`, so adding, moving and removing share one busy state and
 * one way of handling failure. The photos live in `form`, from which the grid and the counter are
 * drawn again after a change.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, layout } from '@/kit';
import { pickPlainImages } from '@/media/pick';
import { dropFile } from '../draft/draftFiles';
import { MAX_LISTING_PHOTOS } from '../draft/draftRules';
import type { StepProps } from '../wizard/useWizardForm';
import { PhotoGridEditor } from './PhotoGridEditor';
import { useStepWork } from './useStepWork';

export function PhotosStep({ form }: StepProps) {
  const { t } = useTexts();
  const { isBusy, run } = useStepWork(form);
  const count = form.photos.length;

  // The picker's files are dropped once `addPhotos` settles, whether it worked or failed, and that
  // includes the files cut off by the slice. `addPhotos` must therefore be done with them when its
  // promise settles.
  async function pickPhotos() {
    // If the maximum were 10 with 8 photos held, room would be 2, and of five picked files the
    // first two would be added.
    const room = MAX_LISTING_PHOTOS - count;
    if (room <= 0) return;
    const { assets: picked } = await pickPlainImages({ multiple: true, limit: room });
    if (picked.length === 0) return;
    // Not every picker keeps to the limit.
    await form.addPhotos(picked.slice(0, room)).finally(() => Promise.all(picked.map(({ uri }) => dropFile(uri))));
  }

  return (
    <PhotoGridEditor
      photos={form.photos}
      max={MAX_LISTING_PHOTOS}
      onAdd={() => run(pickPhotos)}
      onRemove={(position) => run(() => form.removePhoto(position))}
      onMove={(position, step) => run(() => form.movePhoto(position, step))}
      header={
        <View style={layout.rowXs}>
          <AppText variant="caption" style={layout.fill}>
            {t('market.my.photosHint', { max: MAX_LISTING_PHOTOS })}
          </AppText>
          <View style={styles.spinner}>{isBusy ? <ActivityIndicator color={colors.accentPurple} /> : null}</View>
          <AppText variant="label">{t('market.my.photosCounter', { count, max: MAX_LISTING_PHOTOS })}</AppText>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  spinner: { width: 20, height: 20 },
});
