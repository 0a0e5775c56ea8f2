import { getTokenSync, setActiveCompanyId } from '@/core/api/credentials';
import { ApiError, apiErrorFromResponse } from '@/core/api/errors';
import { deregisterPushToken, registerPushToken, takePushToken } from '@/core/push/remotePush';
import { i18n, isAppLanguage } from '@/i18n/i18n';
import * as account from './account';
import { clearAccountData } from './accountData';
import { reportLeaving } from './leavers';
import { dropCompanyRecords, ME_KEY, meQuery, takeRecord } from './me';
import { chooseView, finishOnboarding, type SessionCore } from './sessionCore';
import { type AppleExchange, exchangeAppleSignIn, runAppleSignIn } from './signIn/apple';
import { exchangeGoogleCode, type GoogleExchange, runGoogleBrowser, type SignInIntent } from './signIn/google';
import { type PartnerOutcome, partnerSignIn } from './signIn/secondFactor';
import { createSignUp, type SignUp } from './signIn/signUp';
import type { SessionView } from './status';
import { adoptToken, clearSession } from './transitions';

/** What the screens can do with the session. Whatever fails rejects with the error that the screen explains. */
export type SessionOperations = {
  signIn: (email: string, password: string, code?: string) => Promise<void>;
  signInWithGoogle: (intent: SignInIntent, invite?: string) => Promise<PartnerOutcome>;
  confirmGoogleTwoFactor: (code: string) => Promise<void>;
  signInWithApple: (intent: SignInIntent, invite?: string) => Promise<PartnerOutcome>;
  confirmAppleTwoFactor: (code: string) => Promise<void>;
  register: SignUp;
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

    register: createSignUp(core),

    async verifyEmail(code) {
      let refusal: ApiError | null = null;
      try {
        await account.verifyEmail({ code: code.trim() });
      } catch (error) {
        // An earlier try whose answer got lost may have used the code up: the record knows.
        if (!(error instanceof ApiError && error.kind === 'validation')) throw error;
        refusal = error;
      }
      await queryClient.invalidateQueries({ queryKey: ME_KEY }, { throwOnError: refusal === null });
      const user = queryClient.getQueryData(meQuery(core).queryKey);
      if (user?.email_verified === false) throw refusal ?? apiErrorFromResponse(500);
    },

    resendCode: () => account.resendCode(),

    async signOut() {
      const token = getTokenSync();
      if (token) await reportLeaving({ token, pushToken: takePushToken() });
      await clearSession(core, token);
    },

    async deleteAccount() {
      const token = getTokenSync();
      const wasRegistered = await deregisterPushToken();
      try {
        await account.deleteAccount();
      } catch (failure) {
        if (wasRegistered) void registerPushToken();
        throw failure;
      }
      await clearAccountData('account-deleted');
      await clearSession(core, token);
    },

    async selectCompany(companyUlid) {
      await setActiveCompanyId(companyUlid);
      const user = await account.switchCompany(companyUlid);
      dropCompanyRecords(core);
      await takeRecord(queryClient, user);
    },

    setView: (view) => chooseView(core, view),
    completeOnboarding: () => finishOnboarding(core),
  };
}
