/*
 * Picks the contacts to show and words the text message about the incident and its place.
 */
import type { Translate } from '@/i18n/i18n';
import { joined } from '@/kit';
import { primaryFirst } from '@/wallet/emergencyContacts';
import { mapsPinUrl } from './links';
import type { RoadsidePlace } from './place';
import type { Incident } from './records';

type Reachable = { phone?: string | null; is_primary?: boolean | null };

const MOST = 2;

/** Who can be called: the primary contacts first. */
export const chooseContacts = <Contact extends Reachable>(contacts: readonly Contact[]): Contact[] =>
  primaryFirst(contacts.filter(({ phone }) => phone)).slice(0, MOST);

/** The text message that tells somebody what happened, and where. */
export function messageAbout({ kind, note }: Incident, place: RoadsidePlace | null | undefined, t: Translate): string {
  const where = place ? joined([place.address, mapsPinUrl(place.lat, place.lng)], ' ') : t('roadside.smsNoLocation');
  // An empty note stays empty, while `Hit a deer` gets a space in front, so that a message without
  // a note carries no stray space.
  const details = note.trim();
  return t('roadside.smsBody', { what: t(`roadside.kind.${kind}`), where, note: details && ` ${details}` });
}
