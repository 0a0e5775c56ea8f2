/*
 * Takes an email address and requests a reset link for it. A successful request fills `sent`,
 * which drives the rest: the button then offers to send again, and the card below names the
 * address and the minutes. Editing the address clears `sent`, so both return to their first state.
 * Where the server answers `not_found`, the reset page opens in the browser instead.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { API_BASE_URL } from '@/core/api/address';
import { ApiError } from '@/core/api/errors';
import { AuthBanner, AuthCard } from '@/core/auth/AuthCard';
import { AuthHeading, AuthScreen } from '@/core/auth/AuthScreen';
import { AuthTopBar } from '@/core/auth/AuthTopBar';
import { BrandMark } from '@/core/auth/BrandMark';
import { EmailField } from '@/core/auth/EmailField';
import { mapRecoveryError } from '@/core/auth/messages';
import { SubmitButton } from '@/core/auth/SubmitButton';
import { useForm } from '@/core/form/useForm';
import { useRouter } from '@/core/screen/useRouter';
import { forgotPassword } from '@/core/session/account';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, layout, Mail, MailCheck, spacing } from '@/kit';
import { openPage } from '@/platform/sharing/browser';

const passwordResetUrl = `${API_BASE_URL}/forgot-password`;

const isAddress = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text.trim());

type Sent = { email: string; minutes: number };

export default function Recovery() {
  const { t } = useTexts();
  const router = useRouter();
  const [sent, setSent] = useState<Sent | null>(null);

  const form = useForm({
    initial: { email: '' },
    title: t('auth.recoveryTitle'),
    isComplete: ({ email }) => isAddress(email),
    send: async (values) => {
      const email = values.email.trim();
      try {
        const answer = await forgotPassword(email);
        // `||` and not `??`: an answer of 0 minutes becomes 60, just as a missing one does.
        setSent({ email, minutes: answer?.expires_in_minutes || 60 });
      } catch (error) {
        // Only `not_found` leads to the web page; every other failure is thrown on, for `explain`
        // to put into words. Neither path touches `sent`, so a first try that ends here doesn't
        // claim that a mail went out.
        if (!(error instanceof ApiError && error.kind === 'not_found')) throw error;
        await openPage(passwordResetUrl);
      }
    },
    explain: (failure) => mapRecoveryError(failure, t),
  });

  // The news of a sent mail belongs to the address it went to, so a changed address must not keep
  // it. The field gets this handler after the spread of `form.field`, where it wins over one from
  // the spread.
  function edit(email: string) {
    form.set({ email });
    setSent(null);
  }

  return (
    <AuthScreen>
      <AuthTopBar onBack={() => (router.canGoBack() ? router.back() : router.replace('/(auth)/sign-in'))} />
      <BrandMark style={styles.logo} />
      <AuthHeading title={t('auth.recoveryTitle')} size={30}>
        {t('auth.recoveryBody')}
      </AuthHeading>
      <AuthCard style={layout.stack}>
        {form.errors.banner ? <AuthBanner message={form.errors.banner} /> : null}
        <EmailField
          {...form.field('email')}
          onChangeText={edit}
          label={t('auth.emailAddress')}
          placeholder={t('auth.enterEmail')}
          returnKeyType="send"
          testID="recovery-email"
        />
        <SubmitButton form={form} label={t(sent ? 'auth.resendLink' : 'auth.sendResetLink')} testID="recovery-submit" />
      </AuthCard>
      <Information sent={sent} />
    </AuthScreen>
  );
}

/**
 * `sent` picks the icon and its colours, and also goes whole into the translation, which can use
 * its `email` and `minutes`.
 */
function Information({ sent }: { sent: Sent | null }) {
  const { t } = useTexts();
  return (
    <AuthCard style={styles.information}>
      <View style={[styles.circle, { backgroundColor: sent ? colors.successBg : colors.indigoTint }]}>
        {sent ? <MailCheck size={24} color={colors.success} /> : <Mail size={24} color={colors.accentPurple} />}
      </View>
      <View style={styles.texts}>
        <AppText variant="cardTitle">{t('auth.checkEmailTitle')}</AppText>
        <AppText color={colors.muted} aria-live="polite" testID="recovery-info">
          {sent ? t('auth.checkEmailSent', sent) : t('auth.checkEmailBody')}
        </AppText>
      </View>
    </AuthCard>
  );
}

const styles = StyleSheet.create({
  logo: { alignSelf: 'center' },
  information: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, elevation: 0, boxShadow: 'none' },
  circle: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center', borderRadius: 26 },
  texts: { flex: 1, gap: spacing.xs },
});
