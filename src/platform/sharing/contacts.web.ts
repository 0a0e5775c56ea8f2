import { simulator } from '../simulator.web';
import type { ContactsAccess, PhoneContact } from './contactTypes';

export const contactsAccess = async (): Promise<ContactsAccess> => simulator.contactsAccess;

/** The simulated user agrees when first asked, and stands by a refusal. */
export async function askContactsAccess(): Promise<boolean> {
  if (simulator.contactsAccess === 'undetermined') simulator.contactsAccess = 'granted';
  return simulator.contactsAccess === 'granted';
}

export async function readContacts(): Promise<PhoneContact[]> {
  if (simulator.contactsAccess !== 'granted') throw new Error('No access to the contacts.');
  return simulator.contacts.map(({ name, phones, image = null }, index) => ({
    id: `${index + 1}`,
    name,
    phones,
    image,
  }));
}
