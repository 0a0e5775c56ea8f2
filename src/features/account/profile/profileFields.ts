import type { ProfileUpdate } from '@/core/session/profile';
import type { SessionUser } from '@/core/session/user';
import { hasText, type Translate } from '@/i18n/i18n';
import { formatPhone, joined } from '@/kit';

export const GENDER_OPTIONS = ['male', 'female', 'other', 'prefer_not_to_say'] as const;

/** What the editors hold: texts, empty where the user's record has nothing. */
export type ProfileDraft = {
  firstName: string;
  lastName: string;
  nickname: string;
  gender: string;
  email: string;
  phone: string;
  dob: string;
};

/** What can be edited, each in a sheet of its own. */
export type ProfileField = 'name' | 'gender' | 'email' | 'phone' | 'dob';

/** A phone number for its field. One from abroad stays as it is: halfway through it would pass for an American one. */
export const typedPhone = (text: string): string => (/^\s*\+[^1]/.test(text) ? text : formatPhone(text));

export function draftOf(user: SessionUser | null): ProfileDraft {
  const [firstName = '', ...rest] = (user?.name ?? '').trim().split(/\s+/);
  return {
    firstName,
    lastName: rest.join(' '),
    nickname: user?.nickname ?? '',
    gender: user?.gender ?? '',
    email: user?.email ?? '',
    phone: typedPhone(user?.phone ?? ''),
    dob: user?.dob ?? '',
  };
}

/** What saving a field sends; null when it can't be saved the way it is. */
export function changeOf(field: ProfileField, draft: ProfileDraft): ProfileUpdate | null {
  const typed = (name: keyof ProfileDraft) => draft[name].trim() || null;
  switch (field) {
    case 'name': {
      const name = joined([typed('firstName'), typed('lastName')], ' ');
      return name ? { name, nickname: typed('nickname') } : null;
    }
    case 'email': {
      const email = typed('email');
      return email ? { email } : null;
    }
    default:
      return { [field]: typed(field) };
  }
}

/** The catalogue's text, or the server's own word where the catalogue has none; null for no gender. */
export function genderLabel(gender: string | null | undefined, t: Translate): string | null {
  const key = `profile.genderOptions.${gender}`;
  return hasText(key) ? t(key) : gender || null;
}
