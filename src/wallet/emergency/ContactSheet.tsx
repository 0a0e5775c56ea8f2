import { useEarlierWrite } from '@/core/api/useEarlierWrite';
import { useRecordToEdit, whyNotNewest } from '@/core/api/useRecordToEdit';
import { FailedCard } from '@/core/screen/FailedCard';
import { useTexts } from '@/i18n/i18n';
import { BottomSheet, radius, Skeleton } from '@/kit';
import {
  type EmergencyContact,
  emergencyKeys,
  useCreateEmergencyContact,
  useEmergencyContacts,
  useUpdateEmergencyContact,
} from '../emergencyContacts';
import { ContactForm } from './ContactForm';
import { draftOf, newContact } from './contacts';

type ContactSheetProps = {
  /** The contact to edit, "new" to add one, null while the sheet is closed. */
  opened: EmergencyContact | 'new' | null;
  onClose: () => void;
};

export function ContactSheet({ opened, onClose }: ContactSheetProps) {
  const { t } = useTexts();
  return (
    <BottomSheet visible={opened !== null} onClose={onClose} closeLabel={t('common.cancel')} testID="ec-sheet">
      {opened === 'new' ? <AddContact onSaved={onClose} /> : null}
      {opened && opened !== 'new' ? <EditContact contact={opened} onSaved={onClose} /> : null}
    </BottomSheet>
  );
}

function AddContact({ onSaved }: { onSaved: () => void }) {
  const { t } = useTexts();
  const contacts = useEmergencyContacts();
  const { mutateAsync: create } = useCreateEmergencyContact();
  // A contact that is still being saved may be the primary one: the new one then isn't.
  const isWaiting = useEarlierWrite(emergencyKeys.all, contacts);
  if (isWaiting) return <Loading />;
  const initial = newContact(contacts.data ?? []);
  return <ContactForm title={t('wallet.emergency.add')} initial={initial} save={create} onSaved={onSaved} />;
}

/** What is sent replaces the whole record, so the form begins only once the latest one is there. */
function EditContact({ contact, onSaved }: { contact: EmergencyContact; onSaved: () => void }) {
  const { t } = useTexts();
  const contacts = useEmergencyContacts();
  const latest = useRecordToEdit(contacts, emergencyKeys.all);
  const { mutateAsync: update } = useUpdateEmergencyContact(contact.ulid);
  if (latest) {
    const initial = draftOf(latest.find(({ ulid }) => ulid === contact.ulid) ?? contact);
    return <ContactForm title={t('wallet.emergency.edit')} initial={initial} save={update} onSaved={onSaved} />;
  }
  const failure = whyNotNewest(contacts);
  return failure ? <FailedCard error={failure} onRetry={contacts.refetch} /> : <Loading />;
}

const Loading = () => <Skeleton height={320} radius={radius.card} />;
