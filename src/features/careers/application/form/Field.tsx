/*
 * Draws one schema field as the input its type calls for and reports each change under the field's
 * key. `Field` is the memoized shell that marks the place of an error for scrolling, and `Input`
 * picks the control. Selects and dates get null for "nothing chosen", chips compare or parse the
 * value, and types without a case of their own become a text field tuned by `TEXT_INPUTS`.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Chip, type ChoiceOption, colors, DateField, Select, spacing, TextField } from '@/kit';
import { useErrorSpot } from './errorSpots';
import { ENDORSEMENTS, endorsementsIn, labelOf, maskMonth, type SchemaField, toggleEndorsement } from './schema';

/**
 * Props are compared by identity, so `field`, `states` and `onChange` have to stay the same
 * objects between renders. Passing the key to `onChange` lets one callback serve all fields of a
 * form or row.
 */
type FieldProps = {
  field: SchemaField;
  value: unknown;
  error: string | undefined;
  states: ChoiceOption[];
  onChange: (key: string, value: unknown) => void;
};

const DECIMAL = { keyboardType: 'decimal-pad' } as const;

/**
 * These settings shape the keyboard and the typing, not the value: a count is held as the text
 * that was typed. A type that is missing here gets a plain text field.
 */
const TEXT_INPUTS = new Map<string, TextInputProps>([
  ['tel', { keyboardType: 'phone-pad' }],
  ['email', { keyboardType: 'email-address', autoCapitalize: 'none', autoCorrect: false }],
  ['money', DECIMAL],
  ['percent', DECIMAL],
  ['count', DECIMAL],
  ['year', DECIMAL],
  ['vin', { autoCapitalize: 'characters', autoCorrect: false }],
  ['textarea', { multiline: true }],
  ['month', { keyboardType: 'number-pad', maxLength: 7, placeholder: 'YYYY-MM' }],
  // Kept from the phone's autofill, which would offer to store it as a password.
  [
    'ssn',
    {
      keyboardType: 'number-pad',
      maxLength: 11,
      secureTextEntry: true,
      autoComplete: 'off',
      importantForAutofill: 'no',
    },
  ],
]);

/** Drawn again only when its own value or error changes. */
export const Field = memo(function Field(props: FieldProps) {
  // `collapsable={false}` below keeps Android from flattening the wrapper, which would leave this
  // ref without a native view.
  const spot = useErrorSpot(props.error !== undefined);
  return (
    <View ref={spot} collapsable={false}>
      <Input {...props} />
    </View>
  );
});

function Input({ field, value, error, states, onChange }: FieldProps) {
  const { t } = useTexts();
  const { key, type } = field;
  // Null and undefined become an empty text, while 0 stays "0".
  const text = String(value ?? '');
  const change = (next: unknown) => onChange(key, next);
  const testID = `field-${key}`;
  const frame = { label: labelOf(field), error, testID };

  switch (type) {
    case 'state':
      return <Select {...frame} searchable options={states} value={text || null} onChange={change} />;
    case 'select': {
      // Both sides are compared as text, so a stored 2 finds the option whose value is 2.
      const options = (field.options ?? []).map((option) => ({ ...option, value: String(option.value) }));
      return <Select {...frame} options={options} value={text || null} onChange={change} />;
    }
    case 'date':
      return <DateField {...frame} value={text || null} onChange={change} />;
    case 'bool':
      // An unanswered null equals neither true nor false, so both chips stay off. The text "true"
      // would light neither as well.
      return (
        <Chips {...frame} role="radiogroup">
          {(['yes', 'no'] as const).map((answer) => (
            <View key={answer} style={styles.answer}>
              <Chip
                role="radio"
                label={t(`application.form.${answer}`)}
                isOn={value === (answer === 'yes')}
                onPress={() => change(answer === 'yes')}
                testID={`${testID}-${answer}`}
              />
            </View>
          ))}
        </Chips>
      );
    case 'endorsements':
      // All letters live in one text. Pressing T on "h,N/x" gives "N, T": what isn't a known
      // letter is dropped on the way.
      return (
        <Chips {...frame} role="group">
          {ENDORSEMENTS.map((letter) => (
            <Chip
              key={letter}
              label={letter}
              isOn={endorsementsIn(text).includes(letter)}
              onPress={() => change(toggleEndorsement(text, letter))}
              testID={`${testID}-${letter}`}
            />
          ))}
        </Chips>
      );
    default:
      // The order of the props counts: the settings by type come after the defaults and win, so an
      // email isn't capitalized and a month shows YYYY-MM even if its field has a placeholder.
      // Months are masked at each keystroke, "20210" becoming "2021-0".
      return (
        <TextField
          {...frame}
          autoCapitalize="sentences"
          placeholder={field.placeholder ?? (type === 'ssn' ? '123-45-6789' : undefined)}
          {...TEXT_INPUTS.get(type)}
          inputStyle={type === 'textarea' && styles.lines}
          value={text}
          onChangeText={(typed) => change(type === 'month' ? maskMonth(typed) : typed)}
        />
      );
  }
}

type ChipsProps = {
  label: string;
  error: string | undefined;
  role: 'radiogroup' | 'group';
  testID: string;
  children: ReactNode;
};

/**
 * Gives chips the label, error and test id that the other inputs get as props, and names the group
 * for screen readers.
 */
const Chips = ({ label, error, role, testID, children }: ChipsProps) => (
  <View style={styles.frame} testID={testID}>
    <AppText variant="label">{label}</AppText>
    <View role={role} aria-label={label} style={styles.chips}>
      {children}
    </View>
    {error ? (
      <AppText variant="caption" color={colors.danger} aria-live="polite">
        {error}
      </AppText>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  frame: { gap: 6 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  answer: { minWidth: 88 },
  lines: { minHeight: 88, textAlignVertical: 'top' },
});
