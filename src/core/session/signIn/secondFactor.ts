import { ApiError } from '@/core/api/errors';
import { getDeviceName } from '../account';

export type SecondFactor = { two_factor_code?: string; recovery_code?: string };

export type PartnerOutcome = 'signed-in' | 'two_factor_required';

const hasCode = (error: unknown, code: string) => error instanceof ApiError && error.code === code;

const readFactor = (typed: string): SecondFactor => {
  const factor = typed.trim();
  return /^\d{6}$/.test(factor) ? { two_factor_code: factor } : { recovery_code: factor };
};

type Partner<Proof> = {
  /** Asks the server for a token in exchange for what the partner gave. */
  exchange: (body: Proof & SecondFactor & { device_name: string }) => Promise<string>;
  /** Signs in with the token that it asks for, once the partner has been asked. */
  enter: (askForToken: () => Promise<string>, askPartner?: () => Promise<void>) => Promise<void>;
  expiredCode: string;
};

/**
 * A sign-in with another company's account. When the server wants a second factor too, the partner's proof waits here
 * for it, so that the user needn't go through the partner's pages again.
 */
export function partnerSignIn<Proof extends object>({ exchange, enter, expiredCode }: Partner<Proof>) {
  let pending: Proof | null = null;

  const askForToken = (proof: Proof, factor: SecondFactor = {}) =>
    exchange({ ...proof, device_name: getDeviceName(), ...factor });

  return {
    async start(askPartner: () => Promise<Proof>): Promise<PartnerOutcome> {
      pending = null;
      let proof: Proof | null = null;
      try {
        await enter(
          () => askForToken(proof as Proof),
          async () => {
            proof = await askPartner();
          },
        );
        return 'signed-in';
      } catch (error) {
        if (!hasCode(error, 'two_factor_required')) throw error;
        pending = proof;
        return 'two_factor_required';
      }
    },

    async confirm(typed: string): Promise<void> {
      const proof = pending;
      if (!proof) throw new ApiError({ kind: 'validation', status: 422, code: expiredCode });
      try {
        await enter(() => askForToken(proof, readFactor(typed)));
        pending = null;
      } catch (error) {
        if (!hasCode(error, 'two_factor_invalid')) pending = null;
        throw error;
      }
    },
  };
}
