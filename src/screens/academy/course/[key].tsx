/*
 * Shows one course, found by the key in its address. There is no separate request for it: the
 * course is picked out of the whole academy catalog, which also names the lesson to continue with.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { CourseView } from '@/features/academy/catalog/CourseView';
import { NoCatalog } from '@/features/academy/catalog/NoCatalog';
import { useAcademyCatalog } from '@/features/academy/data/queries';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function AcademyCourseScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { key } = useTextParams('key');
  const catalog = useAcademyCatalog();
  // Undefined while the catalog loads, after it failed, and for a key it does not contain. All
  // three cases fall to `NoCatalog`, which tells them apart by the read it receives.
  const course = catalog.data?.courses?.find((candidate) => candidate.key === key);
  // `||` also replaces an empty course title with the general one, which `??` would let through.
  return (
    <Screen>
      <AppHeader title={course?.title || t('academy.title')} onBack={close} />
      <ContentSheet contentStyle={layout.stack}>
        {course ? (
          <CourseView course={course} continueUlid={catalog.data?.continue?.lesson_ulid} />
        ) : (
          <NoCatalog read={catalog} heroHeight={140} lacking={{ title: t('academy.loadFailed') }} />
        )}
      </ContentSheet>
    </Screen>
  );
}
