import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, Chip, DateField, layout } from '@/kit';
import { isoDay } from '../days';

/** Today or yesterday with one tap, any earlier day from the calendar. */
export function DatePick({ value, onChange }: { value: string; onChange: (date: string) => void }) {
  // The days are read from the clock at every drawing: a form may be open at midnight.
  'use no memo';
  const { t } = useTexts();
  const chip = (days: number) => ({ isOn: value === isoDay(days), onPress: () => onChange(isoDay(days)) });
  return (
    <View style={layout.stackSm}>
      <AppText variant="label">{t('expenses.date')}</AppText>
      <View style={[layout.rowSm, layout.wrapping]}>
        <Chip role="radio" label={t('expenses.form.today')} {...chip(0)} />
        <Chip role="radio" label={t('expenses.form.yesterday')} {...chip(-1)} />
        <DateField
          accessibilityLabel={t('expenses.date')}
          value={value}
          onChange={onChange}
          maximumDate={new Date()}
          containerStyle={styles.field}
          testID="expense-date"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ field: { flexGrow: 1, flexBasis: 140 } });
