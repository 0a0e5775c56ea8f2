import type { ImageSource } from '@/media/compressImage';
import type { AccidentPhoto } from '@/outbox/items';
import type { RoadsidePlace } from '../roadside/place';

export const ACCIDENT_STEPS = ['safety', 'what', 'photos', 'parties', 'police', 'insurance', 'review'] as const;
export type AccidentStep = (typeof ACCIDENT_STEPS)[number];

/** In the order of the cards that take them. */
export const ACCIDENT_PHOTO_KINDS = ['scene', 'damage', 'other_vehicle', 'vehicle', 'documents', 'other'] as const;
export type AccidentPhotoKind = (typeof ACCIDENT_PHOTO_KINDS)[number];

export type Witness = { id: number; name: string; phone: string; note: string };

/** A report as far as it has been entered. Texts are as typed. */
export type AccidentDraft = {
  /** When the first entry was made; null while there is none. */
  begun: string | null;
  /** The company at the first entry: its office gets the report. Old drafts name none, and go to the active one. */
  company?: string;
  /** Where the phone was during the entries. */
  place: RoadsidePlace | null;
  step: AccidentStep;
  description: string;
  injuries: string;
  someoneKilled: boolean;
  towAway: boolean;
  hazmatReleased: boolean;
  photos: AccidentPhoto[];
  /** Taken or chosen, and yet to be made ready. */
  unprepared: (ImageSource & { kind: AccidentPhotoKind })[];
  otherParty: Record<'name' | 'phone' | 'plate' | 'insurer' | 'policy', string>;
  witnesses: Witness[];
  police: Record<'number' | 'department' | 'officer', string>;
  ticketIssued: boolean;
  insurerNotified: boolean;
  claimNumber: string;
  /** What the server said when it refused the report; null for one that it hasn't seen. */
  refusal: string | null;
  /** Refused reports that wait until this one is through. */
  waiting: AccidentDraft[];
};

export const NEW_DRAFT: AccidentDraft = {
  begun: null,
  place: null,
  step: 'safety',
  description: '',
  injuries: '0',
  someoneKilled: false,
  towAway: false,
  hazmatReleased: false,
  photos: [],
  unprepared: [],
  otherParty: { name: '', phone: '', plate: '', insurer: '', policy: '' },
  witnesses: [],
  police: { number: '', department: '', officer: '' },
  ticketIssued: false,
  insurerNotified: false,
  claimNumber: '',
  refusal: null,
  waiting: [],
};
