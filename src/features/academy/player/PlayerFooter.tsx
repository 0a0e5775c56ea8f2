/*
 * Draws the bar under an exercise, which follows `feedback` and `reveal`. Before an answer it is
 * plain; after one it either marks the answer in colour or, with `reveal` off, only says that it
 * was recorded. The button that calls `onNext` appears once there is something to move on from.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, CheckCircle2, colors, layout, spacing, XCircle } from '@/kit';
import { academyColors } from '../academyColors';
import type { Exercise, ExerciseType } from '../data/records';
import { rightAnswer, typeOf } from '../exercises/exercise';
import { Line } from '../exercises/pieces';
import { Foot } from './Stage';
import type { AnswerFeedback } from './session';

/**
 * Only for these types does `Mark` print the exercise's `explain` text; with other types it is
 * left out even when the exercise has one.
 */
const EXPLAINED: ExerciseType[] = ['dialogue_listen', 'dialogue_reply', 'rule_question'];

type PlayerFooterProps = { exercise: Exercise; feedback: AnswerFeedback | null; reveal: boolean; onNext: () => void };

/** Says how the answer went, and moves on. */
export function PlayerFooter({ exercise, feedback, reveal, onNext }: PlayerFooterProps) {
  const { t } = useTexts();
  // A card takes no answer, so its feedback stays null. Without this check its button would never
  // appear and the run would stop there.
  const isCard = typeOf(exercise) === 'card';
  // Without feedback this gives the danger colour, so it may only be used behind the `feedback &&
  // reveal` check below.
  const marked = feedback?.correct ? colors.successBg : colors.dangerBg;
  return (
    <Foot background={feedback && reveal ? marked : colors.surface} testID="academy-footer">
      {feedback && reveal ? <Mark exercise={exercise} isRight={feedback.correct} /> : null}
      {feedback && !reveal ? (
        <AppText variant="bodyStrong" color={academyColors.deep} aria-live="polite" testID="academy-exam-recorded">
          {t('academy.exam.recorded')}
        </AppText>
      ) : null}
      {isCard || feedback ? (
        <Button
          label={t(isCard ? 'academy.player.gotIt' : 'academy.player.continue')}
          onPress={onNext}
          testID="academy-next"
        />
      ) : null}
    </Foot>
  );
}

/**
 * Shown only when the result may be revealed, since a miss prints the right answer here.
 */
function Mark({ exercise, isRight }: { exercise: Exercise; isRight: boolean }) {
  const { t } = useTexts();
  // An exercise may come without feedback texts; the empty object then leaves all three undefined.
  // The headword decides whether its line has any text: with a translation the two are joined by a
  // dash, without one the headword stands alone, and a translation without a headword is dropped.
  const { headword, translation, explain } = exercise.feedback ?? {};
  const Icon = isRight ? CheckCircle2 : XCircle;
  const color = isRight ? colors.success : colors.danger2;
  return (
    <View style={styles.mark} aria-live="polite">
      <Icon size={24} color={color} />
      <View style={[layout.fill, layout.stackXs]}>
        <AppText variant="h2" color={color}>
          {t(isRight ? 'academy.player.correct' : 'academy.player.wrong')}
        </AppText>
        {isRight ? null : (
          <AppText variant="bodyStrong">{t('academy.player.correctAnswer', { answer: rightAnswer(exercise) })}</AppText>
        )}
        <Line>{headword && [headword, translation].filter(Boolean).join(' — ')}</Line>
        <Line>{EXPLAINED.includes(typeOf(exercise)) && explain}</Line>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ mark: { flexDirection: 'row', gap: spacing.sm, paddingBottom: spacing.xs } });
