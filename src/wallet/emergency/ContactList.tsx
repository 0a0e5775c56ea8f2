/*
 * Lists the emergency contacts under a progress card, with a place to fill for each required one
 * that is missing. One query feeds both the card and the list. A press reports through onOpen what
 * to open, a contact to edit or "new"; the sheet itself is left to the parent.
 */
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useTexts } from '@/i18n/i18n';
import { Button, radius, Skeleton } from '@/kit';
import { type EmergencyContact, useEmergencyContacts } from '../emergencyContacts';
import { ContactCard } from './ContactCard';
import { contactSlots, REQUIRED_CONTACTS } from './contacts';
import { EmptySlot } from './EmptySlot';
import { ProgressCard } from './ProgressCard';

type ContactListProps = { onOpen: (contact: EmergencyContact | 'new') => void };

/** The people to reach, and the places of those who are still to be named. */
export function ContactList({ onOpen }: ContactListProps) {
  const { t } = useTexts();
  const read = useEmergencyContacts();
  // Undefined until there is an answer, and Unread stands in for the list then. An empty list is
  // an answer too: it gives two empty places. The button for another contact waits for two
  // contacts, since until then an empty place does its work.
  const { data: contacts } = read;
  return (
    <>
      <ProgressCard contacts={contacts} />
      {contacts ? (
        contactSlots(contacts).map((contact, index) =>
          contact ? (
            <FallsAlone key={contact.ulid}>
              <ContactCard contact={contact} onEdit={() => onOpen(contact)} />
            </FallsAlone>
          ) : (
            <EmptySlot key={`slot ${String(index)}`} index={index} onPress={() => onOpen('new')} />
          ),
        )
      ) : (
        <Unread read={read}>
          <Skeleton height={128} radius={radius.card} testID="ec-loading" />
          <Skeleton height={128} radius={radius.card} />
        </Unread>
      )}
      {contacts && contacts.length >= REQUIRED_CONTACTS ? (
        <Button
          variant="secondary"
          label={t('wallet.emergency.addAnother')}
          onPress={() => onOpen('new')}
          testID="ec-add-another"
        />
      ) : null}
    </>
  );
}
