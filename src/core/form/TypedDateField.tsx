import { TextField, type TextFieldProps } from '@/kit';
import { asStored } from './typedDate';

/** For a day that is typed. "02/28/2026" turns into "2026-02-28" at its last digit, which shows how it was read. */
export const TypedDateField = ({ onChangeText, ...field }: TextFieldProps) => (
  <TextField
    autoCapitalize="none"
    autoCorrect={false}
    placeholder="YYYY-MM-DD"
    {...field}
    onChangeText={(text) => onChangeText?.(asStored(text))}
  />
);
