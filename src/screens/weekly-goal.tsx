/*
 * Frames the weekly goal form between a header and a sheet that makes room for the keyboard.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { GoalForm } from '@/features/money/week/GoalForm';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, layout, Screen } from '@/kit';

export default function WeeklyGoalScreen() {
  const { t } = useTexts();
  // Called once and shared, so going back and finishing the form leave the screen alike.
  const close = useCloseScreen();
  return (
    <Screen>
      <AppHeader title={t('earnings.weeklyGoal')} onBack={close} />
      <ContentSheet keyboardAware contentStyle={layout.stack}>
        <GoalForm onDone={close} />
      </ContentSheet>
    </Screen>
  );
}
