import { type ApiRequestOptions, apiFetch } from '@/core/api/client';
import { apiErrorFromResponse } from '@/core/api/errors';
import { FILES_TIMEOUT_MS } from '@/core/api/timeLimit';
import { joined } from '@/kit';
import { device } from '@/platform/device/device';
import { normaliseMe, type SessionUser } from './user';

type Signal = AbortSignal | undefined;

type LoginBody = { email: string; password: string; device_name: string; code?: string };

export type RegisterBody = {
  name: string;
  first_name: string;
  last_name: string;
  email: string;
  password: string;
  password_confirmation: string;
  device_name: string;
  invite_code?: string;
};

export type ProfileFields = Partial<
  Pick<SessionUser, 'name' | 'nickname' | 'email' | 'phone' | 'gender' | 'dob' | 'user_type' | 'locale' | 'timezone'>
>;

/** For a request of somebody who isn't signed in here: not yet, or no more. */
export const inTheNameOf = (token: string): ApiRequestOptions => ({
  auth: false,
  headers: { Authorization: `Bearer ${token}` },
});

/** Asks for a token without having one, by whichever way of signing in. */
export async function requestToken(path: string, json: object, signal?: Signal): Promise<string> {
  const answer = await apiFetch<{ token?: unknown } | undefined>(path, { json, auth: false, signal });
  const token = answer?.token;
  // A success without a token is a broken server: saying so beats storing nothing and calling it signed in.
  if (typeof token !== 'string' || token === '') throw apiErrorFromResponse(500);
  return token;
}

export const login = (body: LoginBody, signal?: Signal) => requestToken('/api/v1/auth/login', body, signal);

export const register = (body: RegisterBody, signal?: Signal) => requestToken('/api/v1/auth/register', body, signal);

export const logout = (options: ApiRequestOptions) => apiFetch('/api/v1/auth/logout', { method: 'POST', ...options });

export const verifyEmail = (body: { code: string }, signal?: Signal) =>
  apiFetch('/api/v1/auth/verify-email', { json: body, signal });

export const resendCode = (signal?: Signal) => apiFetch('/api/v1/auth/resend-code', { method: 'POST', signal });

export const forgotPassword = (email: string, signal?: Signal) =>
  apiFetch<{ expires_in_minutes?: number } | undefined>('/api/v1/auth/forgot-password', {
    json: { email },
    auth: false,
    signal,
  });

export const deleteAccount = (signal?: Signal) => apiFetch('/api/v1/account', { method: 'DELETE', signal });

export const fetchMe = async (options?: ApiRequestOptions) => normaliseMe(await apiFetch('/api/v1/me', options));

export const updateProfile = (fields: ProfileFields, signal?: Signal) =>
  apiFetch('/api/v1/me', { method: 'PATCH', json: fields, signal });

/** The user's record, where the answer to a change holds it. */
function recordIn(answer: unknown): SessionUser | null {
  try {
    return normaliseMe(answer);
  } catch {
    return null;
  }
}

export async function uploadAvatar(file: { uri: string; name: string; mimeType: string }, signal?: Signal) {
  const form = [{ name: 'photo', file }];
  return recordIn(await apiFetch('/api/v1/me/avatar', { form, signal, timeoutMs: FILES_TIMEOUT_MS }));
}

export const deleteAvatar = async (signal?: Signal) =>
  recordIn(await apiFetch('/api/v1/me/avatar', { method: 'DELETE', signal }));

export const switchCompany = async (companyUlid: string, signal?: Signal) =>
  normaliseMe(await apiFetch('/api/v1/company/switch', { json: { company: companyUlid }, signal, again: 'read' }));

/** How the phone is called in the account's list of devices. */
export function getDeviceName(): string {
  const given = device.name?.trim();
  const model = joined([device.manufacturer, device.modelName], ' ');
  return given || model || 'Driver device';
}
