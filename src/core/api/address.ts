import { settings } from '@/platform/settings';
import { getActiveCompanyIdSync, getTokenSync } from './credentials';
import { apiErrorFromResponse } from './errors';

/** Scheme and host of the API without a closing slash; empty when the build names none. */
export const API_BASE_URL = settings.apiUrl;

/**
 * A path whose values are one percent-encoded segment each: apiPath`/api/v1/loads/${ulid}/stops`.
 * Ids come from links that anybody can write. No record is called "", "." or "..", and as segments they would lead
 * to another address, so they fail like an unknown id.
 */
export function apiPath(texts: TemplateStringsArray, ...values: (string | number)[]): string {
  const segments = values.map((value) => {
    const text = String(value);
    if (/^\.{0,2}$/.test(text)) throw apiErrorFromResponse(404);
    return encodeURIComponent(text);
  });
  return String.raw({ raw: texts }, ...segments);
}

export type QueryValue = string | number | boolean | null | undefined;

/** The query with its question mark, or nothing; values that are null or undefined are left out. */
export function query(values: Record<string, QueryValue>): '' | `?${string}` {
  const pairs = Object.entries(values)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`);
  return pairs.length === 0 ? '' : `?${pairs.join('&')}`;
}

function originOf(url: string): string | null {
  try {
    return new URL(url).origin;
  } catch {
    return null;
  }
}

const apiOrigin = originOf(API_BASE_URL);

/**
 * Whether an address lies on the API's own origin, the only one that may see the token. Not everybody reads a backslash
 * alike: behind one, Android may find another host.
 */
export const isApiAddress = (url: string): boolean =>
  apiOrigin !== null && !url.includes('\\') && originOf(url) === apiOrigin;

/** What identifies the user and the company, for requests that don't go through `apiFetch`. */
export function authHeaders(companyId = getActiveCompanyIdSync()): Record<string, string> {
  const token = getTokenSync();
  return {
    ...(token && { Authorization: `Bearer ${token}` }),
    ...(companyId && { 'X-Company-Id': companyId }),
  };
}

/** Address and headers of a picture or download, given as a path of the API or as the address that a record holds. */
export function protectedSource(pathOrUrl: string): { uri: string; headers: Record<string, string> } {
  const uri = pathOrUrl.startsWith('/') ? API_BASE_URL + pathOrUrl : pathOrUrl;
  return { uri, headers: isApiAddress(uri) ? authHeaders() : {} };
}
