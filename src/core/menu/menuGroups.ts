/*
 * Decides from plain values, without hooks, what the account menu contains and which numbers it
 * shows. menuGroups lists all groups in their order on the screen, fills them by the user's
 * situation and drops those that stay empty. menuCounts separately turns the server's badges and
 * the pending count into numbers by entry name, whether or not that entry is in the menu.
 */
import type { AccountBadges } from '@/core/session/badges';
import type { Capabilities } from '@/core/session/capabilities';
import type { SessionMode } from '@/core/session/status';
import type { TextKey } from '@/i18n/i18n';
import type { MenuEntry } from './menuEntries';

export type MenuSituation = {
  mode: SessionMode;
  officeView: boolean;
  canSwitchView: boolean;
  capabilities: Capabilities;
  /** Submissions that wait to be sent. */
  pendingCount: number;
  /** The phone can ask for a face or a fingerprint. */
  canLock: boolean;
};

type MenuGroup = { title: TextKey; entries: MenuEntry[]; testID?: string };

/**
 * Gives an empty array when the condition fails, so that spreading it adds nothing and the entries
 * around it keep their order.
 */
const when = (condition: boolean, ...entries: MenuEntry[]) => (condition ? entries : []);

/** What the account menu offers this user. A group without entries is left out. */
export function menuGroups(situation: MenuSituation): MenuGroup[] {
  const { mode, officeView, canSwitchView, capabilities, pendingCount, canLock } = situation;
  // These three come from the user's capabilities, while the company and office entries depend on
  // the mode and the view. Equipment takes either: a company driver sees it even without
  // canManageEquipment.
  const { canManageEquipment, showCalculator, showLumperTracker } = capabilities;
  const isCompanyDriver = mode === 'company';
  const groups: MenuGroup[] = [
    {
      title: 'more.group.myAccount',
      entries: ['/profile', '/documents', '/carriers', ...when(canManageEquipment || isCompanyDriver, '/equipment')],
      testID: 'more-my-account',
    },
    {
      title: 'office.group',
      entries: [...when(officeView, '/office/announce'), ...when(canSwitchView, 'switch-view')],
    },
    {
      title: 'more.group.compliance',
      entries: officeView
        ? []
        : [
            '/dvir',
            '/fuel',
            '/roadside',
            ...when(isCompanyDriver, '/accident', '/drug-tests', '/advance', '/announcements'),
          ],
    },
    {
      title: 'more.group.tools',
      entries: [
        '/ratecon',
        '/tools/axle',
        ...when(showCalculator, '/tools/profit'),
        ...when(showLumperTracker, '/lumpers'),
      ],
    },
    {
      title: 'more.group.earnings',
      entries: ['/bank', '/weekly-goal', ...when(showCalculator, '/calculator-settings')],
    },
    { title: 'more.group.learning', entries: ['/academy', '/connections', '/invite'] },
    {
      title: 'more.group.settings',
      entries: [...when(pendingCount > 0, '/queue'), '/general-settings', ...when(canLock, 'lock'), '/blocked'],
    },
    { title: 'more.group.account', entries: ['privacy', 'terms', 'log-out', 'delete-account'] },
  ];
  // For example, a driver outside the office view who can't switch has nothing in the office
  // group, so its title goes too.
  return groups.filter(({ entries }) => entries.length > 0);
}

/** How much waits behind an entry. Emergency contacts are kept with the documents. */
export function menuCounts(
  badges: AccountBadges | null | undefined,
  pendingCount: number,
): Partial<Record<MenuEntry, number>> {
  // Before the badges have loaded there is no account to take apart; the empty object makes all
  // three lists undefined, and each then counts as 0.
  const { profile_missing, documents_missing, documents_expired } = badges?.account ?? {};
  const missing = profile_missing ?? [];
  const profile = missing.filter((field) => field !== 'emergency_contacts').length;
  // The filter removed something only if emergency contacts are missing. With phone and
  // emergency_contacts missing, profile is 1 of 2, so contacts adds 1 to the documents.
  const contacts = profile === missing.length ? 0 : 1;
  return {
    '/profile': profile,
    '/documents': (documents_missing?.length ?? 0) + (documents_expired?.length ?? 0) + contacts,
    '/queue': pendingCount,
  };
}
