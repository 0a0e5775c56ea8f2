/*
 * Building blocks shared by the wizard's steps: cards, rows, labelled choices and the props that
 * tie a text field to the draft. `FormRow` tells the form where its fields lie, and `textProps`
 * supplies their value, change handler and error, so together they let a refused field be found
 * and marked.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  type ChoiceOption,
  type ChoiceProps,
  colors,
  FrequencyChips,
  layout,
  Select,
  type SelectProps,
  spacing,
} from '@/kit';
import type { FieldName } from '../wizard/refusals';
import type { StepProps } from '../wizard/useWizardForm';

/**
 * The `const` type parameter keeps the literals, so ['mi', 'km'] gives options of type 'mi' | 'km'
 * and `onChange` receives the same narrow type.
 */
export const optionsFrom = <const Value extends string>(
  values: readonly Value[],
  labelOf: (value: Value) => string,
): ChoiceOption<Value>[] => values.map((value) => ({ value, label: labelOf(value) }));

export const FormCard = ({ children }: { children: ReactNode }) => <Card style={layout.stackWide}>{children}</Card>;

export const SmallLabel = ({ children }: { children: string }) => (
  <AppText variant="label" color={colors.muted}>
    {children}
  </AppText>
);

export function LabelledChips<Value extends string>({ label, ...chips }: ChoiceProps<Value> & { label: string }) {
  return (
    <View role="group" aria-label={label} style={layout.stackSm}>
      <SmallLabel>{label}</SmallLabel>
      <FrequencyChips {...chips} style={layout.wrapping} />
    </View>
  );
}

export function WizardSelect<Value extends string>(props: SelectProps<Value>) {
  const { t } = useTexts();
  // The props come last, so a caller's `placeholder` or `containerStyle` replaces the default
  // entirely and isn't merged with it.
  return <Select placeholder={t('market.filters.any')} containerStyle={styles.field} {...props} />;
}

/** A row of a `FormCard` that the wizard can scroll to when one of its fields is refused. */
export function FormRow({ form, names, children }: StepProps & { names: FieldName[]; children: ReactNode }) {
  // The reported `y` is relative to the parent view. Rows therefore have to be direct children of
  // the card, or their positions couldn't be compared.
  return (
    <View onLayout={({ nativeEvent }) => form.onFieldsPlaced(names, nativeEvent.layout.y)} style={styles.row}>
      {children}
    </View>
  );
}

/** What a text field in a `FormRow` needs to show and change a text of the draft. */
export const textProps = (
  { draft, patch, errorOf }: StepProps['form'],
  name: 'make' | 'model' | 'vin' | 'mileage' | 'city' | 'title' | 'description' | 'priceInput',
) => ({
  value: draft[name],
  // Patches the field called `name` as typed. The test id drops 'Input', so 'priceInput' gives
  // 'wizard-price'.
  onChangeText: (text: string) => patch({ [name]: text }),
  error: errorOf(name),
  containerStyle: styles.field,
  testID: `wizard-${name.replace('Input', '')}`,
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  field: { flexGrow: 1, flexBasis: 0 },
});
