/*
 * Presets the kit's text field for e-mail addresses, without capitals or corrections.
 */
import { useTexts } from '@/i18n/i18n';
import { Mail, TextField, type TextFieldProps } from '@/kit';

/** Takes the address that an account goes by. */
export function EmailField(field: TextFieldProps) {
  // The caller's props are spread last, so they override the presets, including the label for
  // screen readers.
  const { t } = useTexts();
  return (
    <TextField
      variant="filled"
      icon={Mail}
      placeholder={t('auth.email')}
      aria-label={field.label ?? t('auth.email')}
      keyboardType="email-address"
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="email"
      {...field}
    />
  );
}
