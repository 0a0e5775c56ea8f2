import { keep, readKept } from '@/platform/storage/kept';
import type { ProfileField } from './profileFields';

const KEY = 'profile.privacy.v1';

export const AUDIENCES = ['private', 'carriers'] as const;

/** Who may see a field. */
export type Audience = (typeof AUDIENCES)[number];

/** The choices of this phone's user; they are not sent anywhere, and stay when somebody else signs in. */
export type ProfilePrivacy = Record<ProfileField | 'photo', Audience>;

export const DEFAULT_PRIVACY: ProfilePrivacy = {
  photo: 'carriers',
  name: 'carriers',
  gender: 'private',
  email: 'private',
  phone: 'carriers',
  dob: 'private',
};

export const readPrivacy = (): ProfilePrivacy => ({ ...DEFAULT_PRIVACY, ...readKept<Partial<ProfilePrivacy>>(KEY) });

export const keepPrivacy = (privacy: ProfilePrivacy): boolean => keep(KEY, privacy);
