/*
 * Builds the operations that screens call on the session, all working on one session core and its
 * query client. Password, Google and Apple sign-ins share one enter step, which hands a function
 * that asks for a token to signInWith; the two partners differ in how they gather their exchange
 * data and in the error code given for an expired one. The remaining operations work on the cached
 * user record or delegate to the transitions and view helpers. A refused email code is checked
 * against that record before it counts as a failure.
 */
import { setActiveCompanyId } from '@/core/api/credentials';
import { ApiError, apiErrorFromResponse } from '@/core/api/errors';
import { i18n, isAppLanguage } from '@/i18n/i18n';
import * as account from './account';
import { dropRecords, followCompany, ME_KEY, meQuery, takeRecord } from './me';
import { chooseView, finishOnboarding, type SessionCore } from './sessionCore';
import { type AppleExchange, exchangeAppleSignIn, runAppleSignIn } from './signIn/apple';
import { exchangeGoogleCode, type GoogleExchange, runGoogleBrowser, type SignInIntent } from './signIn/google';
import { type PartnerOutcome, partnerSignIn } from './signIn/secondFactor';
import { createSignUp, type SignUp } from './signIn/signUp';
import type { SessionView } from './status';
import { endAccount, signInWith, signOut } from './transitions';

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

/**
 * Undefined when the interface language is not one that the app knows; the Apple exchange then
 * carries no locale field at all.
 */
const currentLanguage = () => (isAppLanguage(i18n.language) ? i18n.language : undefined);

export function createOperations(core: SessionCore): SessionOperations {
  const { queryClient } = core;
  const enter = (askForToken: () => Promise<string>, askPartner?: () => Promise<void>) =>
    signInWith(core, askForToken, { askPartner });
  const google = partnerSignIn<GoogleExchange>({
    exchange: exchangeGoogleCode,
    enter,
    expiredCode: 'google_code_invalid',
  });
  const apple = partnerSignIn<AppleExchange>({
    exchange: exchangeAppleSignIn,
    enter,
    expiredCode: 'apple_token_invalid',
  });

  return {
    signIn(email, password, code) {
      // The email and the code lose their surrounding spaces, but the password goes out exactly as
      // typed. Without a code the body has no code field.
      const body = { email: email.trim(), password, device_name: account.getDeviceName() };
      return enter(() => account.login(code ? { ...body, code: code.trim() } : body));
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
      // A validation refusal isn't final, so the record is read again first. With a refusal in
      // hand a failed read is swallowed and the cached record decides; after an accepted code a
      // failed read rejects.
      await queryClient.invalidateQueries({ queryKey: ME_KEY }, { throwOnError: refusal === null });
      const user = queryClient.getQueryData(meQuery(core).queryKey);
      // A record that still says false brings back the refusal, or an error made from status 500
      // when the code itself was accepted. Without a cached record nothing is thrown.
      if (user?.email_verified === false) throw refusal ?? apiErrorFromResponse(500);
    },

    resendCode: () => account.resendCode(),

    async signOut() {
      try {
        void signOut(core);
      } catch {
        // The user has been told, and is still signed in.
      }
    },

    deleteAccount: () => endAccount(core),

    async selectCompany(companyUlid) {
      setActiveCompanyId(companyUlid);
      // A rejection here skips the steps below, so the cached user record is replaced only by one
      // that the server has sent.
      const user = await account.switchCompany(companyUlid);
      followCompany(core, user);
      dropRecords(core);
      await takeRecord(queryClient, user);
    },

    setView: (view) => chooseView(core, view),
    completeOnboarding: () => finishOnboarding(core),
  };
}
