import { simulator } from '../simulator.web';

/** No bank is asked: the public token is the link token behind "public-", so a back end can tell whose it is. */
export async function linkBank(linkToken: string): Promise<string | null> {
  if (simulator.bankLinkAnswer === 'fails') throw new Error('Bank linking did not load.');
  return simulator.bankLinkAnswer === 'linked' ? `public-${linkToken}` : null;
}
