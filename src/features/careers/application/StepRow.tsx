import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, CheckCircle2, ChevronRight, Circle, Clock, colors, layout, spacing, Touchable } from '@/kit';

const ICONS = {
  done: [CheckCircle2, colors.success],
  review: [Clock, colors.pickupPin],
  waiting: [Clock, colors.faint],
  open: [Circle, colors.faint],
} as const;

type StepState = keyof typeof ICONS;

type StepRowProps = {
  label: string;
  note?: string | null | undefined;
  state: StepState;
  isFirst: boolean;
  /** Without it the row only tells. */
  onPress?: (() => void) | undefined;
  /** Not yet the driver's turn. */
  isDimmed?: boolean;
  isBusy?: boolean;
  testID?: string;
};

function StepIcon({ state }: { state: StepState }) {
  const { t } = useTexts();
  const [Icon, color] = ICONS[state];
  return (
    <View {...(state === 'done' && { role: 'img', 'aria-label': t('common.done') })}>
      <Icon size={22} color={color} />
    </View>
  );
}

/** One line of a checklist: a section of the dossier, or a step of an onboarding. */
export function StepRow({ label, note, state, isFirst, onPress, isDimmed, isBusy, testID }: StepRowProps) {
  return (
    <Touchable
      role={onPress || isDimmed ? 'button' : undefined}
      disabled={!onPress || isBusy}
      onPress={onPress}
      style={[styles.row, !isFirst && layout.ruleAbove, (isDimmed || isBusy) && styles.dimmed]}
      testID={testID}
    >
      <StepIcon state={state} />
      <View style={layout.texts}>
        <AppText variant="bodyStrong">{label}</AppText>
        {note ? <AppText variant="caption">{note}</AppText> : null}
      </View>
      {onPress ? <ChevronRight size={16} color={colors.faint} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  dimmed: { opacity: 0.55 },
});
