/*
 * Collects name, email, password, an optional invite code and the consent to the terms, and
 * registers an account through the session. A stored invite code is filled in whenever the screen
 * gains focus, and is cleared after a successful registration or a sign-in with Google. The Google
 * button shares the invite code and the terms with the form, but none of the other fields. The
 * next step isn't opened from here.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthBanner, AuthCard } from '@/core/auth/AuthCard';
import { AuthHeading, AuthScreen } from '@/core/auth/AuthScreen';
import { AuthTopBar } from '@/core/auth/AuthTopBar';
import { EmailField } from '@/core/auth/EmailField';
import { GoogleAuthSection } from '@/core/auth/GoogleAuthSection';
import { mapRegisterError } from '@/core/auth/messages';
import { PasswordField } from '@/core/auth/PasswordField';
import { SignUpSteps } from '@/core/auth/StepIndicator';
import { SubmitButton } from '@/core/auth/SubmitButton';
import { TermsCheckbox } from '@/core/auth/TermsCheckbox';
import { useForm } from '@/core/form/useForm';
import { useRouter } from '@/core/screen/useRouter';
import { clearPendingInviteCode, getPendingInviteCode, normalizeInviteCode } from '@/core/session/signIn/inviteCode';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { Gift, layout, spacing, TextField, User } from '@/kit';

const SHORTEST_PASSWORD = 8;

export default function SignUp() {
  const { t } = useTexts();
  const router = useRouter();
  const { register } = useSession();

  const form = useForm({
    initial: { first: '', last: '', email: '', password: '', invite: '', terms: false },
    title: t('auth.createAccount'),
    // The invite code is left out because one can register without it. Names and email need more
    // than spaces, while the password counts as typed: `abc defg` has 8 characters with its space
    // and passes, `abcdefg` has 7 and doesn't.
    isComplete: ({ first, last, email, password, terms }) =>
      [first, last, email].every((text) => text.trim() !== '') && password.length >= SHORTEST_PASSWORD && terms,
    send: async ({ first, last, email, password, invite }) => {
      await register({ first, last }, email, password, normalizeInviteCode(invite));
      // Comes after `register` for a reason: if that throws, the stored code is still there for
      // the next try or the next visit.
      await clearPendingInviteCode();
    },
    explain: (failure, { email }) => mapRegisterError(failure, t, email),
  });
  const { values, set, field, errors } = form;

  // On every return too: an invite link can open over this form.
  useFocusEffect(
    useCallback(() => {
      // What is in the field wins: with `ABC` typed and `XYZ` stored, `ABC` stays, and only an
      // empty field takes `XYZ`. The function given to `set` looks at the field when the stored
      // code arrives, so typing in the meantime isn't overwritten. Without `useCallback` the
      // effect would get a new function, and run again, at every render.
      void getPendingInviteCode().then((code) => {
        if (code) set((current) => ({ invite: current.invite || code }));
      });
    }, [set]),
  );

  // Back to the sign-in that led here, where there is one: two of them in a row would take the back button twice.
  const toSignIn = () => router.dismissTo('/(auth)/sign-in');

  // The invite field's own `onChangeText` has to stand after the spread to win. It puts capitals
  // into the state itself, since `autoCapitalize` merely steers the on-screen keyboard and does
  // nothing for pasted text. The Google button can be pressed before the form is complete, so the
  // terms are checked once more in `beforeStart`: it returns a message while they are not
  // accepted, and `undefined` when they are.
  return (
    <AuthScreen>
      <AuthTopBar
        onBack={toSignIn}
        title={t('auth.createAccount')}
        action={{ label: t('auth.signIn'), onPress: toSignIn }}
      />
      <SignUpSteps current={1} />
      <AuthHeading title={t('auth.signUpTitle')}>{t('auth.signUpSubtitle')}</AuthHeading>
      <AuthCard style={layout.stack}>
        {errors.banner ? <AuthBanner message={errors.banner} /> : null}
        <View style={styles.names}>
          <TextField
            {...field('first', 'last')}
            variant="filled"
            icon={User}
            placeholder={t('auth.firstName')}
            aria-label={t('auth.firstName')}
            autoCapitalize="words"
            autoComplete="given-name"
            containerStyle={layout.fill}
            testID="signup-first-name"
          />
          <TextField
            {...field('last', 'email')}
            variant="filled"
            placeholder={t('auth.lastName')}
            aria-label={t('auth.lastName')}
            autoCapitalize="words"
            autoComplete="family-name"
            containerStyle={layout.fill}
            testID="signup-last-name"
          />
        </View>
        <EmailField {...field('email', 'password')} testID="signup-email" />
        <PasswordField
          {...field('password', 'invite')}
          hint={t('auth.passwordHint')}
          autoComplete="new-password"
          testID="signup-password"
        />
        <TextField
          {...field('invite')}
          onChangeText={(text) => set({ invite: text.toUpperCase() })}
          variant="filled"
          icon={Gift}
          placeholder={t('auth.inviteCode')}
          aria-label={t('auth.inviteCode')}
          hint={t('auth.inviteCodeHint')}
          autoCapitalize="characters"
          autoCorrect={false}
          maxLength={16}
          testID="signup-invite-code"
        />
        <TermsCheckbox checked={values.terms} onChange={(terms) => set({ terms })} />
        <SubmitButton form={form} label={t('auth.continue')} testID="signup-submit" />
        <GoogleAuthSection
          intent="signup"
          inviteCode={normalizeInviteCode(values.invite)}
          beforeStart={() => (values.terms ? undefined : t('auth.google.acceptTerms'))}
          onSignedIn={clearPendingInviteCode}
          disabled={form.isBusy}
        />
      </AuthCard>
    </AuthScreen>
  );
}

const styles = StyleSheet.create({
  names: { flexDirection: 'row', gap: spacing.md },
});
