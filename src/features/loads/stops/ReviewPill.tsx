/*
 * A small pill button, shown beside a place's name, that opens the reviews screen for that place.
 * The place is identified by a slug built from its name and address text together, while the plain
 * name travels along as a separate parameter.
 */
import { StyleSheet } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { placeSlug } from '@/features/community/reviews/placeSlug';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronRight, colors, radius, Touchable, TouchMargin } from '@/kit';

/** Leads to what other drivers say about a place. */
export function ReviewPill({ name, where, testID }: { name: string; where: string; testID: string }) {
  const { t } = useTexts();
  const router = useRouter();
  // The caption reads the same on each pill, so the place's name is given as the value text to
  // tell one pill from another for a screen reader.
  return (
    <Touchable
      aria-label={t('loads.detail.review')}
      aria-valuetext={name}
      onPress={() => router.push({ pathname: '/reviews', params: { type: 'place', id: placeSlug(name, where), name } })}
      testID={testID}
      style={styles.pill}
    >
      <AppText variant="caption" color={colors.accentPurple}>
        {t('loads.detail.review')}
      </AppText>
      <ChevronRight size={12} color={colors.accentPurple} strokeWidth={2.4} />
      <TouchMargin x={6} y={6} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingLeft: 10,
    paddingRight: 6,
    borderRadius: radius.pill,
    backgroundColor: colors.indigoTint,
  },
});
