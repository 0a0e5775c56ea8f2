import type { CompanyMembership, SessionUser, UserType } from './user';

export type TokenState = 'present' | 'absent';
export type SessionMode = 'company' | 'personal';
export type SessionView = 'driver' | 'office';
export type SessionStatus =
  'loading' | 'signed-out' | 'needs-verification' | 'pending-approval' | 'needs-company' | 'no-role' | 'ready';

const OFFICE_ROLES = ['owner', 'admin', 'dispatcher', 'accountant'];

const rolesOf = (membership: CompanyMembership | null): string[] =>
  membership ? (Array.isArray(membership.roles) ? membership.roles : [membership.role ?? '']) : [];

const isDriver = (membership: CompanyMembership | null) => rolesOf(membership).includes('driver');

const isOffice = (membership: CompanyMembership | null) =>
  rolesOf(membership).some((role) => OFFICE_ROLES.includes(role));

/** The company the user works for: the chosen one, or the only one there is. */
export function activeMembership(user: SessionUser): CompanyMembership | null {
  const [only, ...others] = user.companies;
  return user.active_company ?? (others.length === 0 ? only : undefined) ?? null;
}

/** What the app may show. `failed` says that the user's record could not be fetched. */
export function sessionStatus(tokenState: TokenState, user: SessionUser | null, failed: boolean): SessionStatus {
  if (tokenState === 'absent') return 'signed-out';
  if (!user) return failed ? 'signed-out' : 'loading';
  // A record without the field comes from a server that asks for no verification.
  if (user.email_verified === false) return 'needs-verification';
  if (user.pending_approval) return 'pending-approval';
  if (user.companies.length === 0) return 'ready';
  const company = activeMembership(user);
  if (!company) return 'needs-company';
  return isDriver(company) || isOffice(company) ? 'ready' : 'no-role';
}

export type Standing = {
  mode: SessionMode;
  userType: UserType;
  ownsEquipment: boolean;
  officeAccess: boolean;
  officeView: boolean;
  canSwitchView: boolean;
  user: SessionUser | null;
  activeCompany: CompanyMembership | null;
  companies: CompanyMembership[];
};

/** What follows from the user's record and the chosen view. */
export function standingOf(user: SessionUser | null, view: SessionView): Standing {
  const activeCompany = user && activeMembership(user);
  const driver = isDriver(activeCompany);
  const officeAccess = isOffice(activeCompany);
  return {
    mode: driver ? 'company' : 'personal',
    userType: user?.user_type ?? 'driver',
    ownsEquipment: user?.owns_equipment === true,
    officeAccess,
    officeView: officeAccess && (!driver || view === 'office'),
    canSwitchView: officeAccess && driver,
    user,
    activeCompany,
    companies: user?.companies ?? [],
  };
}
