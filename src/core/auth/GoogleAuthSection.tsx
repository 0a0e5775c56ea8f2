/*
 * Renders the buttons for signing in through Google or Apple and, when the account asks for one,
 * the field for its second factor. A press runs `start`, which calls the chosen partner's sign-in;
 * an outcome other than `signed-in` swaps the buttons for the code field, whose submit goes
 * through the form's `send` to the confirm call of the same partner. The `partner` state carries
 * that choice from the first step to the second. Failures become a banner, except a wrong code,
 * which is explained at the field.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { ApiError } from '@/core/api/errors';
import { useForm } from '@/core/form/useForm';
import { appleSignInAvailable } from '@/core/session/signIn/apple';
import type { SignInIntent } from '@/core/session/signIn/google';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { Button, layout } from '@/kit';
import { AppleButton } from './AppleButton';
import { AuthBanner } from './AuthCard';
import { GoogleButton } from './GoogleButton';
import { appleErrorMessage, googleErrorMessage } from './messages';
import { OrDivider } from './OrDivider';
import { isSecondFactor, SecondFactorField } from './SecondFactorField';

type GoogleAuthSectionProps = {
  intent: SignInIntent;
  inviteCode?: string | undefined;
  /** While it gives a text, nothing starts: a press shows the text instead. */
  beforeStart?: () => string | undefined;
  onSignedIn?: () => void;
  /**
   * Turns off the sign-in buttons; the code field and its submit button don't heed it.
   */
  disabled: boolean;
};

/** Signing in with an account of Google's, or of Apple's where the phone offers that, up to its second factor. */
export function GoogleAuthSection({ intent, inviteCode, beforeStart, onSignedIn, disabled }: GoogleAuthSectionProps) {
  const { t } = useTexts();
  const session = useSession();
  const hasApple = useAppleSignIn();
  // Both steps and the wording of failures are looked up by partner, so a code can't go to one
  // partner after a sign-in with the other.
  const partners = {
    google: {
      signIn: session.signInWithGoogle,
      confirm: session.confirmGoogleTwoFactor,
      explain: googleErrorMessage,
    },
    apple: { signIn: session.signInWithApple, confirm: session.confirmAppleTwoFactor, explain: appleErrorMessage },
  };
  const [partner, setPartner] = useState<keyof typeof partners>('google');
  const [needsCode, setNeedsCode] = useState(false);
  const [wasRefused, setWasRefused] = useState(false);
  // Gone as soon as the user has done what it asks for.
  const refusal = beforeStart?.();

  const { attempt, field, set, setErrors, submit, errors, isBusy, canSend } = useForm({
    initial: { code: '' },
    title: t('auth.google.continue'),
    isComplete: ({ code }) => isSecondFactor(code),
    send: async ({ code }) => {
      try {
        await partners[partner].confirm(code);
        onSignedIn?.();
      } catch (error) {
        // Only after a wrong code does the sign-in wait for another one.
        if (!isWrongCode(error)) setNeedsCode(false);
        // Passed on so that the form's `explain` can turn it into a text. Swallowed here, a failed
        // confirmation would look like a success.
        throw error;
      }
    },
    explain: (failure) =>
      isWrongCode(failure) ? { code: t('auth.twoFactorInvalid') } : { banner: partners[partner].explain(failure, t) },
  });

  function start(chosen: keyof typeof partners) {
    // Stays set until the next press, while the text itself is worked out anew at each render. So
    // the banner goes as soon as `beforeStart` gives nothing.
    setWasRefused(refusal !== undefined);
    if (refusal) return;
    attempt(async () => {
      // `send` and `explain` read this once a code is asked for. The calls below use `chosen`
      // instead, since `partner` in this closure still holds the value from before the press.
      setPartner(chosen);
      try {
        const outcome = await partners[chosen].signIn(intent, inviteCode);
        if (outcome === 'signed-in') return onSignedIn?.();
        // Clears what an earlier try may have left in the field.
        set({ code: '' });
        setNeedsCode(true);
      } catch (error) {
        setErrors({ banner: partners[chosen].explain(error, t) });
      }
    });
  }

  const banner = (wasRefused && refusal) || errors.banner;

  return (
    <View style={layout.stack}>
      <OrDivider label={t('auth.google.or')} />
      {banner ? <AuthBanner message={banner} /> : null}
      {needsCode ? (
        <>
          <SecondFactorField {...field('code')} testID="google-2fa-code" />
          <Button
            variant="accent"
            label={t('auth.google.confirmCode')}
            onPress={submit}
            disabled={!canSend}
            loading={isBusy}
            testID="google-2fa-submit"
          />
        </>
      ) : (
        <>
          <GoogleButton
            label={t('auth.google.continue')}
            onPress={() => start('google')}
            loading={isBusy}
            disabled={disabled}
            testID={`google-${intent}`}
          />
          {hasApple ? (
            <AppleButton intent={intent} onPress={() => start('apple')} disabled={disabled || isBusy} />
          ) : null}
        </>
      )}
    </View>
  );
}

const isWrongCode = (error: unknown) => error instanceof ApiError && error.code === 'two_factor_invalid';

function useAppleSignIn(): boolean {
  const [isAvailable, setIsAvailable] = useState(false);
  useEffect(() => {
    // The answer may come after unmounting and is dropped then. Until it arrives the hook says
    // false, so the section starts without the Apple button.
    let isShown = true;
    void appleSignInAvailable().then((answer) => {
      if (isShown) setIsAvailable(answer);
    });
    return () => {
      isShown = false;
    };
  }, []);
  return isAvailable;
}
