type Company = { ulid: string; name: string };
export type Membership = { company: Company; role: string; roles: string[]; status: 'active' | 'invited' };
/** The key stands in the picture's address: nobody can guess it, and a new picture never meets an old one's cache. */
type Avatar = { key: string; type: string; bytes: Buffer };

export type Person = {
  id: number;
  name: string;
  nickname: string | null;
  email: string;
  password: string | null;
  phone: string | null;
  gender: string | null;
  dob: string | null;
  locale: string;
  timezone: string | null;
  userType: 'driver' | 'owner_operator';
  userTypeSource: 'self' | 'company';
  ownsEquipment: boolean;
  emailVerified: boolean;
  pendingApproval: boolean;
  memberships: Membership[];
  currentCompany: string | null;
  recoveryCodes: string[] | null;
  avatar: Avatar | null;
  pushPreferences: Record<string, boolean>;
};

/** The code that every sample e-mail carries, and the one that every sample authenticator shows. */
export const EMAIL_CODE = '424242';
export const AUTHENTICATOR_CODE = '123456';
export const SAMPLE_PASSWORD = 'tarvelo-demo';

export const PUSH_CHANNELS = ['loads', 'trip_reminders', 'messages', 'statements', 'updates'] as const;

export const northline: Company = { ulid: '01JCN0RTH11NEFRE1GHTC0MPNY', name: 'Northline Freight LLC' };
export const bluebird: Company = { ulid: '01JCB1VEB1RDCARR1ERSC0MPNY', name: 'Bluebird Carriers Inc' };

const member = (company: Company, ...roles: [string, ...string[]]): Membership => ({
  company,
  role: roles[0],
  roles,
  status: 'active',
});

export function newPerson(id: number, given: Partial<Person> & Pick<Person, 'name' | 'email'>): Person {
  return {
    id,
    nickname: null,
    password: null,
    phone: null,
    gender: null,
    dob: null,
    locale: 'en',
    timezone: null,
    userType: 'driver',
    userTypeSource: 'self',
    ownsEquipment: false,
    emailVerified: true,
    pendingApproval: false,
    memberships: [],
    currentCompany: null,
    recoveryCodes: null,
    avatar: null,
    pushPreferences: Object.fromEntries(PUSH_CHANNELS.map((channel) => [channel, true])),
    ...given,
  };
}

type Sample = { about: string } & Parameters<typeof newPerson>[1];

/** The accounts that are there at every start, the four everyday ones first. All share one password. */
const samples: Sample[] = [
  {
    about: 'company driver',
    name: 'Dana Rivers',
    email: 'driver@tarvelo.example',
    phone: '(312) 555-0142',
    dob: '1988-04-12',
    userTypeSource: 'company',
    memberships: [member(northline, 'driver')],
    currentCompany: northline.ulid,
  },
  {
    about: 'owner-operator',
    name: 'Owen Marsh',
    email: 'owner@tarvelo.example',
    phone: '(214) 555-0177',
    dob: '1979-11-03',
    userType: 'owner_operator',
    ownsEquipment: true,
  },
  {
    about: 'office dispatcher',
    name: 'Nadia Cole',
    email: 'office@tarvelo.example',
    phone: '(312) 555-0118',
    memberships: [member(northline, 'dispatcher')],
    currentCompany: northline.ulid,
  },
  {
    about: 'member of two companies',
    name: 'Marco Reyes',
    email: 'two@tarvelo.example',
    phone: '(901) 555-0163',
    memberships: [member(northline, 'driver'), member(bluebird, 'admin', 'driver')],
  },
  {
    about: `two-factor sign-in, code ${AUTHENTICATOR_CODE}`,
    name: 'Tess Alder',
    email: 'secure@tarvelo.example',
    memberships: [member(northline, 'driver')],
    currentCompany: northline.ulid,
    recoveryCodes: ['alder-7421-wren', 'alder-9035-pine'],
  },
  {
    about: `e-mail not verified, code ${EMAIL_CODE}`,
    name: 'Uma Frost',
    email: 'unverified@tarvelo.example',
    emailVerified: false,
  },
  { about: 'waiting for approval', name: 'Pavel Orlov', email: 'pending@tarvelo.example', pendingApproval: true },
  {
    about: 'no role in the app',
    name: 'Noor Haddad',
    email: 'norole@tarvelo.example',
    memberships: [member(northline, 'safety_manager')],
    currentCompany: northline.ulid,
  },
  {
    about: 'owner of the carrier: sees money, approves',
    name: 'Joanne Tasker',
    email: 'boss@tarvelo.example',
    phone: '(312) 555-0101',
    memberships: [member(northline, 'owner')],
    currentCompany: northline.ulid,
  },
];

/** What `npm start` prints. */
export const SAMPLE_ACCOUNTS = samples.map(({ about, email }) => ({ about, email, password: SAMPLE_PASSWORD }));

export const samplePeople = (): Person[] =>
  samples.map(({ about: _, ...sample }, index) =>
    newPerson(index + 1, structuredClone({ ...sample, password: SAMPLE_PASSWORD })),
  );

/** The sample driver and the owner-operator have used the app before; everybody else begins with empty lists. */
export const hasRecords = ({ email, ownsEquipment }: Person): boolean =>
  ownsEquipment || email === 'driver@tarvelo.example';

/** The id by which others know a person, such as the author of a forum post or a connection. */
export const userUlid = ({ id }: { id: number }): string => `01JCVSER${String(id).padStart(18, '0')}`;
