/*
 * Signs a user in with email and password, and asks for a second factor only when the server
 * demands one. The first submit goes without a code; the error `two_factor_required` reveals the
 * code field, and the next submit sends all three values. Other failures go through `explain` to
 * become messages. Nothing here navigates after a success, which is left to whatever watches the
 * session.
 */
import { useRef, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApiError } from '@/core/api/errors';
import { AuthBackground, authColumn } from '@/core/auth/AuthBackground';
import { AuthBanner } from '@/core/auth/AuthCard';
import { EmailField } from '@/core/auth/EmailField';
import { GoogleAuthSection } from '@/core/auth/GoogleAuthSection';
import { mapLoginError } from '@/core/auth/messages';
import { PasswordField } from '@/core/auth/PasswordField';
import { isSecondFactor, SecondFactorField } from '@/core/auth/SecondFactorField';
import { SignInHero } from '@/core/auth/SignInHero';
import { SubmitButton } from '@/core/auth/SubmitButton';
import { useForm } from '@/core/form/useForm';
import { useRouter } from '@/core/screen/useRouter';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, layout, spacing, TextLink } from '@/kit';

export default function SignIn() {
  const { t } = useTexts();
  const router = useRouter();
  const { signIn } = useSession();
  const { bottom } = useSafeAreaInsets();
  const scroll = useRef<ScrollView>(null);
  // Goes to true and never back while the screen is mounted: from then on every submit carries a
  // code, even after the email has been changed.
  const [needsCode, setNeedsCode] = useState(false);

  const form = useForm({
    initial: { email: '', password: '', code: '' },
    title: t('auth.signInTitle'),
    // The code counts only once its field is shown; otherwise the form could never be completed.
    // The password isn't trimmed, since spaces may belong to it, and its length isn't judged here.
    isComplete: ({ email, password, code }) =>
      email.trim() !== '' && password !== '' && (!needsCode || isSecondFactor(code)),
    send: async ({ email, password, code }) => {
      try {
        // Before the server has asked for a code, it goes as `undefined` and not as the empty
        // string from `initial`.
        await signIn(email, password, needsCode ? code : undefined);
      } catch (error) {
        // This answer is a further step and no failure: it isn't thrown on, so `explain` makes no
        // message of it. With `needsCode` set, the form is incomplete again until `isSecondFactor`
        // accepts what was typed.
        if (!(error instanceof ApiError && error.code === 'two_factor_required')) throw error;
        setNeedsCode(true);
      }
    },
    explain: (failure) => mapLoginError(failure, t),
  });

  // The keyboard takes its room from the view: the fields and the button stay in sight above it.
  const followKeyboard = () => {
    // Called from `onLayout`, when the scroll view already has its smaller height, so the end is
    // the right place to go. A layout also happens at the first drawing, without a keyboard:
    // scrolling then would push the top of the page out of sight for nothing.
    if (Keyboard.isVisible()) scroll.current?.scrollToEnd();
  };

  return (
    <AuthBackground photo={false}>
      <KeyboardAvoidingView behavior="padding" style={layout.fill}>
        <ScrollView
          ref={scroll}
          onLayout={followKeyboard}
          bounces={false}
          overScrollMode="never"
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.page}
        >
          <SignInHero />
          <View style={[styles.sheet, { paddingBottom: bottom + spacing.xl }]}>
            <View>
              <AppText variant="h1" role="heading">
                {t('auth.signInTitle')}
              </AppText>
              <AppText color={colors.muted} style={styles.subtitle}>
                {t('auth.signInSubtitle')}
              </AppText>
            </View>
            {form.errors.banner ? <AuthBanner message={form.errors.banner} /> : null}
            <EmailField {...form.field('email', 'password')} testID="signin-email" />
            <PasswordField {...form.field('password')} autoComplete="current-password" testID="signin-password" />
            {needsCode ? <SecondFactorField {...form.field('code')} testID="signin-2fa-code" /> : null}
            <TextLink
              role="link"
              variant="bodyStrong"
              color={colors.accentPurple}
              onPress={() => router.push('/(auth)/recovery')}
              style={styles.forgot}
            >
              {t('auth.forgotPassword')}
            </TextLink>
            <SubmitButton form={form} label={t('auth.signIn')} testID="signin-submit" />
            <GoogleAuthSection intent="signin" disabled={form.isBusy} />
            <TextLink role="link" onPress={() => router.push('/(auth)/sign-up')} testID="go-signup">
              <AppText color={colors.muted}>
                {t('auth.noAccount')}{' '}
                <AppText variant="bodyStrong" color={colors.accentPurple}>
                  {t('auth.signUpShort')}
                </AppText>
              </AppText>
            </TextLink>
          </View>
        </ScrollView>
      </KeyboardAvoidingView>
    </AuthBackground>
  );
}

/**
 * The sheet is pulled up by 28, as much as its corners are round, so the hero shows behind them.
 * `flexGrow` on page and sheet stretches the sheet down a tall screen. The negative margin of
 * `forgot` equals the sheet's `gap` and cancels it above and below the link.
 */
const styles = StyleSheet.create({
  page: { ...authColumn, flexGrow: 1 },
  sheet: {
    flexGrow: 1,
    gap: spacing.md,
    marginTop: -28,
    paddingTop: spacing.xl,
    paddingHorizontal: spacing.header,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: 'rgba(255,255,255,0.9)',
  },
  subtitle: { fontSize: 15, marginTop: spacing.xs },
  forgot: { alignSelf: 'flex-end', marginVertical: -spacing.md },
});
