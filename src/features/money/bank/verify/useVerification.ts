/*
 * Runs the identity check that comes before linking a bank: one state object for the screen to
 * draw, and steps that change it. The server's first answer picks the branch: a code to type, a
 * passkey prompt, or the notice that the phone has no passkeys. A confirmed code and a confirmed
 * passkey both end in continueToBank. Steps started through run clear the old error and keep
 * isBusy set while they work. One AbortController lasts as long as the screen; leaving aborts it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ApiError } from '@/core/api/errors';
import { isSecondFactor } from '@/core/auth/SecondFactorField';
import { failureText, refusalIn } from '@/core/form/failures';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { useOneAtATime } from '@/kit';
import { useConfirmBankVerification, useSendBankSetupCode, useStartBankVerification } from '../mutations';
import type { CodeSource } from '../records';
import { useConnectBank } from '../useConnectBank';
import { addPasskey, confirmWithPasskey, passkeysAvailable } from './passkeys';

/**
 * Both the first state and the source of its type. The casts widen 'loading' and undefined, so
 * that change can later set another phase or a message.
 */
const OPENING = {
  phase: 'loading' as 'loading' | 'code' | 'passkey' | 'unsupported',
  isTotp: false,
  emailHint: '',
  /** The code leads to a new passkey. */
  isSetup: false,
  code: '',
  error: undefined as string | undefined,
  isBusy: false,
  isResent: false,
};

/**
 * Answers to the first request and to a setup code request both pass through here. A missing hint
 * becomes an empty string.
 */
const askingForCode = ({ method, email_hint }: CodeSource) =>
  ({ phase: 'code', isTotp: method === 'totp', emailHint: email_hint ?? '' }) as const;

export type Verification = ReturnType<typeof useVerification>;

/** The check that the server wants before a bank is linked. It starts with the screen, and ends in the bank's sign-in. */
export function useVerification() {
  const { t } = useTexts();
  const router = useRouter();
  const { connect } = useConnectBank();
  const { mutateAsync: requestStart } = useStartBankVerification();
  const { mutateAsync: requestSetupCode } = useSendBankSetupCode();
  const { mutateAsync: requestConfirmation } = useConfirmBankVerification();
  const [state, setState] = useState(OPENING);
  // Aborted when the user has left: a late answer then sends no code and opens no prompt.
  const [visit] = useState(() => new AbortController());
  // Merges into the current state rather than the rendered one, so changes made after an await
  // don't undo each other.
  const change = (changes: Partial<typeof OPENING>) => setState((current) => ({ ...current, ...changes }));

  /** One step at a time. A failure that the step hasn't explained itself is explained here. */
  const run = useOneAtATime(async (step: () => Promise<void>) => {
    change({ error: undefined, isBusy: true });
    // The catch also lets the next line run after a failure; otherwise isBusy would stay set and
    // canConfirm false.
    await step().catch((failure: unknown) => change({ error: failureText(failure, t) }));
    change({ isBusy: false });
  });

  async function start() {
    const answer = await requestStart();
    if (visit.signal.aborted) return;
    if (answer.method !== 'passkey') return change(askingForCode(answer));
    if (!(await passkeysAvailable())) return change({ phase: 'unsupported' });
    // No passkey to ask for yet, so a code goes out at once and confirmCode later creates the
    // passkey.
    if (!answer.has_passkey) return sendSetupCode();
    // Set before the prompt opens, so that a cancelled prompt leaves the passkey screen to try
    // again from.
    change({ phase: 'passkey' });
    await confirmPasskey();
  }

  async function sendSetupCode() {
    // The phase changes only once the request has succeeded. isSetup makes resend ask for this
    // kind of code again.
    change({ ...askingForCode(await requestSetupCode()), isSetup: true, code: '' });
  }

  async function confirmPasskey() {
    try {
      await confirmWithPasskey(visit.signal);
    } catch (failure) {
      // The server's own refusal comes first, the general text second. Returning here keeps an
      // unconfirmed user from the bank.
      return change({ error: refusalIn(failure) ?? t('bank.passkeyFailed') });
    }
    await continueToBank();
  }

  async function confirmCode() {
    let enroll: boolean;
    try {
      ({ enroll } = await requestConfirmation(state.code.trim()));
    } catch (failure) {
      // A validation failure means the code itself was refused; anything else, such as a lost
      // connection, gets its usual text.
      const isWrong = failure instanceof ApiError && failure.kind === 'validation';
      return change({
        error: isWrong ? (failure.fieldError('code') ?? t('bank.verifyInvalid')) : failureText(failure, t),
      });
    }
    try {
      if (enroll) await addPasskey(visit.signal);
    } catch (failure) {
      // The code was already accepted above, so the field is emptied and the next attempt needs a
      // newly typed one.
      return change({ error: refusalIn(failure) ?? t('bank.passkeyCreateFailed'), code: '' });
    }
    await continueToBank();
  }

  async function continueToBank() {
    if (visit.signal.aborted) return;
    try {
      await connect();
    } catch (failure) {
      return change({ error: refusalIn(failure) ?? t('bank.connectFailedTitle') });
    }
    // Takes this screen's place, unless the bank screen lies below already.
    router.dismissTo('/bank');
  }

  async function resend() {
    // Runs outside run, so it leaves isBusy alone and explains its own failure. The typed code
    // stays.
    change({ isResent: false });
    await (state.isSetup ? requestSetupCode() : requestStart()).then(
      () => change({ isResent: true, error: undefined }),
      (failure: unknown) => change({ error: failureText(failure, t) }),
    );
  }

  // An effect event sees the latest run without being a dependency, so a new render doesn't start
  // the check again.
  const begin = useEffectEvent(() => run(start));
  useEffect(() => {
    begin();
    return () => visit.abort();
  }, [visit]);

  const canConfirm = isSecondFactor(state.code) && !state.isBusy;
  return {
    ...state,
    canConfirm,
    setCode: (code: string) => change({ code }),
    restart: () => run(start),
    confirmCode: () => canConfirm && run(confirmCode),
    confirmPasskey: () => run(confirmPasskey),
    setUpPasskey: () => run(sendSetupCode),
    resend,
  };
}
