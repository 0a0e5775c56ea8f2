import { createListeners } from '@/platform/listeners';
import { deleteSecret, readSecret, writeSecret } from '@/platform/storage/secrets';

const TOKEN_KEY = 'tarvelo.auth_token';
const COMPANY_KEY = 'tarvelo.active_company_id';

/** Copies in memory, so that a request needn't wait for the secure store; null until it has been read. */
let token: string | null = null;
let companyId: string | null = null;
let hydrated = false;

const signInEnds = createListeners();

/** Tells when somebody signs out, and when the next one signs in. */
export const onSignInEnd = signInEnds.subscribe;

function changeToken(next: string | null): void {
  const before = token;
  token = next;
  if (before !== next) signInEnds.notify();
}

export function hydrateAuthStorage(): void {
  const storedToken = readSecret(TOKEN_KEY);
  const storedCompanyId = readSecret(COMPANY_KEY);
  token = storedToken;
  companyId = storedCompanyId;
  hydrated = true;
}

export const isHydrated = (): boolean => hydrated;

export const getTokenSync = (): string | null => token;

export function getToken(): string | null {
  if (!hydrated) hydrateAuthStorage();
  return token;
}

export function setToken(value: string): void {
  writeSecret(TOKEN_KEY, value);
  changeToken(value);
}

export const getActiveCompanyIdSync = (): string | null => companyId;

export function getActiveCompanyId(): string | null {
  if (!hydrated) hydrateAuthStorage();
  return companyId;
}

/** Never fails: what the store doesn't take, the next start hears from the server. */
export function setActiveCompanyId(id: string | null): void {
  companyId = id || null;
  try {
    if (companyId === null) deleteSecret(COMPANY_KEY);
    else writeSecret(COMPANY_KEY, companyId);
  } catch {}
}

/** Throws when the phone has no room to forget them. Then the sign-in goes on. */
export function clearAuthStorage(): void {
  deleteSecret(TOKEN_KEY);
  deleteSecret(COMPANY_KEY);
  forgetSignIn();
}

/** For this run alone. */
export function forgetSignIn(): void {
  changeToken(null);
  companyId = null;
}
