import { useState } from 'react';
import { keepText } from '@/platform/storage/keepText';
import { kv } from '@/platform/storage/kv';
import { normalizePhone } from './contacts';

/** Like the address book and the sent messages, it belongs to the phone and stays when the account changes. */
const INVITED_KEY = 'tarvelo.invited_phones';

function readInvited(): string[] {
  try {
    const stored: unknown = JSON.parse(kv.get(INVITED_KEY) ?? '[]');
    return Array.isArray(stored) ? stored.filter((phone) => typeof phone === 'string') : [];
  } catch {
    return [];
  }
}

/** The numbers to which an invite was texted from this phone. */
export function useInvited() {
  const [invited, setInvited] = useState<ReadonlySet<string>>(() => new Set(readInvited()));

  function markInvited(phone: string) {
    const marked = new Set([...readInvited(), ...invited, normalizePhone(phone)]);
    keepText(INVITED_KEY, JSON.stringify([...marked]));
    setInvited(marked);
  }
  return { invited, markInvited };
}
