import { ApiError } from '@/core/api/errors';
import { getDeviceName, login, type RegisterBody, register } from '../account';
import { isTurnedAway } from '../me';
import type { SessionCore } from '../sessionCore';
import { signInWith } from '../transitions';

export type SignUp = (
  name: { first: string; last: string },
  email: string,
  password: string,
  inviteCode?: string,
) => Promise<void>;

const isTaken = (error: unknown) => error instanceof ApiError && error.fieldError('email') !== undefined;

export function createSignUp(core: SessionCore): SignUp {
  let triedAddress: string | null = null;

  /**
   * A try whose answer got lost, or whose record did not come, may have made the account all the same. The next one
   * then finds the address taken, and the password that goes with it opens the account.
   */
  async function requestAccount(body: RegisterBody): Promise<string> {
    const { email, password, device_name } = body;
    const wasTried = triedAddress === email;
    try {
      return await register(body);
    } catch (refusal) {
      if (!isTaken(refusal)) triedAddress = email;
      if (!isTaken(refusal) || !wasTried) throw refusal;
      return login({ email, password, device_name }).catch((failure) => {
        throw isTurnedAway(failure) ? refusal : failure;
      });
    }
  }

  return async ({ first, last }, email, password, inviteCode) => {
    const [firstName, lastName] = [first.trim(), last.trim()];
    const body = {
      name: `${firstName} ${lastName}`.trim(),
      first_name: firstName,
      last_name: lastName,
      email: email.trim(),
      password,
      password_confirmation: password,
      device_name: getDeviceName(),
      ...(inviteCode && { invite_code: inviteCode }),
    };
    const askForToken = async () => {
      const token = await requestAccount(body);
      triedAddress = body.email;
      return token;
    };
    await signInWith(core, askForToken, { isSignUp: true });
  };
}
