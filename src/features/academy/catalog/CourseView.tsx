/*
 * Shows one course: a navy summary with its overall progress, then an accordion for each unit with
 * the lessons inside. The unit to open is chosen once for the whole list and handed down as a
 * flag. A press on a lesson row leads to that lesson's route.
 */
import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Accordion, AppText, colors, IconTile, layout, NavyCard, ProgressBar } from '@/kit';
import type { AcademyCourse, AcademyUnit } from '../data/records';
import { CourseIcon, UnitIcon } from './icons';
import { LessonRow } from './LessonRow';
import { ON_NAVY_LINE } from './Metrics';
import { courseProgress, lessonRoute, unitToOpen } from './rules';

type CourseViewProps = { course: AcademyCourse; continueUlid: string | null | undefined };

export function CourseView({ course, continueUlid }: CourseViewProps) {
  const units = course.units ?? [];
  // The result is compared by identity below, so it has to be one of the objects in `units` and
  // not a copy. The lesson to continue picks its unit first; failing that, a unit with something
  // left to do is preferred.
  const opened = unitToOpen(units, continueUlid);
  return (
    <>
      <Summary course={course} />
      {units.map((unit) => (
        <Unit key={unit.ulid ?? unit.key} unit={unit} defaultOpen={unit === opened} />
      ))}
    </>
  );
}

function Summary({ course }: { course: AcademyCourse }) {
  const { t } = useTexts();
  // The whole result goes into the progress text, while the bar needs a share from 0 to 1. With 4
  // lessons done of 3 the text keeps both counts, "4 / 3", but the percentage stays at 100, so the
  // bar gets 1.
  const progress = courseProgress(course);
  return (
    <NavyCard testID="academy-course-summary">
      <View style={layout.stack}>
        <View style={layout.row}>
          <IconTile size={44} background="rgba(255,255,255,0.12)">
            <CourseIcon track={course.track} size={22} color={colors.onDark} />
          </IconTile>
          <View style={[layout.fill, layout.stackXs]}>
            <AppText variant="h2" color={colors.onDark}>
              {course.title}
            </AppText>
            {course.description ? (
              <AppText variant="caption" color={colors.onDarkMuted}>
                {course.description}
              </AppText>
            ) : null}
          </View>
        </View>
        <View style={styles.line} />
        <ProgressBar share={progress.pct / 100} color={colors.onDark} track={ON_NAVY_LINE} />
        <AppText variant="caption" color={colors.onDarkMuted}>
          {t('academy.courseProgress', progress)}
        </AppText>
      </View>
    </NavyCard>
  );
}

function Unit({ unit, defaultOpen }: { unit: AcademyUnit; defaultOpen: boolean }) {
  const { t } = useTexts();
  const router = useRouter();
  // A unit without a list reads as 0 of 0 and has no rows. In a list of two, the first row has a
  // rule below it and the last has none. A lesson without a ulid ignores the press, since there is
  // no route to build.
  const lessons = unit.lessons ?? [];
  // Counted from the unit's own lessons: one available and one locked lesson give 0 of 2.
  const done = lessons.filter(({ status }) => status === 'completed').length;
  return (
    <Accordion
      title={unit.title ?? ''}
      subtitle={t('academy.lessonsShort', { done, total: lessons.length })}
      icon={<UnitIcon unitKey={unit.key} />}
      defaultOpen={defaultOpen}
      testID={`academy-unit-${unit.key ?? ''}`}
    >
      {lessons.map((lesson, index) => (
        <LessonRow
          key={lesson.ulid ?? lesson.key}
          lesson={lesson}
          divider={index < lessons.length - 1}
          onPress={() => lesson.ulid && router.push(lessonRoute(lesson.ulid))}
        />
      ))}
    </Accordion>
  );
}

const styles = StyleSheet.create({ line: { height: StyleSheet.hairlineWidth, backgroundColor: ON_NAVY_LINE } });
