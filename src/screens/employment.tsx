/*
 * Shows the employment history with the means to add to it below, both in one keyboard-aware
 * sheet. A caption in the header says what the history is used in. The list and the adding part
 * get no props, so nothing passes between them through this screen.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { AddEmployment } from '@/features/careers/employment/AddEmployment';
import { EmploymentList } from '@/features/careers/employment/EmploymentList';
import { useTexts } from '@/i18n/i18n';
import { AppText, ContentSheet, colors, Screen, spacing } from '@/kit';

export default function EmploymentScreen() {
  const { t } = useTexts();
  return (
    <Screen>
      <AppHeader title={t('employment.title')} onBack={useCloseScreen()} aboveSheet>
        <AppText
          variant="caption"
          color={colors.onDarkMuted}
          align="center"
          style={{ paddingHorizontal: spacing.header }}
        >
          {t('employment.usedIn')}
        </AppText>
      </AppHeader>
      <ContentSheet variant="sheet" keyboardAware contentStyle={{ gap: spacing.lg }}>
        <EmploymentList />
        <AddEmployment />
      </ContentSheet>
    </Screen>
  );
}
