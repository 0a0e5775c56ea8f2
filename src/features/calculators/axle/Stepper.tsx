/*
 * Draws a labelled value with a minus and a plus button. It keeps no state: a press reports its
 * direction, and the caller works out the new value and passes it back as text.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, colors, type LucideIcon, layout, Minus, Plus, radius, spacing, Touchable, TouchMargin } from '@/kit';

type StepperProps = {
  label: string;
  value: string;
  caption?: string;
  minusLabel: string;
  plusLabel: string;
  /**
   * Gets the direction and not an amount, so the size of a step, such as one hole or one notch, is
   * the caller's.
   */
  onStep: (direction: -1 | 1) => void;
};

export const Stepper = ({ label, value, caption, minusLabel, plusLabel, onStep }: StepperProps) => (
  <View style={[layout.row, layout.ruleAbove, styles.row]}>
    <View style={layout.fill}>
      <AppText variant="label">{label}</AppText>
      <AppText variant="cardTitle" aria-live="polite">
        {value}
      </AppText>
      {caption ? <AppText variant="caption">{caption}</AppText> : null}
    </View>
    <Step icon={Minus} label={minusLabel} onPress={() => onStep(-1)} />
    <Step icon={Plus} label={plusLabel} onPress={() => onStep(1)} />
  </View>
);

/**
 * The icon carries no text, so the label is what a screen reader announces. Icon is capitalised
 * because JSX takes a lowercase name for a built-in element.
 */
const Step = ({ icon: Icon, label, onPress }: { icon: LucideIcon; label: string; onPress: () => void }) => (
  <Touchable aria-label={label} onPress={onPress} style={styles.step}>
    <Icon size={20} color={colors.ink} />
    <TouchMargin x={6} y={6} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { paddingTop: spacing.md },
  step: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.button,
    backgroundColor: colors.chipBg,
  },
});
