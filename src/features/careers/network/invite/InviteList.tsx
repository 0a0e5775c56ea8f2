/*
 * Puts the sharing card, the joined people and the contacts into one scrolling list, the first two
 * as its header. A row's state is worked out from two sources joined by normalized phone number:
 * the statuses the server returned and the marks of numbers already invited from here. Typing a
 * search filters the rows and also scrolls them up past the sharing block.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { showFailure } from '@/core/form/failures';
import { FailedLine } from '@/core/screen/FailedLine';
import { List, type ListRef } from '@/core/screen/List';
import { useTexts } from '@/i18n/i18n';
import { spacing } from '@/kit';
import { CardSection } from '../../CardSection';
import { useRequestConnection } from '../mutations';
import { useContactStatuses, useInviteCode, useJoinedInvitees } from '../queries';
import type { InviteContact } from '../records';
import { contactState, normalizePhone, searchContacts, statusesByPhone } from './contacts';
import { InviteRow } from './InviteRow';
import { inviteLink, sendInvite } from './inviteLink';
import { JoinedInvitees } from './JoinedInvitees';
import { NoContacts } from './NoContacts';
import { ShareLinkCard } from './ShareLinkCard';
import type { useInviteContacts } from './useInviteContacts';
import { useInvited } from './useInvited';

type InviteListProps = { book: ReturnType<typeof useInviteContacts>; search: string };

/** The ways to share the link, and under them the address book, which may hold thousands. */
export function InviteList({ book, search }: InviteListProps) {
  const { t } = useTexts();
  const { contacts } = book;
  const { data: code } = useInviteCode();
  const { invited, markInvited } = useInvited();
  // Numbers are normalized here, in `statusesByPhone` and in `row`, and all three must agree for a
  // lookup to hit: `(555) 010` and `555-010` both become `555010`.
  const { data: statuses } = useContactStatuses(contacts.map(({ phone }) => normalizePhone(phone)));
  const { mutateAsync: requestConnection } = useRequestConnection();
  // Empty until statuses arrive, so till then a row shows either `invite` or `invited`.
  const byPhone = statusesByPhone(statuses);

  // The matches move up to the search bar: under the card the keyboard would hide them.
  const list = useRef<ListRef<InviteContact>>(null);
  // A ref, not state: the height is read only when the search changes, so measuring it needs no
  // new render.
  const contactsTop = useRef(0);
  const { height } = useWindowDimensions();
  // Runs for each change to a search that isn't empty; clearing the search leaves the list where
  // it is.
  useEffect(() => {
    if (search) list.current?.scrollToOffset({ offset: contactsTop.current, animated: false });
  }, [search]);

  // The mark comes after the wait on purpose: `sendInvite` rejects when no app takes the message,
  // and the contact then keeps its invite button. Without a code the message carries the plain web
  // address.
  async function invite({ phone }: InviteContact) {
    await sendInvite(phone, t('invite.message', { link: inviteLink(code) }));
    markInvited(phone);
  }

  // Contacts that share a number also share their state, so inviting one marks them all. Both
  // handlers catch their own failures, and connecting does nothing when the status names no user.
  function row({ item: contact }: { item: InviteContact }) {
    const phone = normalizePhone(contact.phone);
    const known = byPhone.get(phone);
    return (
      <InviteRow
        contact={contact}
        state={contactState(known, invited.has(phone))}
        onInvite={() => invite(contact).catch(showFailure)}
        onConnect={async () => known?.user_ulid && requestConnection(known.user_ulid).catch(showFailure)}
      />
    );
  }

  return (
    <List
      ref={list}
      data={searchContacts(contacts, search)}
      keyExtractor={({ id }) => id}
      filter={search}
      renderItem={row}
      topInset={0}
      // Without room below them, a few matches couldn't move up to the search bar.
      bottomInset={search ? height : 0}
      ListHeaderComponent={
        <View style={styles.top}>
          <View
            style={styles.sharing}
            onLayout={({ nativeEvent }) => {
              // The sharing block comes first with nothing above it, so its height is also the
              // scroll offset at which the contacts begin. It changes as the joined people load,
              // hence the measuring on each layout.
              contactsTop.current = nativeEvent.layout.height;
            }}
          >
            <Sharing />
          </View>
          <CardSection title={t('invite.fromContacts')}>
            {contacts.length === 0 ? <NoContacts book={book} /> : null}
          </CardSection>
        </View>
      }
      testID="invite-list"
    />
  );
}

/**
 * `JoinedInvitees` renders nothing when it has no data, so a failure of its read would go unseen
 * if it weren't handed to `FailedLine` here together with that of the code.
 */
function Sharing() {
  const code = useInviteCode();
  const joined = useJoinedInvitees();
  return (
    <>
      <ShareLinkCard code={code.data} loading={code.isPending} />
      <FailedLine reads={[code, joined]} />
      <JoinedInvitees />
    </>
  );
}

const styles = StyleSheet.create({
  top: { gap: spacing.lg, paddingBottom: spacing.sm },
  sharing: { gap: spacing.lg, paddingTop: spacing.lg },
});
