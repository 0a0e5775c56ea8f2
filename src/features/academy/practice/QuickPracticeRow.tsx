import { Pressable, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, ChevronRight, colors, Target } from '@/kit';
import { look } from '../look';

export function QuickPracticeRow({ onPress }: { onPress: () => void }) {
  const { t } = useTexts();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => pressed && look.pressed}
      testID="academy-practice"
    >
      <Card elevation="none" style={look.row}>
        <Target size={34} color="#1769E8" />
        <View style={[look.fill, look.lines]}>
          <AppText variant="h3">{t('academy.quickPractice')}</AppText>
          <AppText variant="caption" numberOfLines={2}>
            {t('academy.practiceHint')}
          </AppText>
        </View>
        <ChevronRight size={18} color={colors.muted} />
      </Card>
    </Pressable>
  );
}
