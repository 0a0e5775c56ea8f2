/*
 * Shows a day as text in a pressable field and lets the user pick another in the system's window.
 * A press opens the window, waits for its answer and passes a picked day to the owner, who holds
 * the value. The field itself keeps only whether the window is open, which colours its border.
 */
import { useState } from 'react';
import { t } from '@/i18n/i18n';
import { openDatePicker } from '@/platform/ui/datePicker';
import { useOneAtATime } from '../buttons/useOneAtATime';
import { parseDate, toDateText } from '../format/dates';
import { Calendar } from '../theme/icons';
import { FieldButton } from './FieldButton';
import type { FieldFrameProps } from './FieldFrame';

type DateFieldProps = Omit<FieldFrameProps, 'hint'> & {
  /** "2024-03-05" */
  value: string | null | undefined;
  onChange: (value: string) => void;
  placeholder?: string | undefined;
  /** For a field whose label stands elsewhere. */
  accessibilityLabel?: string | undefined;
  minimumDate?: Date | undefined;
  maximumDate?: Date | undefined;
  testID?: string | undefined;
};

/** A calendar day, picked in the system's own window. */
export function DateField({
  value,
  onChange,
  placeholder = 'YYYY-MM-DD',
  minimumDate,
  maximumDate,
  testID,
  ...frame
}: DateFieldProps) {
  const [isOpen, setIsOpen] = useState(false);

  const pick = useOneAtATime(async () => {
    setIsOpen(true);
    // A value that is not ten characters long or does not parse opens at today: "2026-3-5" has
    // eight. A failure to open counts as leaving without a pick, so the lines below still run and
    // the field does not stay marked as open.
    const picked = await openDatePicker({
      value: (value?.length === 10 && parseDate(value)) || new Date(),
      cancelLabel: t('common.cancel'),
      ...(minimumDate && { min: minimumDate }),
      ...(maximumDate && { max: maximumDate }),
      ...(testID && { testID: `${testID}-picker` }),
    }).catch(() => null);
    setIsOpen(false);
    if (picked) onChange(toDateText(picked));
  });

  return (
    <FieldButton
      {...frame}
      placeholder={placeholder}
      value={value}
      icon={Calendar}
      isOpen={isOpen}
      noteMargin={4}
      onPress={pick}
      testID={testID}
    />
  );
}
