import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, colors, radius, spacing } from '@/kit';
import type { Exercise } from '../data/records';
import { academyColors, look } from '../look';
import { speak } from '../speech/speech';
import { Line } from './pieces';

type OptionsProps = { exercise: Exercise; chosen: string | null; reveal: boolean; onChoose: (id: string) => void };

export function Options({ exercise, chosen, reveal, onChoose }: OptionsProps) {
  const markOf = (id: string) => {
    if (chosen === null) return null;
    if (reveal && id === exercise.correct_option) return look.right;
    if (id !== chosen) return styles.dimmed;
    return reveal ? look.wrong : styles.chosen;
  };
  return (
    <View style={look.buttons}>
      {exercise.options?.map((option) => {
        const id = option.id ?? '';
        return (
          <Pressable
            key={id}
            role="button"
            aria-selected={id === chosen}
            disabled={chosen !== null}
            onPress={() => {
              speak(option.speak);
              onChoose(id);
            }}
            style={({ pressed }) => [styles.option, pressed && look.pressed, markOf(id)]}
            testID={`academy-option-${id}`}
          >
            <AppText variant="bodyStrong" style={styles.text}>
              {option.text}
            </AppText>
            <Line>{option.sub}</Line>
          </Pressable>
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
