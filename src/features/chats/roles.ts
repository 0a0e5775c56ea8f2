import { type Translate, textOr } from '@/i18n/i18n';

export const CHAT_ROLES = [
  'dispatcher',
  'safety_manager',
  'accountant',
  'fleet_manager',
  'owner',
  'admin',
  'viewer',
] as const;

export type ChatRole = (typeof CHAT_ROLES)[number];

/** A role that the app doesn't know reads as the server names it. */
export function roleLabel(role: string | null | undefined, t: Translate): string {
  return textOr(`chats.role.${role}`, role ?? '', t);
}
