import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

type DateQuestion = {
  value: Date;
  min?: Date;
  max?: Date;
  cancelLabel: string;
  testID?: string;
};

/** Opens the system's picker for a calendar day; null when the user leaves it without choosing. */
export function openDatePicker({ value, min, max, cancelLabel, testID }: DateQuestion): Promise<Date | null> {
  return new Promise((resolve, reject) => {
    DateTimePickerAndroid.open({
      value,
      mode: 'date',
      negativeButton: { label: cancelLabel },
      ...(min ? { minimumDate: min } : {}),
      ...(max ? { maximumDate: max } : {}),
      ...(testID ? { testID } : {}),
      onValueChange: (_event, date) => resolve(date),
      onDismiss: () => resolve(null),
      onError: reject,
    });
  });
}
