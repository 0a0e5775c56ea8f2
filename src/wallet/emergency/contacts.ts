/*
 * Holds the rules for the list and the form of emergency contacts, without any state. The list
 * takes its places from contactSlots. The form starts from newContact or draftOf, is checked by
 * mistakesIn and leaves as a request body through bodyOf, which checks nothing itself.
 */
import type { FormErrors } from '@/core/form/failures';
import type { Translate } from '@/i18n/i18n';
import { isEmail, isFullUsPhone, maskUsPhone } from '@/kit';
import { type ContactBody, type EmergencyContact, primaryFirst } from '../emergencyContacts';

/** How many people a driver has to name. */
export const REQUIRED_CONTACTS = 2;

/**
 * The cap also keeps contactSlots from asking for an array of negative length, which throws: three
 * contacts leave 2 - 2 = 0 empty places.
 */
export const countedContacts = (contacts: EmergencyContact[]): number => Math.min(contacts.length, REQUIRED_CONTACTS);

/** The contacts, whoever is called first in front; null for each that is still to be named. */
export const contactSlots = (contacts: EmergencyContact[]): (EmergencyContact | null)[] => [
  ...primaryFirst(contacts),
  ...Array<null>(REQUIRED_CONTACTS - countedContacts(contacts)).fill(null),
];

export type ContactDraft = {
  name: string;
  relationship: string | null;
  phone: string;
  email: string;
  isPrimary: boolean;
  notes: string;
};

/**
 * The switch starts on only while nobody is primary, so a new contact doesn't take over that role
 * unasked.
 */
export const newContact = (contacts: EmergencyContact[]): ContactDraft => ({
  name: '',
  relationship: null,
  phone: '',
  email: '',
  isPrimary: !contacts.some(({ is_primary }) => is_primary),
  notes: '',
});

export const draftOf = ({ name, phone, email, relationship, notes, is_primary }: EmergencyContact): ContactDraft => ({
  name,
  relationship: relationship ?? null,
  phone: maskUsPhone(phone),
  email: email ?? '',
  isPrimary: is_primary === true,
  notes: notes ?? '',
});

/** Nothing when the contact can be saved. */
export function mistakesIn({ name, phone, email }: ContactDraft, t: Translate) {
  const mistakes: FormErrors<keyof ContactDraft> = {
    name: name.trim() ? undefined : t('wallet.emergency.nameRequired'),
    phone: isFullUsPhone(phone) ? undefined : t('wallet.emergency.phoneInvalid'),
    email: isEmail(email) ? undefined : t('wallet.emergency.emailInvalid'),
  };
  // An object whose fields are all undefined is still truthy, so it can't stand for "no mistakes".
  return Object.values(mistakes).some(Boolean) ? mistakes : undefined;
}

/**
 * The phone goes out with its mask, as the records hold it; notes of nothing but spaces become
 * null.
 */
export const bodyOf = ({ name, phone, email, relationship, notes, isPrimary }: ContactDraft): ContactBody => ({
  name: name.trim(),
  phone,
  email: email.trim(),
  relationship,
  notes: notes.trim() || null,
  is_primary: isPrimary,
});
