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

export async function hydrateAuthStorage(): Promise<void> {
  const storedToken = await readSecret(TOKEN_KEY);
  const storedCompanyId = await readSecret(COMPANY_KEY);
  changeToken(storedToken);
  companyId = storedCompanyId;
  hydrated = true;
}

export const isHydrated = (): boolean => hydrated;

export const getTokenSync = (): string | null => token;

export async function getToken(): Promise<string | null> {
  if (!hydrated) await hydrateAuthStorage();
  return token;
}

export async function setToken(value: string): Promise<void> {
  changeToken(value);
  await writeSecret(TOKEN_KEY, value);
}

export const getActiveCompanyIdSync = (): string | null => companyId;

export async function getActiveCompanyId(): Promise<string | null> {
  if (!hydrated) await hydrateAuthStorage();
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
