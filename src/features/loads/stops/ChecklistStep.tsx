import { Pressable, StyleSheet } from 'react-native';
import { AppText, CheckCircle2, ChevronRight, Circle, colors, type LucideIcon, spacing, useLineLimit } from '@/kit';

type ChecklistStepProps = {
  icon: LucideIcon;
  label: string;
  value: string;
  isDone: boolean;
  onPress: () => void;
  testID: string;
};

export function ChecklistStep({ icon: Icon, label, value, isDone, onPress, testID }: ChecklistStepProps) {
  const lines = useLineLimit();
  return (
    <Pressable
      role="button"
      aria-label={`${label}: ${value}`}
      onPress={onPress}
      testID={testID}
      style={({ pressed }) => [styles.step, pressed && styles.pressed]}
    >
      <DoneMark isDone={isDone} />
      <Icon size={16} color={colors.muted3} strokeWidth={2} />
      <AppText variant="label">{label}</AppText>
      <AppText
        variant="label"
        color={isDone ? colors.ink : colors.accentPurple}
        align="right"
        numberOfLines={lines}
        style={styles.value}
      >
        {value}
      </AppText>
      <ChevronRight size={16} color={colors.faint2} strokeWidth={2} />
    </Pressable>
  );
}

function DoneMark({ isDone }: { isDone: boolean }) {
  return isDone ? (
    <CheckCircle2 size={18} color={colors.onDark} fill={colors.success} strokeWidth={2} />
  ) : (
    <Circle size={18} color={colors.faint2} strokeWidth={2} />
  );
}

const styles = StyleSheet.create({
  step: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.hairline3,
  },
  pressed: { opacity: 0.6 },
  value: { flex: 1 },
});
