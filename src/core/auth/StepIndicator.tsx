/*
 * Shows a row of numbered steps, with those behind ticked and the current one lit. Each step draws
 * its dot between two half lines, and the halves of neighbours meet to form the connection. The
 * whole row reports itself as one progress bar, whose spoken value is the label of the current
 * step.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Check, colors, font } from '@/kit';

const LIT = '#2563eb';

type StepIndicatorProps = {
  steps: string[];
  /** Counted from 1. */
  current: number;
};

export function StepIndicator({ steps, current }: StepIndicatorProps) {
  return (
    <View
      role="progressbar"
      aria-valuemin={1}
      aria-valuemax={steps.length}
      aria-valuenow={current}
      aria-valuetext={steps[current - 1]}
      style={styles.row}
    >
      {steps.map((label, index) => {
        // With 2 of 3 current, dot 1 has a tick, dot 2 its number on a lit ground, and dot 3 just
        // a frame. The right half after step 1 (1 < 2) and the left half before step 2 (2 <= 2)
        // are both lit, so the two conditions must change together. Labels serve as keys and must
        // differ.
        const number = index + 1;
        return (
          <View key={label} style={styles.step}>
            <View style={[styles.row, styles.dots]}>
              <Line isShown={index > 0} isLit={number <= current} />
              <Dot number={number} isLit={number <= current} isDone={number < current} />
              <Line isShown={number < steps.length} isLit={number < current} />
            </View>
            <AppText variant="caption" color={number === current ? colors.onDark : colors.onDarkMuted}>
              {label}
            </AppText>
          </View>
        );
      })}
    </View>
  );
}

/** The way to a new account, of which each screen shows its own step. */
export function SignUpSteps({ current }: { current: 1 | 2 }) {
  const { t } = useTexts();
  // `current` ends at 2 here, so the last step appears as one still to come.
  return (
    <StepIndicator steps={[t('auth.stepAccount'), t('auth.stepVerify'), t('auth.stepFinish')]} current={current} />
  );
}

/** One that isn't shown takes its room all the same, so that every dot stays over its label. */
function Line({ isShown, isLit }: { isShown: boolean; isLit: boolean }) {
  return <View style={[styles.line, isLit && styles.litLine, !isShown && styles.noLine]} />;
}

function Dot({ number, isLit, isDone }: { number: number; isLit: boolean; isDone: boolean }) {
  return (
    <View style={[styles.dot, isLit && styles.litDot]}>
      {isDone ? (
        <Check size={16} color={colors.onDark} strokeWidth={3} />
      ) : (
        <AppText color={colors.onDark} style={styles.number}>
          {number}
        </AppText>
      )}
    </View>
  );
}

/**
 * `dots` has to stretch because `step` centres its children; without it the lines, which have no
 * width of their own, would have no room to grow into.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  dots: { alignSelf: 'stretch' },
  step: { flex: 1, alignItems: 'center', gap: 6 },
  line: { flex: 1, height: 2, backgroundColor: 'rgba(255,255,255,0.28)' },
  litLine: { backgroundColor: LIT },
  noLine: { opacity: 0 },
  dot: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.55)',
    borderRadius: 15,
  },
  litDot: { backgroundColor: LIT, borderColor: LIT },
  number: { ...font.bold, fontSize: 14 },
});
