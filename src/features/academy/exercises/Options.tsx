/*
 * Draws an exercise's answers as a column of buttons and restyles them once one is chosen. A press
 * speaks the option and then reports its id. The new look comes back through the `chosen` prop, so
 * the parent has to store the answer before the buttons lock and change.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, colors, layout, radius, spacing, Touchable } from '@/kit';
import { academyColors } from '../academyColors';
import type { Exercise } from '../data/records';
import { speak } from '../speech/speech';
import { marks } from './marks';
import { Line } from './pieces';

type OptionsProps = { exercise: Exercise; chosen: string | null; reveal: boolean; onChoose: (id: string) => void };

export function Options({ exercise, chosen, reveal, onChoose }: OptionsProps) {
  // The order of the checks matters: the right option is picked out before the unchosen ones are
  // dimmed. With 'no' chosen and 'yes' right, reveal marks 'yes' as right and 'no' as wrong.
  // Without reveal, 'yes' is dimmed like any other and 'no' gets the neutral chosen style.
  const markOf = (id: string) => {
    if (chosen === null) return null;
    if (reveal && id === exercise.correct_option) return marks.right;
    if (id !== chosen) return styles.dimmed;
    return reveal ? marks.wrong : styles.chosen;
  };
  return (
    <View style={layout.stackSm}>
      {exercise.options?.map((option) => {
        const id = option.id ?? '';
        return (
          <Touchable
            key={id}
            aria-selected={id === chosen}
            disabled={chosen !== null}
            onPress={() => {
              speak(option.speak);
              onChoose(id);
            }}
            style={[styles.option, markOf(id)]}
            pressedOpacity={0.85}
            testID={`academy-option-${id}`}
          >
            <AppText variant="bodyStrong" style={styles.text}>
              {option.text}
            </AppText>
            <Line>{option.sub}</Line>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  option: {
    minHeight: 56,
    justifyContent: 'center',
    gap: 2,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.screen,
    borderRadius: radius.card,
    borderWidth: 2,
    borderColor: academyColors.border,
    backgroundColor: colors.surface,
  },
  text: { fontSize: 15 },
  chosen: { borderColor: academyColors.primary, backgroundColor: academyColors.tint },
  dimmed: { opacity: 0.55 },
});
