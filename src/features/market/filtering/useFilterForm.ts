import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import type { MarketFeedParams } from '../feedParams';
import { useCategories } from '../taxonomy/queries';
import {
  entriesFrom,
  type FilterEntries,
  formShape,
  isNumberField,
  isPrice,
  type NumberField,
  readEntries,
} from './filterForm';

/** The filters while they are edited; they are kept nowhere. `reveal` brings a field that can't be read into view. */
export function useFilterForm(incoming: MarketFeedParams, reveal: (input: TextInput) => void) {
  const { t } = useTexts();
  const [entries, setEntries] = useState(() => entriesFrom(incoming));
  const [faulty, setFaulty] = useState<NumberField[]>([]);
  const inputs = useRef(new Map<keyof FilterEntries, TextInput | null>());
  const shape = formShape(entries, useCategories());
  const { params, unreadable } = readEntries(entries, shape);

  const change = (changed: FilterEntries) => {
    setEntries((before) => ({ ...before, ...changed }));
    if (Object.keys(changed).some(isNumberField)) setFaulty([]);
  };

  return {
    entries,
    shape,
    params,
    change,
    errorOf: (name: NumberField) =>
      faulty.includes(name) ? t(isPrice(name) ? 'market.filters.priceInvalid' : 'common.notWhole') : undefined,
    /** For a control that picks one of some options; the empty text is "Any". */
    choice: (name: keyof FilterEntries) => ({
      value: entries[name] ?? '',
      onChange: (value: string) => change({ [name]: value }),
      testID: `filter-${name}`,
    }),
    field: (name: keyof FilterEntries) => ({
      value: entries[name] ?? '',
      onChangeText: (text: string) => change({ [name]: text }),
      ref: (input: TextInput | null) => void inputs.current.set(name, input),
      testID: `filter-${name}`,
    }),
    /** Whether all numbers can be read. */
    check: () => {
      const [first] = unreadable;
      setFaulty(unreadable);
      const input = first && inputs.current.get(first);
      if (input) reveal(input);
      return !first;
    },
  };
}

export type FilterForm = ReturnType<typeof useFilterForm>;
