/*
 * Shows how a run went and offers the ways on from it. The exam gets a verdict against a pass mark
 * and a list of mistakes, while a lesson or review gets a plain title. It can be on screen while
 * the attempt is still being sent: the score shows at once, and the button for the next lesson
 * joins when the outcome allows it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, CircleAlert, colors, layout, PartyPopper, ShieldCheck } from '@/kit';
import type { AttemptOutcome } from '../data/attempts';
import { idOf, rightAnswer } from '../exercises/exercise';
import { Line } from '../exercises/pieces';
import { Outcome } from './Outcome';
import { Body, Emblem, Foot } from './Stage';
import type { MissedAnswer, Score } from './session';
import type { Run } from './useRun';

/**
 * In percent, and used when the caller gives no pass mark.
 */
export const USUAL_PASS_PERCENT = 80;

const DOUBLE_PRESS_MS = 400;

type LessonResultProps = {
  mode: Run['mode'];
  /**
   * 'sending' holds the place until there is an outcome, and has to be ruled out before `status`
   * is read.
   */
  outcome: AttemptOutcome | 'sending';
  score: Score;
  missed?: MissedAnswer[];
  passPercent?: number | undefined;
  onNext?: (() => void) | null | undefined;
  onDone: () => void;
};

export function LessonResult({ mode, outcome, score, missed = [], passPercent, onNext, onDone }: LessonResultProps) {
  const { t } = useTexts();
  // "Done" appears where "Continue" was: a double press would close the result unseen.
  const [isNew, setIsNew] = useState(true);
  // The empty dependency list makes the pause count from the first render, so an outcome that
  // arrives later doesn't start it again. The cleanup stops the timer if the result is closed
  // first.
  useEffect(() => {
    const timer = setTimeout(() => setIsNew(false), DOUBLE_PRESS_MS);
    return () => clearTimeout(timer);
  }, []);
  // Only once the server has the attempt can it tell which lesson comes next.
  const goOn = outcome !== 'sending' && outcome.status === 'saved' && outcome.stats ? onNext : null;
  // Without a next lesson "Done" is the one button and the primary one. Once `goOn` is there, it
  // takes the place above and "Done" becomes secondary.
  return (
    <View style={[layout.fill, isNew && styles.deaf]} testID="academy-result">
      <Body isCentred>
        {mode === 'exam' ? (
          <ExamVerdict score={score} pass={passPercent ?? USUAL_PASS_PERCENT} />
        ) : (
          <>
            <Emblem icon={PartyPopper} />
            <AppText variant="h1" align="center" role="heading">
              {t(mode === 'review' ? 'academy.result.reviewTitle' : 'academy.result.title')}
            </AppText>
          </>
        )}
        <Line variant="body" align="center" color={colors.muted}>
          {score.total > 0 && t('academy.result.score', score)}
        </Line>
        <Outcome outcome={outcome} />
        {mode === 'exam' && missed.length > 0 ? <Mistakes missed={missed} /> : null}
      </Body>
      <Foot>
        {goOn ? <Button label={t('academy.result.nextLesson')} onPress={goOn} testID="academy-next-lesson" /> : null}
        <Button
          variant={goOn ? 'secondary' : 'primary'}
          label={t('academy.result.done')}
          onPress={onDone}
          testID="academy-done"
        />
      </Foot>
    </View>
  );
}

function ExamVerdict({ score: { correct, total }, pass }: { score: Score; pass: number }) {
  const { t } = useTexts();
  // Rounded down, so that a near miss doesn't pass: 79 of 99 is 79.8 and counts as 79, which fails
  // at 80. Multiplying before dividing keeps whole results exact: 29 of 100 gives 29, while 29 /
  // 100 * 100 falls just short of it and would be cut to 28. A total of zero counts as 0 percent,
  // as 0 / 0 is not a number.
  const percent = total === 0 ? 0 : Math.floor((correct * 100) / total);
  const isPassed = percent >= pass;
  return (
    <>
      {isPassed ? <Emblem icon={ShieldCheck} /> : <Emblem icon={CircleAlert} color={colors.warning} />}
      <AppText variant="h1" align="center" role="heading" testID="academy-exam-verdict">
        {t(isPassed ? 'academy.exam.passed' : 'academy.exam.failed')}
      </AppText>
      <AppText variant="h3" align="center">
        {t('academy.exam.score', { percent, pass })}
      </AppText>
    </>
  );
}

/**
 * Pairs each question with its right answer and leaves out what the learner chose. A prompt
 * without text, as a listening exercise may have, is named by its feedback's headword. The ids
 * serve as keys, so they have to differ within the list.
 */
function Mistakes({ missed }: { missed: MissedAnswer[] }) {
  const { t } = useTexts();
  return (
    <View style={layout.stackSm} testID="academy-exam-missed">
      <AppText variant="h3" role="heading">
        {t('academy.exam.reviewMistakes')}
      </AppText>
      {missed.map(({ exercise }) => (
        <Card key={idOf(exercise)} elevation="none" style={layout.stackXs}>
          <Line>{exercise.prompt?.text || exercise.feedback?.headword}</Line>
          <AppText variant="bodyStrong" color={colors.success}>
            {rightAnswer(exercise)}
          </AppText>
        </Card>
      ))}
    </View>
  );
}

/**
 * Takes touches away from everything inside while it stays visible.
 */
const styles = StyleSheet.create({ deaf: { pointerEvents: 'none' } });
