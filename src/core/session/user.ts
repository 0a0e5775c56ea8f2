import { isRecord, textOrNull } from '@/core/api/json';

export type UserType = 'driver' | 'owner_operator';

/** "driver", "owner", "admin", "dispatcher", "accountant", or a role that opens no part of the app. */
export type CompanyRole = string;

export type CompanyMembership = {
  ulid: string;
  name: string;
  /** The main role, if the server names one; `roles` holds all of them. */
  role?: CompanyRole | null;
  roles?: CompanyRole[];
};

/** The signed-in user's record. */
export type SessionUser = {
  id: number | string;
  /** By it the forum knows the user's own posts and comments. Not every server sends it. */
  ulid?: string;
  name: string;
  nickname: string | null;
  email: string;
  phone: string | null;
  gender: string | null;
  dob: string | null;
  avatar_url: string | null;
  user_type: UserType;
  owns_equipment?: boolean;
  /** "company" when the carrier has set the user type. */
  user_type_source?: 'self' | 'company';
  timezone?: string | null;
  locale: string;
  email_verified?: boolean;
  pending_approval?: boolean;
  active_company?: CompanyMembership | null;
  companies: CompanyMembership[];
  /** By push channel; a missing channel counts as on. */
  push_preferences?: Record<string, boolean>;
};

type Member = { status: string; role: string; roles?: string[] | null; company: { ulid: string; name: string } | null };

type MembersRecord = Partial<Omit<SessionUser, 'companies' | 'active_company'>> & {
  memberships: Member[];
  current_company?: { ulid: string } | null;
};

/** A company without its texts could be neither shown nor chosen. */
const isMembership = (value: unknown): value is CompanyMembership =>
  isRecord(value) && [value.ulid, value.name, value.role ?? ''].every((text) => typeof text === 'string');

const hasMemberships = (data: unknown): data is MembersRecord =>
  isRecord(data) && data.memberships !== undefined && data.memberships !== null;

/** The user's record from either of the two shapes in which the server sends it. */
export function normaliseMe(answer: unknown): SessionUser {
  const data = isRecord(answer) ? answer.data : undefined;
  const user = hasMemberships(data) ? fromMembers(data) : fromFlat(answer);
  // A captive portal or a broken proxy also answers with 200.
  if (user.id === undefined || user.id === null) throw new TypeError('The answer holds no user.');
  return user;
}

function fromMembers(data: MembersRecord): SessionUser {
  const companies = data.memberships
    .flatMap(({ status, company, role, roles }) =>
      status === 'active' && company ? { ulid: company.ulid, name: company.name, role, roles: roles ?? [role] } : [],
    )
    .filter(isMembership);
  const current = data.current_company?.ulid;
  return {
    ...personOf(data),
    ...(typeof data.ulid === 'string' && { ulid: data.ulid }),
    owns_equipment: data.owns_equipment ?? false,
    user_type_source: data.user_type_source ?? 'self',
    timezone: data.timezone ?? null,
    pending_approval: data.pending_approval ?? false,
    ...(data.email_verified !== undefined && { email_verified: data.email_verified }),
    ...(data.push_preferences && { push_preferences: data.push_preferences }),
    active_company: companies.find(({ ulid }) => ulid === current) ?? null,
    companies,
  };
}

function fromFlat(answer: unknown): SessionUser {
  const user: Partial<SessionUser> = isRecord(answer) ? answer : {};
  return {
    ...user,
    ...personOf(user),
    ...(user.active_company && !isMembership(user.active_company) && { active_company: null }),
    companies: Array.isArray(user.companies) ? user.companies.filter(isMembership) : [],
  };
}

const textOf = (value: unknown) => textOrNull(value) ?? '';

/** What every screen may rely on, whatever the server left out. */
const personOf = (data: Partial<SessionUser>) => ({
  id: data.id as SessionUser['id'],
  name: textOf(data.name),
  nickname: textOrNull(data.nickname),
  email: textOf(data.email),
  phone: textOrNull(data.phone),
  gender: textOrNull(data.gender),
  dob: textOrNull(data.dob),
  avatar_url: textOrNull(data.avatar_url),
  user_type: data.user_type ?? 'driver',
  locale: textOf(data.locale),
});
