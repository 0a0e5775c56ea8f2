/*
 * Draws one page of the unit pager in layers: an outline icon, the main photo over it if there is
 * one, and a camera mark on top. Both the photo and the press handler come from `useMainPhoto`, so
 * a picked image shows here while it is still being sent.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Camera, colors, PackageCheck, radius, spacing, Touchable, Truck } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import type { Unit, UnitType } from '../records';
import { useMainPhoto } from './useMainPhoto';

/**
 * The frame is the pager's own. The pager works out its scroll offsets from that width, so a page
 * of another width would put the units out of step with them.
 */
type PhotoPageProps = { unit: Unit; unitType: UnitType; frame: { width: number; height: number } };

/** One unit's main photo in the pager; a tap chooses another. */
export function PhotoPage({ unit, unitType, frame }: PhotoPageProps) {
  const { t } = useTexts();
  // Without `asksFirst`, an image picked here replaces the present photo with no question.
  const { source, isSending, replace } = useMainPhoto(unitType, unit);
  const Outline = unitType === 'truck' ? Truck : PackageCheck;
  // Shared by the badge and the chip, of which one is drawn at a time. In the badge a spinner
  // takes its place during an upload.
  const camera = <Camera size={16} color={colors.onDark} />;
  return (
    <Touchable
      aria-label={t('equipment.addPhoto')}
      onPress={replace}
      style={[styles.page, frame]}
      testID={`unit-page-${unit.ulid}`}
    >
      {/* Also what stays when the photo can't be loaded. */}
      <Outline size={56} color={colors.onDarkFaint} strokeWidth={1.2} />
      {source ? (
        <>
          <Picture {...source} style={StyleSheet.absoluteFill} testID="unit-main-photo" />
          <View style={styles.badge}>{isSending ? <ActivityIndicator size={16} color={colors.onDark} /> : camera}</View>
        </>
      ) : (
        <View style={styles.chip}>
          {camera}
          <AppText variant="label" color={colors.onDark}>
            {t('equipment.addPhoto')}
          </AppText>
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  badge: {
    position: 'absolute',
    right: spacing.md,
    bottom: spacing.md,
    padding: spacing.sm,
    borderRadius: radius.full,
    backgroundColor: colors.scrim,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    borderRadius: radius.full,
    backgroundColor: 'rgba(255,255,255,0.14)',
  },
});
