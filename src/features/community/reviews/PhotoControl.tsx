/*
 * Offers a button that picks one photo, or shows the chosen photo with a button to remove it. It
 * holds no state: the address goes up through `onChange` and comes back as `photo`. Another photo
 * can only be picked once the present one is gone.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Camera, colors, layout, RemoveButton, radius, Touchable, useOneAtATime } from '@/kit';
import { pickPlainImages } from '@/media/pick';
import { ReviewPhoto } from './ReviewList';

type PhotoControlProps = { photo: string | undefined; onChange: (photo: string | undefined) => void };

export function PhotoControl({ photo, onChange }: PhotoControlProps) {
  const { t } = useTexts();
  const pick = useOneAtATime(async () => {
    // A picker that fails ends like one that returns no picture: `onChange` isn't called, and the
    // form stays as it was.
    const picked = await pickPlainImages({ multiple: false }).catch(() => null);
    // Only the address is handed on; the image is prepared for upload when the review is
    // submitted.
    if (picked?.assets[0]) onChange(picked.assets[0].uri);
  });
  return photo ? (
    <View style={styles.chosen}>
      <ReviewPhoto uri={photo} />
      <RemoveButton label={t('reviews.removePhoto')} onPress={() => onChange(undefined)} testID="review-photo-remove" />
    </View>
  ) : (
    <Touchable onPress={() => pick()} testID="review-add-photo" style={[layout.rowSm, styles.add]}>
      <Camera size={18} color={colors.accentPurple} />
      <AppText variant="label" color={colors.accentPurple}>
        {t('reviews.addPhoto')}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chosen: { alignSelf: 'flex-start' },
  add: {
    minHeight: 48,
    justifyContent: 'center',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.hairline3,
    borderRadius: radius.button,
  },
});
