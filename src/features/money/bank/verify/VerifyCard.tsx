/*
 * Draws the identity check for the bank, one step at a time. VerifyCard takes the state and
 * actions from useVerification and spreads them into the step that the phase selects. The steps
 * keep no state of their own: typing and presses go back through the functions they were given,
 * and a changed phase swaps the step.
 */
import { ActivityIndicator } from 'react-native';
import { SecondFactorField } from '@/core/auth/SecondFactorField';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, FormError, layout, TextLink } from '@/kit';
import { useVerification, type Verification } from './useVerification';

export function VerifyCard() {
  const { t } = useTexts();
  // A phase that none of the conditions below names would leave an empty card, so a new one needs
  // its own line here.
  const check = useVerification();
  return (
    <Card style={layout.stackWide}>
      {check.phase === 'loading' ? <Starting {...check} /> : null}
      {check.phase === 'code' ? <CodeStep {...check} /> : null}
      {check.phase === 'passkey' ? <PasskeyStep {...check} /> : null}
      {check.phase === 'unsupported' ? <AppText>{t('bank.passkeyUnsupported')}</AppText> : null}
    </Card>
  );
}

/**
 * The loading phase also covers a start that failed: an error replaces the spinner with its text
 * and a button that calls restart.
 */
function Starting({ error, restart }: Verification) {
  const { t } = useTexts();
  if (!error) return <ActivityIndicator size="large" color={colors.accentPurple} />;
  return (
    <>
      <FormError text={error} />
      <Button variant="secondary" label={t('common.retry')} onPress={restart} />
    </>
  );
}

/**
 * Serves both an ordinary check and the one before a passkey is created; isSetup changes only the
 * wording here. Resending is offered for e-mail codes alone, because an authenticator app makes
 * its own.
 */
function CodeStep({ isTotp, isSetup, isBusy, ...check }: Verification) {
  const { t } = useTexts();
  // Builds one of four text keys: a setup by e-mail gives bank.passkeySetupEmailBody, an ordinary
  // check by authenticator bank.verifyTotpBody. With "as const" the type stays a union of these
  // keys instead of any string, so renaming a text means changing this pattern too.
  const body = `bank.${isSetup ? 'passkeySetup' : 'verify'}${isTotp ? 'Totp' : 'Email'}Body` as const;
  return (
    <>
      <AppText>{t(body, { email: check.emailHint })}</AppText>
      <SecondFactorField
        label={t(isTotp ? 'auth.twoFactorLabel' : 'auth.code')}
        value={check.code}
        onChangeText={check.setCode}
        error={check.error}
        hint={check.isResent ? t('auth.codeResent') : undefined}
        // In place of the authenticator's code a recovery code may be typed, which has letters.
        keyboardType={isTotp ? 'default' : 'number-pad'}
        readOnly={isBusy}
        returnKeyType="go"
        onSubmitEditing={check.confirmCode}
      />
      <Button
        label={t(isSetup ? 'bank.passkeyCreate' : 'bank.verifyContinue')}
        onPress={check.confirmCode}
        disabled={!check.canConfirm}
        loading={isBusy}
      />
      {isTotp ? null : (
        <TextLink role="button" variant="bodyStrong" color={colors.accentPurple} onPress={check.resend}>
          {t('auth.resendCode')}
        </TextLink>
      )}
    </>
  );
}

/**
 * isBusy puts the button into its loading state and turns the link faint, so both show that an
 * action is running.
 */
function PasskeyStep({ error, isBusy, confirmPasskey, setUpPasskey }: Verification) {
  const { t } = useTexts();
  return (
    <>
      <AppText>{t('bank.passkeyBody')}</AppText>
      <FormError text={error} />
      <Button label={t('bank.passkeyButton')} onPress={confirmPasskey} loading={isBusy} />
      <TextLink
        role="button"
        variant="bodyStrong"
        color={isBusy ? colors.faint2 : colors.accentPurple}
        onPress={setUpPasskey}
      >
        {t('bank.passkeySetupLink')}
      </TextLink>
    </>
  );
}
