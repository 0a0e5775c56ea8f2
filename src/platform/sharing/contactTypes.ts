export type ContactsAccess = 'granted' | 'denied' | 'undetermined';

export type PhoneContact = {
  id: string;
  /** Empty when the contact has none. */
  name: string;
  /** As they are written in the address book. */
  phones: string[];
  /** The address of a small picture. */
  image: string | null;
};
