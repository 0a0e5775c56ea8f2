import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, ChevronRight, colors, layout, ProgressBar, Touchable } from '@/kit';
import type { AcademyCourse } from '../data/records';
import { CourseSquare, trackLook } from './icons';
import { courseProgress } from './rules';

/** Two share a row of the grid, and a lone last one fills its row. */
export function CourseCard({ course, onPress }: { course: AcademyCourse; onPress: () => void }) {
  const { t } = useTexts();
  const { done, total, pct } = courseProgress(course);
  const lessons = t('academy.lessonsShort', { done, total });
  return (
    <Touchable
      aria-label={`${course.title ?? ''}, ${lessons}`}
      onPress={onPress}
      style={styles.cell}
      pressedOpacity={0.85}
      testID={`academy-course-${course.key ?? ''}`}
    >
      <Card elevation="none" style={[styles.grow, layout.stackSm]}>
        <View style={[layout.row, styles.top]}>
          <CourseSquare track={course.track} />
          <ChevronRight size={18} color={colors.muted} />
        </View>
        <AppText variant="h3" numberOfLines={2} style={[styles.grow, styles.title]}>
          {course.title}
        </AppText>
        <AppText variant="caption">{lessons}</AppText>
        <ProgressBar share={pct / 100} color={trackLook(course.track).bar} />
      </Card>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // With 48 % and the gap, two would no longer fit a row on the narrowest phones.
  cell: { flexBasis: '46%', flexGrow: 1 },
  grow: { flexGrow: 1 },
  top: { justifyContent: 'space-between' },
  title: { fontSize: 17 },
});
