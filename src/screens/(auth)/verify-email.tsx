/*
 * Confirms the user's email address with a code of six digits, and can request a new one. Both
 * requests report a failure as the error of the `code` field, so the page has no banner.
 * `isResent` adds a hint there once a new code is on its way. Signing out is the way back for
 * somebody who used the wrong account.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AuthCard } from '@/core/auth/AuthCard';
import { AuthHeading, AuthScreen } from '@/core/auth/AuthScreen';
import { mapVerifyError } from '@/core/auth/messages';
import { SignUpSteps } from '@/core/auth/StepIndicator';
import { SubmitButton } from '@/core/auth/SubmitButton';
import { useForm } from '@/core/form/useForm';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { colors, font, ShieldCheck, spacing, TextField, TextLink } from '@/kit';

const LENGTH = 6;

export default function VerifyEmail() {
  const { t } = useTexts();
  const { user, verifyEmail, resendCode, signOut } = useSession();
  const [isResent, setIsResent] = useState(false);

  const form = useForm({
    initial: { code: '' },
    title: t('auth.verifyTitle'),
    // Comparing the length is enough, because the field lets only digits through and cuts them at
    // the same `LENGTH`: a pasted `12 34-567` becomes `123456`.
    isComplete: ({ code }) => code.length === LENGTH,
    send: ({ code }) => verifyEmail(code),
    explain: (failure) => ({ code: mapVerifyError(failure, t) }),
  });

  // Hint and error are cleared first, so that what shows afterwards belongs to this request. It
  // runs outside the form's `send`, so `explain` doesn't see its failures: it needs its own catch,
  // with the same mapping to a text.
  async function resend() {
    setIsResent(false);
    form.setErrors({});
    try {
      await resendCode();
      setIsResent(true);
    } catch (error) {
      form.setErrors({ code: mapVerifyError(error, t) });
    }
  }

  return (
    <AuthScreen>
      <SignUpSteps current={2} />
      <AuthHeading title={t('auth.verifyTitle')}>{t('auth.verifyBody', { email: user?.email ?? '' })}</AuthHeading>
      <AuthCard style={styles.card}>
        <TextField
          {...form.field('code')}
          onChangeText={(text) => form.set({ code: text.replace(/\D/g, '').slice(0, LENGTH) })}
          variant="filled"
          icon={ShieldCheck}
          label={t('auth.code')}
          hint={isResent ? t('auth.codeResent') : undefined}
          placeholder="000000"
          keyboardType="number-pad"
          autoComplete="one-time-code"
          inputStyle={styles.code}
          testID="verify-code"
        />
        <SubmitButton form={form} label={t('auth.verify')} testID="verify-submit" />
        <TextLink
          role="button"
          variant="bodyStrong"
          color={colors.accentPurple}
          onPress={resend}
          testID="verify-resend"
        >
          {t('auth.resendCode')}
        </TextLink>
      </AuthCard>
      <TextLink role="button" color={colors.onDarkMuted} onPress={signOut}>
        {t('auth.wrongAccount')}
      </TextLink>
    </AuthScreen>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  code: { ...font.semibold, fontSize: 20, letterSpacing: 6 },
});
