import { Pressable, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Camera, colors, RemoveButton, radius, spacing, useOneAtATime } from '@/kit';
import { pickImages } from '@/platform/pictures/library';
import { ReviewPhoto } from './ReviewList';

type PhotoControlProps = { photo: string | undefined; onChange: (photo: string | undefined) => void };

export function PhotoControl({ photo, onChange }: PhotoControlProps) {
  const { t } = useTexts();
  const pick = useOneAtATime(async () => {
    const picked = await pickImages({ multiple: false }).catch(() => null);
    if (picked?.[0]) onChange(picked[0].uri);
  });
  return photo ? (
    <View style={styles.chosen}>
      <ReviewPhoto uri={photo} />
      <RemoveButton label={t('reviews.removePhoto')} onPress={() => onChange(undefined)} testID="review-photo-remove" />
    </View>
  ) : (
    <Pressable
      role="button"
      onPress={() => pick()}
      testID="review-add-photo"
      style={({ pressed }) => [styles.add, pressed && styles.pressed]}
    >
      <Camera size={18} color={colors.accentPurple} />
      <AppText variant="label" color={colors.accentPurple}>
        {t('reviews.addPhoto')}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chosen: { alignSelf: 'flex-start' },
  add: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.hairline3,
    borderRadius: radius.button,
  },
  pressed: { opacity: 0.7 },
});
