import { useState } from 'react';
import { useSession } from '@/core/session/useSession';

export const isSamePerson = (one: string, other: string | null): boolean => one.split(' ')[0] === other?.split(' ')[0];

/**
 * Whose the stack of screens is: the user with the company, and nobody while signed out. A company that is gained or lost
 * makes no difference, or a form would close because one answer came late. Null until it is known who is signed in.
 */
export function useStackOwner(): string | null {
  const { status, user, activeCompany } = useSession();
  const [held, setHeld] = useState<{ id: string; company: string; owner: string } | null>(null);
  if (status === 'loading') return held?.owner ?? null;
  const id = status === 'signed-out' ? '' : String(user?.id);
  const isSame = held?.id === id;
  const company = (id && activeCompany?.ulid) || (isSame ? held.company : '');
  if (isSame && company === held.company) return held.owner;
  const owner = isSame && held.company === '' ? held.owner : `${id} ${company}`;
  setHeld({ id, company, owner });
  return owner;
}
