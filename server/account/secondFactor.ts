import { refused } from '../http/refusal';
import { AUTHENTICATOR_CODE, type Person } from './people';

const plain = (code: string) => code.trim().toLowerCase();

/** Lets the person pass when no second factor is needed or the code is right. A recovery code works once. */
export function checkSecondFactor(person: Person, code: string | undefined) {
  if (!person.recoveryCodes) return;
  if (!code) throw refused('two_factor_required', 'Enter the code from your authenticator app.');
  if (plain(code) === AUTHENTICATOR_CODE) return;
  const left = person.recoveryCodes.filter((candidate) => candidate !== plain(code));
  if (left.length === person.recoveryCodes.length) throw refused('two_factor_invalid', 'That code is not valid.');
  person.recoveryCodes = left;
}
