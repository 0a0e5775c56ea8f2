/*
 * Renders the fields and checks what a user sees, hears and gets reported: notes and values for a
 * screen reader, the reveal button, the search in a select, and the days that go in and out of the
 * date picker. The picker tests replace the opening of the Android window with a spy, read the
 * options it was given and call its callbacks by hand.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '../theme/tokens';
import { DateField } from './DateField';
import { FormError } from './FormError';
import { Select } from './Select';
import { TextField } from './TextField';

/**
 * The style prop may be a nested array, so it is flattened first. The colour tells whether a field
 * is open.
 */
const borderOf = (testID: string) => StyleSheet.flatten(screen.getByTestId(testID).props.style).borderColor;

test('an error takes the place of the hint', () => {
  const { rerender } = render(<TextField label="Unit" hint="On the door" />);
  expect(screen.getByText('On the door')).toBeTruthy();
  rerender(<TextField label="Unit" hint="On the door" error="Unknown unit" />);
  expect(screen.queryByText('On the door')).toBeNull();
  // Read out as soon as it appears.
  expect(screen.getByText('Unknown unit').props.accessibilityLiveRegion).toBe('polite');
  render(<FormError text="No such company" />);
  expect(screen.getByText('No such company').props.accessibilityLiveRegion).toBe('polite');
});

test('a choice that is taken back is no longer said', () => {
  const select = (value: string) => (
    <Select label="State" value={value} options={STATES} onChange={() => {}} placeholder="Any" testID="state" />
  );
  const { rerender } = render(select('Oh'));
  expect(screen.getByTestId('state')).toHaveAccessibilityValue({ text: 'Ohio' });
  rerender(select(''));
  // Android would go on saying the state if there were no text at all.
  expect(screen.getByTestId('state').props.accessibilityValue.text).toBe('');
});

test('only a masked field can be revealed', () => {
  const { rerender } = render(<TextField label="PIN" revealable />);
  expect(screen.queryByRole('button')).toBeNull();
  rerender(<TextField label="PIN" revealable secureTextEntry />);
  expect(screen.getByLabelText('PIN').props.secureTextEntry).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Show password' }));
  expect(screen.getByLabelText('PIN').props.secureTextEntry).toBe(false);
  fireEvent.press(screen.getByRole('button', { name: 'Hide password' }));
  expect(screen.getByLabelText('PIN').props.secureTextEntry).toBe(true);
});

/**
 * Gives the values Al, Ar and Oh, which end the testIDs of the rows. The tests above can use it
 * because their bodies run after the whole module has loaded.
 */
const STATES = ['Alabama', 'Arkansas', 'Ohio'].map((label) => ({ value: label.slice(0, 2), label }));

/**
 * Holds the choice as an owner does, so that a pressed option comes back as the value in the box.
 */
function StateSelect() {
  const [state, setState] = useState('Oh');
  return (
    <Select
      label="State"
      value={state}
      options={STATES}
      onChange={setState}
      searchable
      placeholder="Any"
      testID="state"
    />
  );
}

test('a select finds its option by part of the name, and forgets the search', () => {
  render(<StateSelect />);
  const box = () => screen.getByTestId('state');
  expect(within(box()).getByText('Ohio')).toBeTruthy();
  fireEvent.press(box());
  expect(borderOf('state')).toBe(colors.accentPurple);
  // Trimmed and in lower case this is "ar", which Alabama lacks.
  fireEvent.changeText(screen.getByTestId('state-search'), '  aR ');
  expect(screen.queryByTestId('state-opt-Al')).toBeNull();
  fireEvent.changeText(screen.getByTestId('state-search'), 'Texas');
  screen.getByText('Nothing to choose from.');
  fireEvent.changeText(screen.getByTestId('state-search'), 'ar');
  fireEvent.press(screen.getByTestId('state-opt-Ar'));
  expect(within(box()).getByText('Arkansas')).toBeTruthy();
  expect(screen.queryByTestId('state-search')).toBeNull();
  fireEvent.press(box());
  expect(screen.getByTestId('state-search').props.value).toBe('');
  // The box is named after its label, State. The button named Any is the one that closes the
  // sheet, since it takes the placeholder as its name.
  fireEvent.press(screen.getByRole('button', { name: 'Any' }));
  expect(screen.queryByTestId('state-search')).toBeNull();
});

describe('a date field', () => {
  const openPicker = jest.spyOn(DateTimePickerAndroid, 'open').mockImplementation(() => {});
  // Reads the latest opening only, so it must be called anew after each press.
  const picker = () => {
    const [options] = openPicker.mock.lastCall ?? [];
    if (!options) throw new Error('The picker is closed.');
    return options;
  };
  // Months count from 0 in a Date, so 1 is added: March is 2 there and 3 here.
  const day = (date: Date | undefined) => date && [date.getFullYear(), date.getMonth() + 1, date.getDate()];

  function show(value: string | null) {
    const onChange = jest.fn();
    render(<DateField label="Expires" value={value} onChange={onChange} testID="expires" />);
    fireEvent.press(screen.getByTestId('expires'));
    return onChange;
  }

  test('reports the picked day, and nothing when the user leaves', async () => {
    const onChange = show('2026-03-31');
    expect(day(picker().value)).toEqual([2026, 3, 31]);
    expect(borderOf('expires')).toBe(colors.accentPurple);
    // Awaited, since the field goes on only once the picker's promise has settled; until then its
    // border stays purple.
    await act(async () => picker().onDismiss?.());
    expect(borderOf('expires')).toBe(colors.hairline3);
    expect(onChange).not.toHaveBeenCalled();
    fireEvent.press(screen.getByTestId('expires'));
    // One minute before midnight must still be reported as the 5th.
    await act(async () => picker().onValueChange?.({} as never, new Date(2026, 2, 5, 23, 59)));
    expect(onChange.mock.calls).toEqual([['2026-03-05']]);
  });

  test.each([-3, 3])('keeps its day where the phone’s clock is %d hours from that of the app', async (hours) => {
    const onChange = show('2026-03-31');
    // Moves the picker's time by three hours either way. It stays on the 31st only if the picker
    // was handed a time from 3:00 to just before 21:00; midnight would slip to the 30th for -3.
    const onPhone = new Date(picker().value.getTime() + hours * 3_600_000);
    expect(day(onPhone)).toEqual([2026, 3, 31]);
    await act(async () => picker().onValueChange?.({} as never, onPhone));
    expect(onChange.mock.calls).toEqual([['2026-03-31']]);
  });

  // The first has eight characters and the second names a day that February lacks, so neither
  // gives a date to open at. The field still shows such a text as it is.
  test.each(['2026-3-5', '2026-02-30', null])('opens at today for %s', (value) => {
    show(value);
    expect(day(picker().value)).toEqual(day(new Date()));
    expect(screen.getByText(value ?? 'YYYY-MM-DD')).toBeTruthy();
  });
});
