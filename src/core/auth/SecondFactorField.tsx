import { useTexts } from '@/i18n/i18n';
import { ShieldCheck, TextField, type TextFieldProps } from '@/kit';

/** What an authenticator's code or a recovery code can hold. */
const readable = (typed: string) => typed.replace(/[^a-z\d-]/gi, '').slice(0, 32);

export const isSecondFactor = (code: string): boolean => code.trim().length >= 6;

type SecondFactorFieldProps = TextFieldProps & { onChangeText: (text: string) => void };

/** Takes the code of an authenticator, or a recovery code with its letters. */
export function SecondFactorField({ onChangeText, ...field }: SecondFactorFieldProps) {
  const { t } = useTexts();
  return (
    <TextField
      variant="filled"
      label={t('auth.twoFactorLabel')}
      hint={t('auth.twoFactorHint')}
      placeholder="000000"
      icon={ShieldCheck}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="one-time-code"
      autoFocus
      onChangeText={(text) => onChangeText(readable(text))}
      {...field}
    />
  );
}
