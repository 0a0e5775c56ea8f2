/*
 * Checks which entries menuGroups gives to each kind of user, and how menuCounts adds up what
 * waits. The situations are all built from one company driver by changing single fields, and the
 * expected menus from a shared list plus what that user has beyond it.
 */
import { capabilitiesFor } from '@/core/session/capabilities';
import { MENU_ENTRIES } from './menuEntries';
import { type MenuSituation, menuCounts, menuGroups } from './menuGroups';

/**
 * The base of the other situations. Changing a default here changes what every row of the table
 * below expects.
 */
const companyDriver: MenuSituation = {
  mode: 'company',
  officeView: false,
  canSwitchView: false,
  capabilities: capabilitiesFor('driver', 'company'),
  pendingCount: 0,
  canLock: false,
};
const dispatcher: MenuSituation = { ...companyDriver, mode: 'personal', officeView: true };
const owner = capabilitiesFor('owner_operator', 'personal');

/**
 * Drops the group borders, so moving an entry to another group doesn't fail the tests that use
 * this.
 */
const entriesFor = (situation: MenuSituation) => menuGroups(situation).flatMap(({ entries }) => entries);

const everyone = `/profile /documents /carriers /ratecon /tools/axle /lumpers /bank /weekly-goal /academy /connections
  /invite /general-settings /blocked privacy terms log-out delete-account`;
const ofDriver = '/dvir /fuel /roadside';
const ofCompanyDriver = `/equipment ${ofDriver} /accident /drug-tests /advance /announcements`;
const ofOwner = '/equipment /tools/profit /calculator-settings';

test.each<[who: string, situation: MenuSituation, more: string]>([
  ['a company driver', companyDriver, ofCompanyDriver],
  ['a driver on their own', { ...companyDriver, mode: 'personal' }, ofDriver],
  ['an owner-operator', { ...companyDriver, mode: 'personal', capabilities: owner }, `${ofDriver} ${ofOwner}`],
  ['a dispatcher', dispatcher, '/office/announce'],
  ['a driving owner, as driver', { ...companyDriver, canSwitchView: true }, `${ofCompanyDriver} switch-view`],
  [
    'a driving owner, in the office',
    { ...companyDriver, officeView: true, canSwitchView: true },
    '/equipment /office/announce switch-view',
  ],
  [
    'a phone with a lock and waiting entries',
    { ...companyDriver, pendingCount: 3, canLock: true },
    `${ofCompanyDriver} /queue lock`,
  ],
])('the menu of %s', (_who, situation, more) => {
  // Both sides are sorted, so the order is left out, but a missing, extra or doubled entry still
  // fails. The split takes any whitespace because the lists run over several lines.
  expect(entriesFor(situation).sort()).toEqual(`${everyone} ${more}`.split(/\s+/).sort());
});

test('every entry has its place for somebody, in one order', () => {
  const all = { ...companyDriver, capabilities: owner, canSwitchView: true, pendingCount: 1, canLock: true };
  // No single view has everything: /office/announce needs the office view, while /dvir and its
  // neighbours need the other. The union must be as large as the table, so an entry that was added
  // there but placed nowhere fails here.
  const places = new Set([...entriesFor(all), ...entriesFor({ ...all, officeView: true })]);
  expect(places.size).toBe(Object.keys(MENU_ENTRIES).length);
  // The compliance group is absent because the office view leaves it empty.
  expect(menuGroups(dispatcher).map(({ title }) => title)).toEqual([
    'more.group.myAccount',
    'office.group',
    'more.group.tools',
    'more.group.earnings',
    'more.group.learning',
    'more.group.settings',
    'more.group.account',
  ]);
});

test('emergency contacts count with the documents', () => {
  const account = {
    attention: true,
    profile_missing: ['phone', 'emergency_contacts'],
    documents_missing: [],
    documents_expired: ['cdl'],
  };
  const badges = { app_badge: 0, notifications: { unread: 0, loads: 0, statements: 0 }, account };
  // The phone number alone counts for the profile; the emergency contacts and the expired cdl make
  // 2 for the documents.
  expect(menuCounts(badges, 3)).toEqual({ '/profile': 1, '/documents': 2, '/queue': 3 });
  expect(menuCounts(null, 0)).toEqual({ '/profile': 0, '/documents': 0, '/queue': 0 });
});
