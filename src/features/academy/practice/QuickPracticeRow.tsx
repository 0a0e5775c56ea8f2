import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, ChevronRight, colors, layout, Target, Touchable } from '@/kit';

export function QuickPracticeRow({ onPress }: { onPress: () => void }) {
  const { t } = useTexts();
  return (
    <Touchable onPress={onPress} pressedOpacity={0.85} testID="academy-practice">
      <Card elevation="none" style={layout.row}>
        <Target size={34} color="#1769E8" />
        <View style={[layout.fill, layout.stackXs]}>
          <AppText variant="h3">{t('academy.quickPractice')}</AppText>
          <AppText variant="caption" numberOfLines={2}>
            {t('academy.practiceHint')}
          </AppText>
        </View>
        <ChevronRight size={18} color={colors.muted} />
      </Card>
    </Touchable>
  );
}
