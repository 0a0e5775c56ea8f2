/*
 * Turns the user's situation into the rows of the account menu. The session, the capabilities, the
 * pending count and the lock's availability go into menuGroups, which decides on the entries and
 * their order; menuCounts supplies the numbers beside them. Each entry name then passes through
 * drawRow for its looks and, on a press, through open for its effect.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useBiometric } from '@/core/lock/biometric';
import { LockRow } from '@/core/lock/LockRow';
import { useRouter } from '@/core/screen/useRouter';
import { useAppBadges } from '@/core/session/badges';
import { useCapabilities } from '@/core/session/capabilities';
import { PRIVACY_URL, TERMS_URL } from '@/core/session/legalPages';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { Badge, colors, Group, IconTile, ListRow } from '@/kit';
import { openPage } from '@/platform/sharing/browser';
import { type MenuEntry, menuEntry } from './menuEntries';
import { menuCounts, menuGroups } from './menuGroups';
import { useLeaveAccount } from './useLeaveAccount';

/** Everything that belongs to the user, in titled groups. */
export function AccountMenu({ pendingCount }: { pendingCount: number }) {
  const { t } = useTexts();
  const router = useRouter();
  const { mode, officeView, canSwitchView, setView } = useSession();
  const capabilities = useCapabilities();
  // Availability decides, not whether the lock is on: otherwise a user who hasn't turned it on
  // would find no row to do so.
  const canLock = useBiometric().available;
  const counts = menuCounts(useAppBadges().data, pendingCount);
  const { isDeleting, logOut, askToDelete } = useLeaveAccount();

  // The lock is excluded from the type because its row has a switch and nothing to open. Names
  // without a case of their own fall through to the router, so a new entry that isn't a route
  // needs a case here.
  const open = (name: Exclude<MenuEntry, 'lock'>) => {
    switch (name) {
      case 'switch-view':
        return setView(officeView ? 'driver' : 'office');
      case 'privacy':
        return void openPage(PRIVACY_URL);
      case 'terms':
        return void openPage(TERMS_URL);
      case 'log-out':
        return logOut();
      case 'delete-account':
        return askToDelete();
      default:
        return router.push(name);
    }
  };

  const drawRow = (name: MenuEntry, divider: boolean) => {
    if (name === 'lock') return <LockRow key={name} divider={divider} />;
    const { label, icon: Icon, color = colors.ink, testID, countTestID } = menuEntry(name);
    // The table's label for switch-view fits the driver's side; in the office view it is swapped
    // for the way back.
    return (
      <ListRow
        key={name}
        label={t(name === 'switch-view' && officeView ? 'office.toDriverView' : label)}
        left={<IconTile icon={Icon} color={color} />}
        right={
          isDeleting && name === 'delete-account' ? (
            <ActivityIndicator color={color} />
          ) : (
            countOf(counts[name], countTestID)
          )
        }
        onPress={() => open(name)}
        divider={divider}
        testID={testID}
      />
    );
  };

  return menuGroups({ mode, officeView, canSwitchView, capabilities, pendingCount, canLock }).map(
    ({ title, entries, testID }) => (
      <Group key={title} title={t(title)} testID={testID}>
        {entries.map((name, index) => drawRow(name, index < entries.length - 1))}
      </Group>
    ),
  );
}

/**
 * Entries that menuCounts doesn't know arrive as undefined and count as 0, which draws no badge.
 */
const countOf = (count = 0, testID?: string): ReactNode =>
  count > 0 ? (
    <View testID={testID}>
      <Badge tone="warning">{count}</Badge>
    </View>
  ) : null;
