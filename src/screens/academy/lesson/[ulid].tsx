/*
 * Plays one lesson named in the address. The outer component turns the parameters into a key and a
 * flag, and the inner one reads the lesson, makes a playable set of it and hands that to the
 * player. The catalog is read as well, only to find out which lesson comes next.
 */
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { useTextParams } from '@/core/screen/useTextParams';
import { lessonRoute } from '@/features/academy/catalog/rules';
import { useAcademyCatalog, useAcademyLesson } from '@/features/academy/data/queries';
import { LessonPlayer } from '@/features/academy/player/LessonPlayer';
import { NoRun } from '@/features/academy/player/NoRun';
import { usePlayableSet } from '@/features/academy/player/usePlayableSet';
import { useTexts } from '@/i18n/i18n';
import { GraduationCap } from '@/kit';

export default function AcademyLessonScreen() {
  // Parameters are text, so just the exact value "1" asks for a restart; "true" or "0" would
  // resume.
  const { ulid, restart } = useTextParams('ulid', 'restart');
  // A link can give the open screen another lesson, which is another run.
  return <Lesson key={`${ulid} ${restart}`} ulid={ulid} restart={restart === '1'} />;
}

function Lesson({ ulid, restart }: { ulid: string; restart: boolean }) {
  const { t } = useTexts();
  const router = useRouter();
  const close = useCloseScreen();
  const read = useAcademyLesson(ulid, { restart });
  const lesson = usePlayableSet(read.data);
  const next = useAcademyCatalog().data?.continue?.lesson_ulid;
  // Covers loading, failure and a lesson with nothing playable; `NoRun` gets the read to choose
  // among them.
  if (!lesson) {
    return (
      <NoRun
        read={read}
        icon={GraduationCap}
        emptyTitle={t('academy.player.empty')}
        onClose={close}
        loadingTestID="academy-lesson-loading"
      />
    );
  }
  // No next lesson is offered when the catalog has not arrived or still names this one. `replace`
  // puts the next lesson in this one's place, so going back does not walk through finished
  // lessons.
  return (
    <LessonPlayer
      mode="lesson"
      title={lesson.title ?? ''}
      lessonUlid={ulid}
      sceneImage={lesson.unit_image}
      exercises={lesson.exercises}
      resume={lesson.resume}
      onNext={next && next !== ulid ? () => router.replace(lessonRoute(next)) : null}
      onClose={close}
    />
  );
}
