/*
 * Lists links to the pages about the user's work and adds the equipment page only for those it
 * concerns. Labels and icons are taken from the menu's entries, so a change there shows here too.
 */
import { menuEntry } from '@/core/menu/menuEntries';
import { useRouter } from '@/core/screen/useRouter';
import { capabilitiesFor } from '@/core/session/capabilities';
import { useSession } from '@/core/session/useSession';
import { useTrailers, useTrucks } from '@/features/equipment/queries';
import { useTexts } from '@/i18n/i18n';
import { Group, ListRow } from '@/kit';

const ALWAYS = ['/documents', '/connections', '/carriers'] as const;

/** Whoever has units sees them, whatever the account is called. */
function useShowsEquipment(): boolean {
  const { userType, mode } = useSession();
  // Both queries are called before the capability is checked, since hooks must run in the same
  // order on each render.
  const units = [useTrucks().data, useTrailers().data];
  // One trailer without a truck is enough. A page that hasn't loaded counts as empty, so the link
  // may appear a little later.
  return capabilitiesFor(userType, mode).canManageEquipment || units.some((page) => page && page.data.length > 0);
}

/** Links to what belongs to the user's work. */
export function MyWork() {
  const { t } = useTexts();
  const router = useRouter();
  const entries = useShowsEquipment() ? [...ALWAYS, '/equipment' as const] : ALWAYS;
  return (
    <Group title={t('profile.myWork')} testID="profile-my-work">
      {entries.map((route, index) => {
        const { label, icon } = menuEntry(route);
        return (
          <ListRow
            key={route}
            label={t(label)}
            icon={icon}
            onPress={() => router.push(route)}
            divider={index < entries.length - 1}
            testID={TEST_IDS[route]}
          />
        );
      })}
    </Group>
  );
}

const TEST_IDS = {
  '/documents': 'profile-documents',
  '/connections': 'profile-network',
  '/carriers': 'profile-carriers',
  '/equipment': 'profile-equipment',
};
