/*
 * Shows text, select and date fields with state that lasts as long as the samples stay mounted.
 * Each controlled field reads its value from one state and writes back through that state's
 * setter, so typing in one leaves the others alone. The odometer field differs: it has only a
 * default value, and its error stays whatever is typed.
 */
import { useState } from 'react';
import { DateField, Select, TextField, Truck } from '@/kit';
import { Section } from './Section';

const STATES = [
  'Alabama',
  'Arizona',
  'Arkansas',
  'California',
  'Colorado',
  'Georgia',
  'Nevada',
  'Ohio',
  'Texas',
  'Utah',
];
/**
 * Pairs a lower-case value with the label as written: 'Ohio' becomes value 'ohio' with label
 * 'Ohio'.
 */
const OPTIONS = STATES.map((label) => ({ value: label.toLowerCase(), label }));

export function FieldSamples() {
  const [unit, setUnit] = useState('');
  // Starts filled, so that there is something to reveal at once.
  const [password, setPassword] = useState('diesel-and-coffee');
  const [state, setState] = useState<string | null>(null);
  const [day, setDay] = useState<string | null>(null);
  return (
    <>
      <Section title="TextField">
        <TextField
          label="Unit number"
          placeholder="4021"
          hint="As it stands on the door"
          icon={Truck}
          value={unit}
          onChangeText={setUnit}
          testID="playground-text"
        />
        <TextField
          label="Password"
          variant="filled"
          secureTextEntry
          revealable
          value={password}
          onChangeText={setPassword}
          testID="playground-password"
        />
        <TextField label="Odometer" error="Lower than the last reading" defaultValue="12" inputMode="numeric" />
      </Section>
      <Section title="Select">
        <Select
          label="State"
          placeholder="Choose a state"
          options={OPTIONS}
          value={state}
          onChange={setState}
          searchable
          testID="playground-select"
        />
      </Section>
      <Section title="DateField">
        <DateField label="Expires" value={day} onChange={setDay} testID="playground-date" />
      </Section>
    </>
  );
}
