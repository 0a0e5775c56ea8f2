/*
 * Lets the user pick the day of an expense with two chips and a calendar field, which all show the
 * same `value` and report through the same onChange. The calendar ends at today.
 */
import { StyleSheet, View } from 'react-native';
import { useToday } from '@/core/screen/useNow';
import { useTexts } from '@/i18n/i18n';
import { AppText, Chip, DateField, dayBefore, layout, parseDate } from '@/kit';

/** Today or yesterday with one tap, any earlier day from the calendar. */
export function DatePick({ value, onChange }: { value: string; onChange: (date: string) => void }) {
  const { t } = useTexts();
  const today = useToday();
  // Days are compared as text. With today at 2026-03-05, the value 2026-03-04 turns on the second
  // chip, and 2026-03-01 turns on neither and shows in the calendar field alone.
  const chip = (day: string) => ({ isOn: value === day, onPress: () => onChange(day) });
  return (
    <View style={layout.stackSm}>
      <AppText variant="label">{t('expenses.date')}</AppText>
      <View style={[layout.rowSm, layout.wrapping]}>
        <Chip role="radio" label={t('expenses.form.today')} {...chip(today)} />
        <Chip role="radio" label={t('expenses.form.yesterday')} {...chip(dayBefore(today))} />
        <DateField
          accessibilityLabel={t('expenses.date')}
          value={value}
          onChange={onChange}
          maximumDate={parseDate(today) ?? undefined}
          containerStyle={styles.field}
          testID="expense-date"
        />
      </View>
    </View>
  );
}

/**
 * Starts at a width of 140 and grows into what the chips leave free.
 */
const styles = StyleSheet.create({ field: { flexGrow: 1, flexBasis: 140 } });
