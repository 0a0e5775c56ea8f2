import { useQuery } from '@tanstack/react-query';
import { apiPath } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { keptAnswer } from '@/core/api/keptAnswers';
import { createEntry, fetchRows } from '@/core/api/records';
import { useWrite } from '@/core/api/useWrite';
import { useRecordWriter } from '@/core/form/useRecordWriter';

export const RELATIONSHIPS = ['spouse', 'parent', 'child', 'sibling', 'friend', 'other'] as const;

/** A person to reach when something happens on the road. */
export type EmergencyContact = {
  ulid: string;
  name: string;
  /** As the phone mask writes it: "(555) 123-4567". */
  phone: string;
  email?: string | null;
  relationship?: string | null;
  notes?: string | null;
  /** Called first. */
  is_primary?: boolean;
};

/** What is sent of a contact, a new one or one that was changed. */
export type ContactBody = {
  name: string;
  phone: string;
  email: string;
  relationship: string | null;
  notes: string | null;
  is_primary: boolean;
};

/** Whoever is called first in front; the rest in the server's order. */
export function primaryFirst<Contact extends { is_primary?: boolean | null }>(contacts: readonly Contact[]): Contact[] {
  const isPrimary = (contact: Contact) => contact.is_primary === true;
  return [...contacts.filter(isPrimary), ...contacts.filter((contact) => !isPrimary(contact))];
}

export const emergencyKeys = { all: ['emergency-contacts'] as const };

const CONTACTS = '/api/v1/personal/emergency-contacts';
const pathOf = (ulid: string) => apiPath`/api/v1/personal/emergency-contacts/${ulid}`;

export const fetchEmergencyContacts = (signal?: AbortSignal) => fetchRows<EmergencyContact>(CONTACTS, { signal });

export const createEmergencyContact = (json: ContactBody, repeatKey: string) =>
  createEntry(CONTACTS, { json }, repeatKey);

export async function updateEmergencyContact(ulid: string, body: ContactBody) {
  await apiFetch(pathOf(ulid), { method: 'PUT', json: body });
  return { ulid };
}

export const deleteEmergencyContact = async (ulid: string) => apiFetch(pathOf(ulid), { method: 'DELETE' });

/** Without signal the phone can often still call: the people whom it last knew are there. */
export const useEmergencyContacts = () =>
  useQuery({ ...keptAnswer(emergencyKeys.all, fetchEmergencyContacts), staleTime: 30_000 });

export const useCreateEmergencyContact = () =>
  useRecordWriter(
    null,
    { create: createEmergencyContact, update: ({ ulid, body }) => updateEmergencyContact(ulid, body) },
    emergencyKeys.all,
  );

export const useUpdateEmergencyContact = (ulid: string) =>
  useWrite((body: ContactBody) => updateEmergencyContact(ulid, body), emergencyKeys.all);

export const useDeleteEmergencyContact = () => useWrite(deleteEmergencyContact, emergencyKeys.all);
