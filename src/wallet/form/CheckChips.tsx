/*
 * Draws one labelled group of chips for a field that can hold several codes at once. The codes
 * that are on live in the caller's comma-joined string. It is split to see which chips are on, and
 * a press hands a whole new string to `onChange`, so nothing is stored here.
 */
import { StyleSheet, View } from 'react-native';
import { hasText, useTexts } from '@/i18n/i18n';
import { AppText, Chip, spacing } from '@/kit';
import type { DocumentFieldSpec } from './fieldLists';

type CheckChipsProps = {
  label: string;
  spec: Extract<DocumentFieldSpec, { kind: 'checks' }>;
  /** The codes that are on, joined by commas, in the order in which they were switched on. */
  value: string;
  onChange: (value: string) => void;
};

const switchCode = (value: string, code: string): string => {
  // Splitting an empty string gives one empty part. Without the filter the first press on H would
  // yield ",H". From "H,N", a press on N gives "H" and a press on T gives "H,N,T".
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
          // A code that has no text shows as the bare code.
          const name = hasText(text) ? t(text) : code;
          return (
            <Chip
              key={code}
              label={showCode ? `${code} · ${name}` : name}
              isOn={isOn}
              onPress={() => onChange(switchCode(value, code))}
              testID={showCode ? `doc-endorse-${code}` : `doc-check-${key}-${code}`}
            />
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
