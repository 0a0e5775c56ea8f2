import { Pressable, StyleSheet, View } from 'react-native';
import { AppText, type ChoiceProps, colors, radius, spacing } from '@/kit';

/** Chips big enough for a cold, wet thumb. */
export function ChoiceChips<Value extends string>({ options, value, onChange, style }: ChoiceProps<Value>) {
  return (
    <View style={[styles.chips, style]}>
      {options.map((option) => {
        const isChosen = option.value === value;
        return (
          <Pressable
            key={option.value}
            role="button"
            aria-pressed={isChosen}
            onPress={() => onChange(option.value)}
            style={({ pressed }) => [styles.chip, isChosen && styles.chosen, pressed && styles.pressed]}
          >
            <AppText variant="bodyStrong" color={isChosen ? colors.onDark : colors.ink}>
              {option.label}
            </AppText>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    minWidth: 64,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.screen,
    borderWidth: 1.5,
    borderColor: colors.hairline3,
    borderRadius: radius.full,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.accentPurple, backgroundColor: colors.accentPurple },
  pressed: { opacity: 0.7 },
});
