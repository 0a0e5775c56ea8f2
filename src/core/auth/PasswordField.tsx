/*
 * A text field set up for passwords; the caller's props are spread last, so they win over the
 * defaults here, placeholder and label included.
 */
import { useTexts } from '@/i18n/i18n';
import { Lock, TextField, type TextFieldProps } from '@/kit';

type PasswordFieldProps = TextFieldProps & { autoComplete: 'current-password' | 'new-password' };

export function PasswordField(field: PasswordFieldProps) {
  const { t } = useTexts();
  return (
    <TextField
      variant="filled"
      icon={Lock}
      placeholder={t('auth.password')}
      aria-label={t('auth.password')}
      secureTextEntry
      revealable
      {...field}
    />
  );
}
