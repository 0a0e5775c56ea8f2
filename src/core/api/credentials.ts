import { createListeners } from '@/platform/listeners';
import { deleteSecret, readSecret, writeSecret } from '@/platform/storage/secrets';

const TOKEN_KEY = 'tarvelo.auth_token';
const COMPANY_KEY = 'tarvelo.active_company_id';

/** Copies in memory, so that a request needn't wait for the secure store; null until it has been read. */
let token: string | null = null;
let companyId: string | null = null;
let hydrated = false;

const signInEnds = createListeners();

/** Tells of each sign-in that ends, by a sign-out or by the next one. */
export const onSignInEnd = signInEnds.subscribe;

function changeToken(next: string | null): void {
  const before = token;
  token = next;
  if (before !== null && before !== next) signInEnds.notify();
}

export function hydrateAuthStorage(): void {
  const storedToken = readSecret(TOKEN_KEY);
  const storedCompanyId = readSecret(COMPANY_KEY);
  changeToken(storedToken);
  companyId = storedCompanyId;
  hydrated = true;
}

export const isHydrated = (): boolean => hydrated;

export const getTokenSync = (): string | null => token;

export function getToken(): string | null {
  if (!hydrated) hydrateAuthStorage();
  return token;
}

export async function setToken(value: string): Promise<void> {
  changeToken(value);
  await writeSecret(TOKEN_KEY, value);
}

export const getActiveCompanyIdSync = (): string | null => companyId;

export function getActiveCompanyId(): string | null {
  if (!hydrated) hydrateAuthStorage();
  return companyId;
}

export async function setActiveCompanyId(id: string | null): Promise<void> {
  companyId = id || null;
  if (companyId === null) await deleteSecret(COMPANY_KEY);
  else await writeSecret(COMPANY_KEY, companyId);
}

export async function clearAuthStorage(): Promise<void> {
  changeToken(null);
  companyId = null;
  await deleteSecret(TOKEN_KEY);
  await deleteSecret(COMPANY_KEY);
}
