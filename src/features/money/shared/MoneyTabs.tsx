/*
 * Draws a strip of tabs of equal width for a choice that the parent holds. A press only reports
 * the option's value, and the selection moves when the parent passes that value back.
 */
import { StyleSheet, View } from 'react-native';
import { AppText, colors, radius, shadows, spacing, Touchable } from '@/kit';

type MoneyTabsProps<Value> = {
  options: { value: Value; label: string }[];
  value: Value;
  onChange: (value: Value) => void;
  /** "dark" in the header of a navy card. */
  tone?: 'light' | 'dark';
};

/**
 * Each tone pairs a colour for the selected tab with one for the others. The light strip also
 * brings its own surface and shadow, while the dark one is transparent and needs a dark card
 * behind it.
 */
const TONES = {
  light: { on: colors.accentPurple, off: colors.muted },
  dark: { on: colors.onDark, off: colors.onDarkMuted },
};

export function MoneyTabs<Value extends string>({ options, value, onChange, tone = 'light' }: MoneyTabsProps<Value>) {
  const { on, off } = TONES[tone];
  return (
    <View role="tablist" style={[styles.strip, tone === 'light' && styles.light]}>
      {options.map((option) => {
        // The underline is laid out under each tab and only coloured under the selected one, so
        // the labels don't shift when the selection changes.
        const isSelected = option.value === value;
        return (
          <Touchable
            key={option.value}
            role="tab"
            aria-selected={isSelected}
            onPress={() => onChange(option.value)}
            style={styles.tab}
          >
            <AppText
              variant={isSelected ? 'bodyStrong' : 'body'}
              color={isSelected ? on : off}
              align="center"
              numberOfLines={1}
            >
              {option.label}
            </AppText>
            <View style={[styles.underline, isSelected && { backgroundColor: on }]} />
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row' },
  light: { borderRadius: radius.card, backgroundColor: colors.surface, ...shadows.list },
  tab: { flex: 1, justifyContent: 'flex-end', gap: spacing.md, minHeight: 44 },
  underline: { height: 3, marginHorizontal: spacing.md, borderTopLeftRadius: 3, borderTopRightRadius: 3 },
});
