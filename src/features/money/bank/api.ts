/*
 * Holds the requests for bank linking: the identity check with codes and passkeys, the link to the
 * bank, the accounts, and the filing of transactions. Nearly everything that changes something
 * goes through post, and the repeatable steps of the check go through ask on top of it.
 * Transactions are normalized on arrival, so callers see one set of field names whichever the
 * server used.
 */
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fetchList } from '@/core/api/records';
import type { PasskeyCreationOptions, PasskeyRequestOptions } from '@/platform/security/passkeyTypes';
import {
  type BankAccount,
  type BankVerification,
  type CodeSource,
  type Filing,
  normalizeTransaction,
  type RawTransaction,
} from './records';

const BANK = '/api/v1/personal/bank';

/**
 * Without a body the json option is left out entirely, not sent as undefined. Leaving out `again`
 * keeps the handling of a write, which is what filing and the exchange of a token rely on.
 */
const post = <Answer>(path: string, json?: object, signal?: AbortSignal, again?: 'read') =>
  apiFetch<Answer>(BANK + path, { method: 'POST', ...(json && { json }), signal, again });

/** For steps of the check that can be taken again, if need be with a new code: they fail like a read. */
const ask = <Answer>(path: string, json?: object, signal?: AbortSignal) => post<Answer>(path, json, signal, 'read');

/** For the method "email" this also sends the code. */
export const startBankVerification = (signal?: AbortSignal) =>
  ask<BankVerification>('/verification', undefined, signal);

/** Asks for the code that allows a new passkey. */
export const sendBankSetupCode = (signal?: AbortSignal) => ask<CodeSource>('/verification/code', undefined, signal);

/** `enroll`: a passkey has to be made on this phone now. */
export const confirmBankVerification = (code: string, signal?: AbortSignal) =>
  ask<{ enroll: boolean }>('/verification/confirm', { code }, signal);

export const fetchPasskeyRegisterOptions = (signal?: AbortSignal) =>
  ask<{ options: PasskeyCreationOptions }>('/passkey/register-options', undefined, signal);

/**
 * Uses post and not ask, so a failure here is handled as that of a write. It takes no signal
 * either, so a caller can't abort it halfway.
 */
export const registerPasskey = (name: string, credential: object) => post('/passkey/register', { name, credential });

export const fetchPasskeyOptions = (signal?: AbortSignal) =>
  ask<{ options: PasskeyRequestOptions }>('/passkey/options', undefined, signal);

/**
 * Treated like the registration above: a plain write without a signal, while fetching the options
 * for it can be repeated.
 */
export const verifyPasskey = (credential: object) => post('/passkey/verify', { credential });

export const fetchLinkToken = (signal?: AbortSignal) =>
  apiFetch<{ link_token: string }>(`${BANK}/link-token?platform=android`, { signal });

/**
 * The second half of linking: fetchLinkToken supplies the token that opens the bank's sign-in, and
 * the public token that comes out of it is handed in here.
 */
export const exchangePublicToken = (publicToken: string, signal?: AbortSignal) =>
  post('/exchange', { public_token: publicToken }, signal);

export const fetchBankAccounts = (signal?: AbortSignal) =>
  fetchList<{ data: BankAccount[] }>(`${BANK}/accounts`, { signal });

export const syncAccount = (ulid: string, signal?: AbortSignal) =>
  post(apiPath`/accounts/${ulid}/sync`, undefined, signal);

/**
 * Calls apiFetch directly because post fixes the method, so the BANK prefix has to be added by
 * hand.
 */
export const disconnectAccount = (ulid: string, signal?: AbortSignal) =>
  apiFetch(BANK + apiPath`/accounts/${ulid}`, { method: 'DELETE', signal });

/**
 * Only the rows are replaced; whatever else the page carries is kept by the spread. Leaving out
 * the status asks without that filter.
 */
export async function fetchTransactions(status?: string, signal?: AbortSignal) {
  const page = await fetchList<{ data: RawTransaction[] }>(`${BANK}/transactions${query({ status })}`, { signal });
  return { ...page, data: page.data.map(normalizeTransaction) };
}

export const categorizeTransaction = (ulid: string, body: Filing, signal?: AbortSignal) =>
  post(apiPath`/transactions/${ulid}/categorize`, body, signal);
