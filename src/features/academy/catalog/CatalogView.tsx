/*
 * Lays out the catalogue from top to bottom: the continue card, the courses in the order given,
 * and a row for practice. It keeps no state of its own. The children report a press, and the press
 * is turned into a route here, so the cards need no router.
 */
import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, spacing } from '@/kit';
import type { AcademyCatalog } from '../data/records';
import { QuickPracticeRow } from '../practice/QuickPracticeRow';
import { ContinueCard } from './ContinueCard';
import { CourseCard } from './CourseCard';
import { lessonRoute, lessonToContinue } from './rules';

/** What to take next, how far each course has come, and where to practise. */
export function CatalogView({ catalog }: { catalog: AcademyCatalog }) {
  const { t } = useTexts();
  const router = useRouter();
  // Shared by the practice row and the continue card, which calls it when it has no lesson id to
  // open.
  const openPractice = () => router.push('/academy/practice');
  // The list key prefers a course's ulid, but the course route is built from its `key`.
  return (
    <>
      <ContinueCard
        next={lessonToContinue(catalog)}
        stats={catalog.stats}
        onOpen={(ulid) => router.push(lessonRoute(ulid))}
        onPractice={openPractice}
      />
      <AppText variant="h2" role="heading" style={styles.heading}>
        {t('academy.chooseCourse')}
      </AppText>
      <View style={styles.grid}>
        {catalog.courses?.map((course) => (
          <CourseCard
            key={course.ulid ?? course.key}
            course={course}
            onPress={() => router.push({ pathname: '/academy/course/[key]', params: { key: course.key ?? '' } })}
          />
        ))}
      </View>
      <QuickPracticeRow onPress={openPractice} />
    </>
  );
}

const styles = StyleSheet.create({
  heading: { fontSize: 20, marginTop: spacing.sm },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
});
