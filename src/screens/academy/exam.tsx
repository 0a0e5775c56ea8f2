/*
 * Runs the exam in two phases: an introduction with the pass mark, then the player. A single flag
 * moves from the first to the second, and nothing here sets it back; leaving closes the screen.
 */
import { useState } from 'react';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useElpTest } from '@/features/academy/data/queries';
import { LessonPlayer } from '@/features/academy/player/LessonPlayer';
import { USUAL_PASS_PERCENT } from '@/features/academy/player/LessonResult';
import { NoRun } from '@/features/academy/player/NoRun';
import { usePlayableSet } from '@/features/academy/player/usePlayableSet';
import { ExamIntro } from '@/features/academy/practice/ExamIntro';
import { useTexts } from '@/i18n/i18n';
import { Shield } from '@/kit';

export default function ElpExamScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const [isStarted, setIsStarted] = useState(false);
  const read = useElpTest();
  const test = usePlayableSet(read.data);
  const exercises = test?.exercises ?? [];
  // The playable set's mark comes first, then the raw answer's while no set exists, then the usual
  // one. A set without a mark goes straight to the usual value.
  const pass = (test ?? read.data)?.pass_percent ?? USUAL_PASS_PERCENT;

  // Checked before the read's state, so a failed refetch cannot take the player away in the middle
  // of an exam.
  if (isStarted) {
    return (
      <LessonPlayer
        mode="exam"
        title={t('academy.exam.title')}
        exercises={exercises}
        passPercent={pass}
        onClose={close}
      />
    );
  }
  // A failure matters only without a set; one already at hand still leads to the introduction.
  if (read.isError && !test) {
    return <NoRun read={read} icon={Shield} failedTitle={t('academy.exam.loadFailed')} onClose={close} />;
  }
  return (
    <ExamIntro
      exercises={exercises}
      pass={pass}
      isLoading={read.isPending && !test}
      onStart={() => setIsStarted(true)}
      onClose={close}
    />
  );
}
