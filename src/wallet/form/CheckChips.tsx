import { Pressable, StyleSheet, View } from 'react-native';
import { hasText, useTexts } from '@/i18n/i18n';
import { AppText, colors, radius, spacing } from '@/kit';
import type { DocumentFieldSpec } from './fieldLists';

type CheckChipsProps = {
  label: string;
  spec: Extract<DocumentFieldSpec, { kind: 'checks' }>;
  /** The codes that are on, joined by commas, in the order in which they were switched on. */
  value: string;
  onChange: (value: string) => void;
};

export const switchCode = (value: string, code: string): string => {
  const codes = value.split(',').filter(Boolean);
  return (codes.includes(code) ? codes.filter((other) => other !== code) : [...codes, code]).join(',');
};

export function CheckChips({ label, spec, value, onChange }: CheckChipsProps) {
  const { t } = useTexts();
  const { key, choices, choiceLabel, showCode } = spec;
  const chosen = value.split(',');
  return (
    <View style={styles.field} role="group" aria-label={label}>
      <AppText variant="label">{label}</AppText>
      <View style={styles.chips}>
        {choices.map((code) => {
          const isOn = chosen.includes(code);
          const text = `${choiceLabel}.${code}`;
          const name = hasText(text) ? t(text) : code;
          return (
            <Pressable
              key={code}
              role="checkbox"
              aria-checked={isOn}
              onPress={() => onChange(switchCode(value, code))}
              style={({ pressed }) => [styles.chip, isOn && styles.on, pressed && styles.pressed]}
              testID={showCode ? `doc-endorse-${code}` : `doc-check-${key}-${code}`}
            >
              <AppText variant="label" color={isOn ? colors.onDark : colors.ink}>
                {showCode ? `${code} · ${name}` : name}
              </AppText>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.screen,
    borderWidth: 1.5,
    borderColor: colors.hairline3,
    borderRadius: radius.full,
    backgroundColor: colors.surface,
  },
  on: { borderColor: colors.accentPurple, backgroundColor: colors.accentPurple },
  pressed: { opacity: 0.7 },
});
