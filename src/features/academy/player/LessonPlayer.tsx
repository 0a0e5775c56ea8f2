/*
 * Takes the learner through a session one exercise at a time, and shows the result when no
 * exercise is left. The session lives in `useRun`: an answer goes in through `choose`, comes back
 * as `session.feedback` for both the exercise and the footer, and `moveOn` takes the next step.
 * The component itself keeps no state and turns the session into props.
 */
import { View } from 'react-native';
import { layout, ProgressBar } from '@/kit';
import { academyColors } from '../academyColors';
import { ExerciseView } from '../exercises/ExerciseView';
import { idOf, typeOf } from '../exercises/exercise';
import { useSilenceOnLeaving } from '../speech/speech';
import { LessonResult } from './LessonResult';
import { PlayerFooter } from './PlayerFooter';
import { Body, Stage, TopBar } from './Stage';
import { currentExercise, progress, score } from './session';
import { type Run, useRun } from './useRun';

/**
 * The fields of Run are gathered by the rest parameter and go to `useRun` as they are, so a field
 * added there needs no change here.
 */
type LessonPlayerProps = Run & {
  sceneImage?: string | null | undefined;
  passPercent?: number;
  /** Opens the next lesson. */
  onNext?: (() => void) | null;
  onClose: () => void;
};

/** One run through a lesson, a review or the mock exam, and then its result. */
export function LessonPlayer({ sceneImage, passPercent, onNext, onClose, ...run }: LessonPlayerProps) {
  const { session, outcome, choose, moveOn } = useRun(run);
  useSilenceOnLeaving();
  const exercise = currentExercise(session);
  // Handed to the exercise and the footer alike, so that both treat an exam answer the same way.
  const reveal = run.mode !== 'exam';

  if (!exercise) {
    return (
      <Stage>
        <LessonResult
          mode={run.mode}
          outcome={outcome}
          score={score(session)}
          missed={session.missed}
          passPercent={passPercent}
          onNext={run.mode === 'lesson' ? onNext : null}
          onDone={onClose}
        />
      </Stage>
    );
  }

  // The bar is drawn from the same rounded number that screen readers get, so the two agree: a
  // progress of 1/3 gives 33 and a share of 0.33.
  const percent = Math.round(progress(session) * 100);
  return (
    <Stage>
      <TopBar onClose={onClose} testID="academy-close">
        <View
          accessible
          role="progressbar"
          aria-label={run.title}
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={percent}
          style={layout.fill}
          testID="academy-progress"
        >
          <ProgressBar share={percent / 100} height={10} color={academyColors.progress} track={academyColors.tint} />
        </View>
      </TopBar>
      {/* Every step begins at the top and without picks, also one that brings the same exercise again. */}
      <Body key={`${session.index} ${idOf(exercise)}`}>
        <ExerciseView
          exercise={exercise}
          chosen={session.feedback?.chosen ?? null}
          onChoose={choose}
          reveal={reveal}
          sceneImage={session.index === 0 || typeOf(exercise) === 'card' ? sceneImage : null}
        />
      </Body>
      <PlayerFooter exercise={exercise} feedback={session.feedback} reveal={reveal} onNext={moveOn} />
    </Stage>
  );
}
