import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

type DateQuestion = {
  value: Date;
  min?: Date;
  max?: Date;
  cancelLabel: string;
  testID?: string;
};

/**
 * The picker reads and answers in the phone's time zone, and `Date` may still be in the one that the driver has left:
 * there midnight belongs to another day.
 */
const noonOf = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate(), 12);

/** Opens the system's picker for a calendar day; null when the user leaves it without choosing. */
export function openDatePicker({ value, min, max, cancelLabel, testID }: DateQuestion): Promise<Date | null> {
  return new Promise((resolve, reject) => {
    DateTimePickerAndroid.open({
      value: noonOf(value),
      mode: 'date',
      negativeButton: { label: cancelLabel },
      ...(min ? { minimumDate: noonOf(min) } : {}),
      ...(max ? { maximumDate: noonOf(max) } : {}),
      ...(testID ? { testID } : {}),
      onValueChange: (_event, date) => resolve(date),
      onDismiss: () => resolve(null),
      onError: reject,
    });
  });
}
