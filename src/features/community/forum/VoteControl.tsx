import { Pressable, StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, ArrowBigUp, colors, spacing, TouchMargin } from '@/kit';

type VoteControlProps = {
  score: number;
  active: boolean;
  onToggle: () => void;
  size?: 'regular' | 'small';
  testID?: string;
};

export function VoteControl({ score, active, onToggle, size = 'regular', testID }: VoteControlProps) {
  const { t } = useTexts();
  const isSmall = size === 'small';
  return (
    <Pressable
      role="button"
      aria-label={t('forum.upvote')}
      aria-pressed={active}
      aria-selected={active}
      onPress={() => onToggle()}
      testID={testID}
      style={({ pressed }) => [styles.control, pressed && styles.pressed]}
    >
      <ArrowBigUp
        size={isSmall ? 16 : 19}
        color={active ? colors.accentPurple : colors.muted3}
        fill={active ? colors.accentPurple : 'none'}
      />
      <AppText variant={isSmall ? 'caption' : 'bodyStrong'} color={active ? colors.accentPurple : colors.muted}>
        {score}
      </AppText>
      <TouchMargin x={8} y={8} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  control: { minWidth: 28, minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  pressed: { opacity: 0.7 },
});
