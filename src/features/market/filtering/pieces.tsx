/*
 * Building blocks for the filter screen, which wire the kit's inputs to the form hook. Each one
 * takes the value, handler and test id that the form produces for a parameter and adds a heading,
 * an "Any" option or an error line. They hold no state of their own, so what they show always
 * comes from the form's entries.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Translate, useTexts } from '@/i18n/i18n';
import {
  AppText,
  ChoiceChips,
  type ChoiceOption,
  colors,
  FormError,
  layout,
  Select,
  type SelectProps,
  spacing,
  TextField,
} from '@/kit';
import type { NumberField } from './filterForm';
import type { FilterForm } from './useFilterForm';

/**
 * The empty value is the one the form reports for an unset parameter, so "Any" is marked until
 * something is picked, and picking it clears the parameter.
 */
export const withAny = (options: readonly ChoiceOption[], t: Translate): ChoiceOption[] => [
  { value: '', label: t('market.filters.any') },
  ...options,
];

export const labelled = (values: readonly string[], label: (value: string, t: Translate) => string, t: Translate) =>
  values.map((value) => ({ value, label: label(value, t) }));

export const Section = ({
  title,
  isLast = false,
  children,
}: {
  title: string;
  isLast?: boolean;
  children: ReactNode;
}) => (
  <View style={[styles.section, !isLast && layout.ruleBelow]}>
    <AppText variant="cardTitle" role="heading" aria-level={2}>
      {title}
    </AppText>
    {children}
  </View>
);

/**
 * The first part is what `form.choice(name)` returns, meant to be spread into the section as it
 * is.
 */
type OptionSectionProps = ReturnType<FilterForm['choice']> & {
  title: string;
  options: ChoiceOption[];
  isLast?: boolean;
  children?: ReactNode;
};

/** Chips for "Any" and the options, and whatever follows from them. Nothing without options. */
export function OptionSection({ title, options, isLast = false, children, ...choice }: OptionSectionProps) {
  const { t } = useTexts();
  if (options.length === 0) return null;
  return (
    <Section title={title} isLast={isLast}>
      <ChoiceChips label={title} options={withAny(options, t)} {...choice} />
      {children}
    </Section>
  );
}

/** A value that the options lack still narrows the feed, so it is listed too and doesn't pass for "Any". */
export function AnySelect({ options, ...select }: SelectProps) {
  const { t } = useTexts();
  const { value } = select;
  // With options box and flatbed and the value reefer, the list becomes Any, reefer, box, flatbed.
  // The raw value serves as label because no text is known for it. An empty value adds nothing.
  const unlisted = value && !options.some((option) => option.value === value) ? [{ value, label: value }] : [];
  return <Select {...select} placeholder={t('market.filters.any')} options={withAny([...unlisted, ...options], t)} />;
}

type RangeProps = {
  form: FilterForm;
  title: string;
  /**
   * Lower end first: the position decides both the placeholder and the spoken label.
   */
  ends: [NumberField, NumberField];
  placeholders: [string, string];
  keypad: 'decimal-pad' | 'number-pad';
};

/**
 * Both ends share one error line, and the lower end's message comes first when both are faulty.
 */
export function Range({ form, title, ends, placeholders, keypad }: RangeProps) {
  const { t } = useTexts();
  // Called as a plain function rather than rendered as a component. A component defined here would
  // be a new type on every render, and the field would remount and lose its focus while typing.
  const end = (at: 0 | 1) => (
    <TextField
      {...form.field(ends[at])}
      placeholder={placeholders[at]}
      accessibilityLabel={`${title}: ${t(at === 0 ? 'market.filters.minPrice' : 'market.filters.maxPrice')}`}
      keyboardType={keypad}
      containerStyle={layout.fill}
    />
  );
  return (
    <Section title={title}>
      <View style={layout.rowSm}>
        {end(0)}
        <AppText color={colors.muted}>—</AppText>
        {end(1)}
      </View>
      <FormError text={form.errorOf(ends[0]) ?? form.errorOf(ends[1])} />
    </Section>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.md, paddingVertical: spacing.screen },
});
