/*
 * Lists the drug tests, followed by a note on privacy. The note is a sibling of the list in the
 * same scrolling sheet, so it shows whatever state the list is in.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { TestList } from '@/features/equipment/drugTests/TestList';
import { useTexts } from '@/i18n/i18n';
import { AppText, ContentSheet, Screen, spacing } from '@/kit';

export default function DrugTestsScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('drugTest.title')} onBack={useCloseScreen()} />
      <ContentSheet contentStyle={{ gap: spacing.lg }}>
        <TestList />
        <AppText variant="caption">{t('drugTest.privacy')}</AppText>
      </ContentSheet>
    </Screen>
  );
}
