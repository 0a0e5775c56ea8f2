/*
 * A three-line notes input whose caller's props are spread last, so a label or style passed in
 * replaces the default.
 */
import { StyleSheet } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { TextField, type TextFieldProps } from '@/kit';

export function NotesField(field: TextFieldProps) {
  const { t } = useTexts();
  return <TextField label={t('expenses.notes')} multiline numberOfLines={3} inputStyle={styles.input} {...field} />;
}

const styles = StyleSheet.create({ input: { minHeight: 84, textAlignVertical: 'top' } });
