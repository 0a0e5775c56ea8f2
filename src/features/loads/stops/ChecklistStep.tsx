/*
 * Draws one step of a checklist as a row that is pressed as a whole: a done mark, an icon, the
 * label and, at the right, the value. It keeps no state; the caller decides what counts as done
 * and what a press does. The done flag changes both the mark and the colour of the value.
 */
import { StyleSheet } from 'react-native';
import {
  AppText,
  CheckCircle2,
  ChevronRight,
  Circle,
  colors,
  type LucideIcon,
  layout,
  spacing,
  Touchable,
  useLineLimit,
} from '@/kit';

type ChecklistStepProps = {
  icon: LucideIcon;
  label: string;
  value: string;
  isDone: boolean;
  onPress: () => void;
  testID: string;
};

export function ChecklistStep({ icon: Icon, label, value, isDone, onPress, testID }: ChecklistStepProps) {
  // The value takes the width that the label leaves and is cut off after this many lines.
  const lines = useLineLimit();
  return (
    <Touchable aria-label={`${label}: ${value}`} onPress={onPress} testID={testID} style={styles.step}>
      <DoneMark isDone={isDone} />
      <Icon size={16} color={colors.muted3} strokeWidth={2} />
      <AppText variant="label">{label}</AppText>
      <AppText
        variant="label"
        color={isDone ? colors.ink : colors.accentPurple}
        align="right"
        numberOfLines={lines}
        style={layout.fill}
      >
        {value}
      </AppText>
      <ChevronRight size={16} color={colors.faint2} strokeWidth={2} />
    </Touchable>
  );
}

function DoneMark({ isDone }: { isDone: boolean }) {
  return isDone ? (
    <CheckCircle2 size={18} color={colors.onDark} fill={colors.success} strokeWidth={2} />
  ) : (
    <Circle size={18} color={colors.faint2} strokeWidth={2} />
  );
}

/**
 * The 48 is a minimum, so a value that wraps can make the row taller.
 */
const styles = StyleSheet.create({
  step: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.hairline3,
  },
});
