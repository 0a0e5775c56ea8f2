import { getTokenSync } from '@/core/api/credentials';
import { forgetText, keepText, readKeptText } from '@/platform/storage/kept';

/** Waits on the phone, from an opened invite link until somebody has signed up. */
const PENDING_KEY = 'tarvelo.pending_invite_code';

export function normalizeInviteCode(text: string | null | undefined): string | undefined {
  const code = text?.trim().toUpperCase() ?? '';
  return /^[A-Z\d]{4,16}$/.test(code) ? code : undefined;
}

// An invite is a courtesy: a store that fails must never stand in the way of a sign-up.

export async function savePendingInviteCode(text: string | null | undefined): Promise<void> {
  const code = normalizeInviteCode(text);
  if (code) keepText(PENDING_KEY, code);
}

export async function getPendingInviteCode(): Promise<string | undefined> {
  return normalizeInviteCode(readKeptText(PENDING_KEY));
}

/** After a sign-up. If nobody is signed in, a later attempt has replaced it, and may still need the code. */
export async function clearPendingInviteCode(): Promise<void> {
  if (!getTokenSync()) return;
  forgetText(PENDING_KEY);
}
