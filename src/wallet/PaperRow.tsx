/*
 * Lays out one row of a list of papers: an icon tile, a title with an optional origin, a caption,
 * an optional badge, and a control at the end. The caller decides what the row says and does; the
 * row derives only the icon and the title, both from `type`. The control in `end` sits beside the
 * pressable area and not inside it, so the two have separate presses.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Badge,
  type BadgeTone,
  colors,
  IconTile,
  joined,
  layout,
  spacing,
  Touchable,
  useLineLimit,
} from '@/kit';
import { documentIcon, documentTypeLabel } from './documentTypes';

/**
 * The keys are the values that `look` accepts. For a warning or a danger the caption takes the
 * icon's colour; otherwise it stays muted.
 */
const LOOKS = {
  plain: { background: colors.iconTileBg, icon: colors.ink, caption: colors.muted },
  accent: { background: colors.indigoTint, icon: colors.accentPurple, caption: colors.muted },
  warning: { background: colors.warningBg, icon: colors.warning, caption: colors.warning },
  danger: { background: colors.dangerBg, icon: colors.danger, caption: colors.danger },
};

type PaperRowProps = {
  type: string | null | undefined;
  caption: string;
  look: keyof typeof LOOKS;
  /** Where the paper comes from. */
  origin?: string | null;
  /**
   * Null or left out, no badge is drawn, and the caption drops out of the spoken value too,
   * because `label` is then expected to end with it.
   */
  badge?: { tone: BadgeTone | undefined; text: string } | null;
  onPress: () => void;
  /**
   * Spoken in place of the texts inside the area. Without it no value text is set either, so the
   * row is read from its contents.
   */
  label?: string;
  /** A control of its own, or a chevron. */
  end: ReactNode;
  divider: boolean;
  /**
   * Names the whole row, with the control in `end`, whereas `testID` also gives the origin and the
   * badge their ids, by a suffix.
   */
  rowTestID?: string;
  /** Of the area that can be pressed. */
  testID: string;
};

/** A paper in a list, or the place of one that is missing. */
export function PaperRow({ type, caption, look, origin, badge, end, divider, rowTestID, ...area }: PaperRowProps) {
  const { t } = useTexts();
  const lines = useLineLimit();
  const Icon = documentIcon(type);
  const tint = LOOKS[look];
  // Makes the icon's stroke heavier, 2.4 instead of 2, so that urgency doesn't rest on colour
  // alone.
  const isUrgent = look === 'danger' || look === 'warning';
  return (
    <View style={[styles.row, divider && layout.ruleBelow]} testID={rowTestID}>
      <Touchable
        aria-label={area.label}
        // Without a badge the label ends with the caption.
        aria-valuetext={area.label && joined([origin, badge && caption], ', ')}
        onPress={area.onPress}
        style={styles.area}
        testID={area.testID}
      >
        <IconTile background={tint.background}>
          <Icon size={18} color={tint.icon} strokeWidth={isUrgent ? 2.4 : 2} />
        </IconTile>
        <View style={layout.texts}>
          <View style={styles.titleLine}>
            <AppText variant="bodyStrong" numberOfLines={lines} style={styles.title}>
              {documentTypeLabel(type, t)}
            </AppText>
            {origin ? (
              <View testID={`${area.testID}-dqf`}>
                <Badge tone="info">{origin}</Badge>
              </View>
            ) : null}
          </View>
          <AppText variant="caption" color={tint.caption} numberOfLines={lines}>
            {caption}
          </AppText>
        </View>
        {badge ? (
          <View testID={`${area.testID}-status`}>
            <Badge tone={badge.tone}>{badge.text}</Badge>
          </View>
        ) : null}
      </Touchable>
      {end}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 64 },
  area: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flexShrink: 1 },
});
