/*
 * Draws one line of a checklist from a state and a few flags, and keeps no state itself. The state
 * picks the icon and its colour, while `onPress`, `isDimmed` and `isBusy` decide together whether
 * the row can be pressed and how strongly it shows.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { CheckCircle2, Circle, Clock, colors, layout, spacing, TitleRow, Touchable } from '@/kit';

/**
 * `StepState` is taken from these keys, so a new state needs only its pair of icon and colour
 * here.
 */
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

/**
 * Only `done` is spoken by a screen reader.
 */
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
  // A dimmed row without `onPress` stays a disabled button; a row with neither has no role.
  return (
    <Touchable
      role={onPress || isDimmed ? 'button' : undefined}
      disabled={!onPress || isBusy}
      onPress={onPress}
      style={[styles.row, !isFirst && layout.ruleAbove, (isDimmed || isBusy) && styles.dimmed]}
      testID={testID}
    >
      <TitleRow
        variant="bodyStrong"
        icon={<StepIcon state={state} />}
        title={label}
        caption={note}
        chevron={onPress !== undefined}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 52, justifyContent: 'center', paddingVertical: spacing.md },
  dimmed: { opacity: 0.55 },
});
