/*
 * Joins a pressable field to a sheet with the options. A press opens the sheet, and a choice goes
 * to the owner, whose new value comes back as a prop and is looked up among the options for its
 * label. Only whether the sheet is open is kept here.
 */
import { useState } from 'react';
import type { ChoiceOption } from '../choices/choices';
import { ChevronDown } from '../theme/icons';
import { FieldButton } from './FieldButton';
import type { FieldFrameProps } from './FieldFrame';
import { SelectSheet } from './SelectSheet';

/** For a screen reader, in every language. */
const CLOSE = 'Close';

export type SelectProps<Value extends string = string> = Omit<FieldFrameProps, 'hint'> & {
  value: Value | null | undefined;
  options: readonly ChoiceOption<Value>[];
  onChange: (value: Value) => void;
  placeholder?: string | undefined;
  /** Of the sheet; the label otherwise. */
  title?: string | undefined;
  searchable?: boolean | undefined;
  /** Why there is nothing to choose from, once that is known. */
  emptyText?: string | undefined;
  testID?: string | undefined;
};

/** One choice out of a list, which opens in a sheet. */
export function Select<Value extends string = string>({
  value,
  options,
  onChange,
  placeholder,
  title,
  searchable = false,
  emptyText,
  testID,
  ...frame
}: SelectProps<Value>) {
  const [isOpen, setIsOpen] = useState(false);
  // A value that no option has, such as an empty text after a choice is taken back, finds no
  // label, so the placeholder shows. A searchable field without a placeholder passes an empty text
  // and not null, since null would leave the search box out.
  return (
    <>
      <FieldButton
        {...frame}
        hint={options.length === 0 ? emptyText : undefined}
        placeholder={placeholder}
        value={options.find((option) => option.value === value)?.label}
        icon={ChevronDown}
        isOpen={isOpen}
        onPress={() => setIsOpen(true)}
        testID={testID}
      />
      <SelectSheet
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        closeLabel={placeholder || frame.label || CLOSE}
        title={title ?? frame.label}
        value={value}
        options={options}
        onChoose={(chosen) => {
          onChange(chosen);
          setIsOpen(false);
        }}
        searchPlaceholder={searchable ? (placeholder ?? '') : null}
        emptyText={emptyText}
        testID={testID}
      />
    </>
  );
}
