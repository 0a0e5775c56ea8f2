import { Contact, ContactField, getPermissionsAsync, requestPermissionsAsync } from 'expo-contacts';
import { fromOtherApp } from '../device/otherApp';
import type { ContactsAccess, PhoneContact } from './contactTypes';

/** Never asks the user. */
export const contactsAccess = async (): Promise<ContactsAccess> => (await getPermissionsAsync()).status;

/** Once the user has refused for good, the system says no without showing anything. */
export const askContactsAccess = async (): Promise<boolean> => (await fromOtherApp(requestPermissionsAsync)).granted;

/** The whole address book, in no particular order; rejects without access. */
export async function readContacts(): Promise<PhoneContact[]> {
  const contacts = await Contact.getAllDetails([ContactField.FULL_NAME, ContactField.PHONES, ContactField.THUMBNAIL]);
  return contacts.map(({ id, fullName, phones, thumbnail }) => ({
    id,
    name: fullName ?? '',
    phones: (phones ?? []).flatMap(({ number }) => number || []),
    image: thumbnail ?? null,
  }));
}
