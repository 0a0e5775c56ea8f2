/*
 * Draws one lesson of a unit. The status picks the icon and whether the row can be pressed; a
 * locked row keeps its title alone, and an open one adds its reward and a caption on how the
 * learner stands. The press itself is left to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  CheckCircle2,
  CirclePlay,
  colors,
  IconTile,
  Lock,
  layout,
  ProgressBar,
  spacing,
  TitleRow,
  Touchable,
} from '@/kit';
import type { AcademyLessonSummary } from '../data/records';

const LOCKED = { Icon: Lock, color: colors.faint };
const COMPLETED = { Icon: CheckCircle2, color: colors.success };
const AVAILABLE = { Icon: CirclePlay, color: colors.accentPurple };

type LessonRowProps = { lesson: AcademyLessonSummary; divider: boolean; onPress: () => void };

export function LessonRow({ lesson, divider, onPress }: LessonRowProps) {
  const { t } = useTexts();
  const isLocked = lesson.status === 'locked';
  // Any status other than locked or completed, a missing one included, gets the play icon and can
  // be pressed.
  const { Icon, color } = isLocked ? LOCKED : lesson.status === 'completed' ? COMPLETED : AVAILABLE;
  return (
    <Touchable
      disabled={isLocked}
      accessibilityHint={isLocked ? t('academy.locked') : undefined}
      onPress={onPress}
      style={[styles.row, divider && layout.ruleBelow]}
      testID={`academy-lesson-${lesson.key ?? ''}`}
    >
      <TitleRow
        variant="bodyStrong"
        icon={<IconTile icon={Icon} color={color} />}
        title={lesson.title ?? ''}
        {...(isLocked
          ? { color: colors.muted, chevron: false }
          : {
              caption: <Standing lesson={lesson} />,
              right: <AppText variant="caption">{t('academy.xpReward', { xp: lesson.xp_reward ?? 0 })}</AppText>,
            })}
      />
    </Touchable>
  );
}

/** How far a started lesson is, else how well a completed one went, else how long it takes. */
function Standing({ lesson }: { lesson: AcademyLessonSummary }) {
  const { t } = useTexts();
  const { progress_percent: percent, best_accuracy: best, minutes } = lesson;
  // A type check and not a truth check, so 0 still draws an empty bar and "0%". It comes first, so
  // a completed lesson that carries a percentage shows the bar and not its best score.
  if (typeof percent === 'number') {
    return (
      <View style={layout.row} testID={`academy-lesson-progress-${lesson.key ?? ''}`}>
        <View style={layout.fill}>
          <ProgressBar share={percent / 100} color={colors.accentPurple} />
        </View>
        <AppText variant="caption" color={colors.accentPurple}>{`${percent}%`}</AppText>
      </View>
    );
  }
  // A best score of 0 is a real result and is shown as such.
  if (lesson.status === 'completed' && typeof best === 'number') {
    return <AppText variant="caption">{t('academy.bestScore', { pct: best })}</AppText>;
  }
  // Also reached by a completed lesson without a score. Minutes of 0, null or none leave the
  // caption out.
  return minutes ? <AppText variant="caption">{t('academy.continueCard.minutes', { count: minutes })}</AppText> : null;
}

const styles = StyleSheet.create({
  row: { minHeight: 56, justifyContent: 'center', paddingVertical: spacing.sm },
});
