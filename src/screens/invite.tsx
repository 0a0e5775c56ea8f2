/*
 * Lets the user invite people from their contacts. One `useInviteContacts` result feeds both the
 * header and the list, and the search text is held here because it is typed in the header and
 * applied in the list.
 */
import { useState } from 'react';
import { coreSupports } from '@/core/api/support';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { ConnectionsButton, ContactSearch } from '@/features/careers/network/invite/headerParts';
import { InviteList } from '@/features/careers/network/invite/InviteList';
import { useInviteContacts } from '@/features/careers/network/invite/useInviteContacts';
import { useTexts } from '@/i18n/i18n';
import { ContentSheet, Screen } from '@/kit';

export default function InviteFriendsScreen() {
  const { t } = useTexts();
  const book = useInviteContacts();
  const [search, setSearch] = useState('');
  // The search field appears only once there are contacts to search, and the connections button
  // only where `coreSupports` reports that feature. The list is mounted in either case and handles
  // an empty book itself.
  return (
    <Screen>
      <AppHeader
        title={t('invite.title')}
        onBack={useCloseScreen()}
        right={coreSupports('connections') ? <ConnectionsButton /> : null}
        aboveSheet
      >
        {book.contacts.length > 0 ? <ContactSearch value={search} onChange={setSearch} /> : null}
      </AppHeader>
      <ContentSheet variant="sheet" scroll={false} contentStyle={{ padding: 0, paddingTop: 0, paddingBottom: 0 }}>
        <InviteList book={book} search={search} />
      </ContentSheet>
    </Screen>
  );
}
