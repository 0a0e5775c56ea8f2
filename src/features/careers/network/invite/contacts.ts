import type { PhoneContact } from '@/platform/sharing/contactTypes';
import type { ContactStatus, InviteContact } from '../records';

export type ContactState = ContactStatus['status'] | 'invited';

export const normalizePhone = (phone: string): string => phone.replace(/[^\d+]/g, '');

/** Those with a name and a number, by name. */
export function inviteContactsOf(addressBook: readonly PhoneContact[]): InviteContact[] {
  // One collator for all: `localeCompare` builds a new one for every pair.
  const collator = new Intl.Collator();
  return addressBook
    .flatMap(({ id, name, phones: [phone], image }) => (name && phone ? { id: id || phone, name, phone, image } : []))
    .sort((a, b) => collator.compare(a.name, b.name));
}

export function searchContacts(contacts: InviteContact[], search: string): InviteContact[] {
  const wanted = search.trim().toLowerCase();
  return wanted
    ? contacts.filter(({ name, phone }) => name.toLowerCase().includes(wanted) || phone.includes(wanted))
    : contacts;
}

export const statusesByPhone = (statuses: readonly ContactStatus[] = []) =>
  new Map(statuses.map((status) => [normalizePhone(status.phone), status]));

/** What the server knows wins over the phone's own mark. */
export function contactState(known: ContactStatus | undefined, isInvited: boolean): ContactState {
  if (known && known.status !== 'invite') return known.status;
  return isInvited ? 'invited' : 'invite';
}
