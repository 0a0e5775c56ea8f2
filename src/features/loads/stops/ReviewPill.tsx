import { Pressable, StyleSheet } from 'react-native';
import { query } from '@/core/api/address';
import { useRouter } from '@/core/screen/useRouter';
import { placeSlug } from '@/features/community/reviews/placeSlug';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChevronRight, colors, radius, TouchMargin } from '@/kit';

/** Leads to what other drivers say about a place. */
export function ReviewPill({ name, where, testID }: { name: string; where: string; testID: string }) {
  const { t } = useTexts();
  const router = useRouter();
  return (
    <Pressable
      role="button"
      aria-label={t('loads.detail.review')}
      onPress={() => router.push(`/reviews${query({ type: 'place', id: placeSlug(name, where), name })}`)}
      testID={testID}
      style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
    >
      <AppText variant="caption" color={colors.accentPurple}>
        {t('loads.detail.review')}
      </AppText>
      <ChevronRight size={12} color={colors.accentPurple} strokeWidth={2.4} />
      <TouchMargin x={6} y={6} />
    </Pressable>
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
  pressed: { opacity: 0.6 },
});
