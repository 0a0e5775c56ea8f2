import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

export type DateQuestion = {
  value: Date;
  min?: Date;
  max?: Date;
  mode: 'date' | 'time';
  /** Labels in the app's language; the phone's own otherwise. */
  labels?: { done: string; cancel: string };
  testID?: string;
};

/** Opens the system's picker; null when the user leaves it without choosing. */
export function openDatePicker({ value, min, max, mode, labels, testID }: DateQuestion): Promise<Date | null> {
  return new Promise((resolve, reject) => {
    DateTimePickerAndroid.open({
      value,
      mode,
      ...(min ? { minimumDate: min } : {}),
      ...(max ? { maximumDate: max } : {}),
      ...(testID ? { testID } : {}),
      ...(labels ? { positiveButton: { label: labels.done }, negativeButton: { label: labels.cancel } } : {}),
      onValueChange: (_event, date) => resolve(date),
      onDismiss: () => resolve(null),
      onError: reject,
    });
  });
}
