import { useState } from 'react';
import { keep, readKept } from '@/platform/storage/kept';
import { normalizePhone } from './contacts';

/** Like the address book and the sent messages, it belongs to the phone and stays when the account changes. */
const INVITED_KEY = 'tarvelo.invited_phones';

function readInvited(): string[] {
  const stored = readKept<string[]>(INVITED_KEY);
  return Array.isArray(stored) ? stored.filter((phone) => typeof phone === 'string') : [];
}

/** The numbers to which an invite was texted from this phone. */
export function useInvited() {
  const [invited, setInvited] = useState<ReadonlySet<string>>(() => new Set(readInvited()));

  function markInvited(phone: string) {
    const marked = new Set([...readInvited(), ...invited, normalizePhone(phone)]);
    keep(INVITED_KEY, [...marked]);
    setInvited(marked);
  }
  return { invited, markInvited };
}
