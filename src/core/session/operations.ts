import { getTokenSync, setActiveCompanyId } from '@/core/api/credentials';
import { apiErrorFromResponse } from '@/core/api/errors';
import { i18n, isAppLanguage } from '@/i18n/i18n';
import * as account from './account';
import { clearAccountData } from './accountData';
import { type AppleExchange, exchangeAppleSignIn, runAppleSignIn } from './apple';
import { exchangeGoogleCode, type GoogleExchange, runGoogleBrowser, type SignInIntent } from './google';
import { dropCompanyRecords, ME_KEY, meQuery } from './me';
import { type PartnerOutcome, partnerSignIn } from './secondFactor';
import { chooseView, finishOnboarding, type SessionCore } from './sessionCore';
import { runSignOutSteps } from './signOutSteps';
import type { SessionView } from './status';
import { adoptNewAccount, adoptToken, clearSession } from './transitions';

/** What the screens can do with the session. Whatever fails rejects with the error that the screen explains. */
export type SessionOperations = {
  signIn: (email: string, password: string, code?: string) => Promise<void>;
  signInWithGoogle: (intent: SignInIntent, invite?: string) => Promise<PartnerOutcome>;
  confirmGoogleTwoFactor: (code: string) => Promise<void>;
  signInWithApple: (intent: SignInIntent, invite?: string) => Promise<PartnerOutcome>;
  confirmAppleTwoFactor: (code: string) => Promise<void>;
  register: (
    name: { first: string; last: string },
    email: string,
    password: string,
    inviteCode?: string,
  ) => Promise<void>;
  verifyEmail: (code: string) => Promise<void>;
  resendCode: () => Promise<unknown>;
  signOut: () => Promise<void>;
  deleteAccount: () => Promise<void>;
  selectCompany: (companyUlid: string) => Promise<void>;
  setView: (view: SessionView) => void;
  completeOnboarding: () => void;
};

const currentLanguage = () => (isAppLanguage(i18n.language) ? i18n.language : undefined);

export function createOperations(core: SessionCore): SessionOperations {
  const { queryClient } = core;
  const adopt = (token: string) => adoptToken(core, token);
  const google = partnerSignIn<GoogleExchange>({
    exchange: exchangeGoogleCode,
    adopt,
    expiredCode: 'google_code_invalid',
  });
  const apple = partnerSignIn<AppleExchange>({
    exchange: exchangeAppleSignIn,
    adopt,
    expiredCode: 'apple_token_invalid',
  });

  return {
    async signIn(email, password, code) {
      const body = { email: email.trim(), password, device_name: account.getDeviceName() };
      await adopt(await account.login(code ? { ...body, code: code.trim() } : body));
    },

    signInWithGoogle: (intent, invite) =>
      google.start(async () => {
        const { code, verifier } = await runGoogleBrowser(intent, invite, currentLanguage());
        return { code, code_verifier: verifier };
      }),
    confirmGoogleTwoFactor: google.confirm,

    signInWithApple: (intent, invite) =>
      apple.start(async () => {
        const locale = currentLanguage();
        return { ...(await runAppleSignIn()), intent, ...(invite && { invite }), ...(locale && { locale }) };
      }),
    confirmAppleTwoFactor: apple.confirm,

    async register({ first, last }, email, password, inviteCode) {
      const [firstName, lastName] = [first.trim(), last.trim()];
      const token = await account.register({
        name: `${firstName} ${lastName}`.trim(),
        first_name: firstName,
        last_name: lastName,
        email: email.trim(),
        password,
        password_confirmation: password,
        device_name: account.getDeviceName(),
        ...(inviteCode && { invite_code: inviteCode }),
      });
      await adoptNewAccount(core, token);
      await queryClient.fetchQuery(meQuery(core));
    },

    async verifyEmail(code) {
      await account.verifyEmail({ code: code.trim() });
      await queryClient.invalidateQueries({ queryKey: ME_KEY }, { throwOnError: true });
      // Anything can have answered the first request, but the record is the server's own.
      const user = queryClient.getQueryData(meQuery(core).queryKey);
      if (user?.email_verified === false) throw apiErrorFromResponse(500);
    },

    resendCode: () => account.resendCode(),

    async signOut() {
      const token = getTokenSync();
      await runSignOutSteps();
      // Without signal the server hears nothing of it, and the phone forgets the token all the same.
      await account.logout().catch(() => {});
      await clearSession(core, token);
    },

    async deleteAccount() {
      const token = getTokenSync();
      await runSignOutSteps();
      await account.deleteAccount();
      await clearAccountData('account-deleted');
      await clearSession(core, token);
    },

    async selectCompany(companyUlid) {
      await setActiveCompanyId(companyUlid);
      const user = await account.switchCompany(companyUlid);
      dropCompanyRecords(core);
      queryClient.setQueryData(ME_KEY, user);
    },

    setView: (view) => chooseView(core, view),
    completeOnboarding: () => finishOnboarding(core),
  };
}
