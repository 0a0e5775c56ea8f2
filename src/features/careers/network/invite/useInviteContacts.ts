/*
 * Holds the address book's state for the invite feature and the two ways of filling it. On mount
 * the current permission is looked up, while `reload` puts the question to the user; both go
 * through one reader that always ends in a full state, so the two calls can replace it whole.
 */
import { useEffect, useState } from 'react';
import { askContactsAccess, contactsAccess, readContacts } from '@/platform/sharing/contacts';
import type { ContactsAccess } from '@/platform/sharing/contactTypes';
import type { InviteContact } from '../records';
import { inviteContactsOf } from './contacts';

type AddressBook = { status: ContactsAccess; contacts: InviteContact[]; loading: boolean };

const NONE: InviteContact[] = [];

/**
 * A refusal and an exception both give the shared empty list. They differ in the status: a refusal
 * keeps what `access` answered, an exception gives `afterFailure`.
 */
async function read(access: () => Promise<ContactsAccess>, afterFailure: ContactsAccess): Promise<AddressBook> {
  try {
    const status = await access();
    return { status, contacts: status === 'granted' ? inviteContactsOf(await readContacts()) : NONE, loading: false };
  } catch {
    return { status: afterFailure, contacts: NONE, loading: false };
  }
}

const ask = async () => ((await askContactsAccess()) ? 'granted' : 'denied');

/** Opening only looks whether the contacts may be read; `reload` is what asks the user. */
export function useInviteContacts() {
  const [book, setBook] = useState<AddressBook>({ status: 'undetermined', contacts: NONE, loading: true });
  useEffect(() => {
    void read(contactsAccess, 'undetermined').then(setBook);
  }, []);

  async function reload() {
    // The earlier contacts and status stay in place while the new answer is awaited.
    setBook((earlier) => ({ ...earlier, loading: true }));
    setBook(await read(ask, 'denied'));
  }
  return { ...book, reload };
}
