/*
 * Shows a card that opens with a target icon, translated title and hint, and leaves the press to
 * its caller.
 */
import { useTexts } from '@/i18n/i18n';
import { LinkCard, Target } from '@/kit';

export function QuickPracticeRow({ onPress }: { onPress: () => void }) {
  const { t } = useTexts();
  return (
    <LinkCard
      icon={<Target size={34} color="#1769E8" />}
      title={t('academy.quickPractice')}
      caption={t('academy.practiceHint')}
      onPress={onPress}
      testID="academy-practice"
    />
  );
}
