/*
 * Draws the fields for year, make, model and VIN, and those for plate, state and miles. Both
 * groups work on the one form object that the equipment form passes in, and hold no typed values
 * themselves. The return key leads from the model to the VIN, then to the plate and, for a truck,
 * on to the miles.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { makeOptions, modelOptions, US_STATES, yearOptions } from '@/core/catalog/vehicleCatalog';
import { Select, spacing, TextField } from '@/kit';
import type { UnitType } from '../records';
import type { UnitForm } from './useUnitForm';

type FieldsProps = { kind: UnitType; form: UnitForm };

/**
 * Limits the input only: a shorter VIN is not an error in this form.
 */
const VIN_LENGTH = 17;

/** Codes are capitals, whatever the keyboard does. */
const code = ({ onChangeText, ...field }: ReturnType<UnitForm['text']>) => ({
  ...field,
  // `autoCapitalize` is only a hint to the keyboard and does nothing for pasted text, so the text
  // itself is changed: "1fuj" becomes "1FUJ".
  onChangeText: (text: string) => onChangeText(text.toUpperCase()),
  autoCapitalize: 'characters' as const,
  autoCorrect: false,
});

/**
 * A model belongs to its make, so another make empties it: after Mack and Anthem, Volvo leaves no
 * model. Choosing Mack again keeps Anthem. The `onChange` of the make has to stand after the
 * spread `choice`, whose own handler would otherwise win.
 */
export function VehicleFields({ kind, form }: FieldsProps) {
  const { make, model } = form.values;
  // The function runs on the first render only, so the list of years stays the same while the form
  // is open.
  const [years] = useState(() => yearOptions(new Date().getFullYear()));
  // Without a list for the make, the model becomes a text field under the same test ID.
  const models = modelOptions(make, model);
  return (
    <>
      <View style={styles.row}>
        <Select {...form.choice('year')} options={years} containerStyle={styles.narrow} testID="unit-year" />
        <Select
          {...form.choice('make')}
          options={makeOptions(kind === 'truck', make)}
          onChange={(chosen) => chosen !== make && form.set({ make: chosen, model: '' })}
          containerStyle={styles.wide}
          testID="unit-make"
        />
      </View>
      {models ? (
        <Select {...form.choice('model')} options={models} testID="unit-model" />
      ) : (
        <TextField {...form.text('model', 'vin')} autoCorrect={false} testID="unit-model" />
      )}
      <TextField {...code(form.text('vin', 'plate'))} maxLength={VIN_LENGTH} testID="unit-vin" />
    </>
  );
}

/** The plate, and the miles of a truck. */
export function PlateFields({ kind, form }: FieldsProps) {
  return (
    <>
      <View style={styles.row}>
        <TextField
          {...code(form.text('plate', kind === 'truck' ? 'odometer' : undefined))}
          containerStyle={styles.wide}
          testID="unit-plate"
        />
        <Select
          {...form.choice('plate_state')}
          options={US_STATES}
          searchable
          containerStyle={styles.narrow}
          testID="unit-plate-state"
        />
      </View>
      {kind === 'truck' ? (
        <TextField {...form.text('odometer')} keyboardType="number-pad" testID="unit-odometer" />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  narrow: { flex: 2 },
  wide: { flex: 3 },
});
