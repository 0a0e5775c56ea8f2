import type { ImageSource } from '@/media/compressImage';
import type { DocumentType, PhotoStage } from '@/media/documentTypes';
import type { CaptureContext } from '@/media/picked';
import type { PreparedFile } from '@/media/prepare';
import type {
  AccidentReport,
  DvirPayload,
  ExpensePayload,
  FuelLogPayload,
  LoadException,
  PersonalExpensePayload,
  PersonalLoadPayload,
  PersonalStatementPayload,
  StopAction,
  StopChecklistPatch,
  TrainingAttempt,
} from './payloads';

type DvirPhotoFile = PreparedFile & { zone: string | null };
export type AccidentPhoto = PreparedFile & { kind: string };

/** A picture as it was taken, or a file as it was chosen; for an inspection with the zone that it shows. */
export type UnpreparedFile = ImageSource & {
  /** Of a chosen file. */
  mimeType?: string;
  zone?: string | null;
};

type WithPictures = {
  /** What has yet to be made into its files, in their order. */
  unprepared?: readonly [UnpreparedFile, ...UnpreparedFile[]];
};

/** A prepared file spelled out: there as a whole or not at all. */
export type Receipt = WithPictures & { receiptUri?: string; receiptName?: string; receiptMime?: string };

/** A payload is `Required`, so that a new member is asked for, unless leaving one out means something. */
export type OwnFields = {
  status: { action: StopAction; stopSequence?: number };
  document: {
    docType: DocumentType;
    photoStage?: PhotoStage;
    title?: string;
    stopSequence?: number;
    fileUri: string;
    fileName: string;
    mimeType: string;
  } & Partial<CaptureContext> &
    WithPictures;
  expense: { payload: Required<ExpensePayload> } & Receipt;
  dvir: { payload: Required<DvirPayload>; photos: DvirPhotoFile[] } & WithPictures;
  accident: { payload: Required<AccidentReport>; photos: AccidentPhoto[] };
  personal_load: { payload: Required<PersonalLoadPayload>; label: string };
  personal_expense: { payload: Required<PersonalExpensePayload> } & Receipt;
  personal_statement: { payload: PersonalStatementPayload; files: PreparedFile[]; label: string } & WithPictures;
  stop_checklist: { stopSequence: number; payload: StopChecklistPatch };
  load_exception: { payload: Required<LoadException> };
  fuel_log: { payload: Required<FuelLogPayload> } & Receipt;
  training_attempt: { payload: Required<TrainingAttempt>; label: string };
};

export type ItemKind = keyof OwnFields;

type CommonFields = {
  /** Unique in the list; nothing reads anything out of it. */
  id: string;
  /** Empty for what belongs to no load. */
  loadUlid: string;
  /** Shown beside the kind's text. */
  loadNumber: string | null;
  /** In milliseconds since the epoch. */
  createdAt: number;
  /** Its place in the list: whatever was entered later has a higher one. */
  place?: number;
  /** Failures after which it stayed in the queue. */
  attempts: number;
  /** When it was first refused without a word, in milliseconds since the epoch. */
  doubtedAt?: number;
  /** The same in entries of earlier versions, which didn't note the time. */
  isDoubted?: boolean;
  /** A refused one stays out of the others' way until it is tried again, removed or overtaken. */
  state: 'pending' | 'sending' | 'refused';
  /** The app itself sends it again after a refusal, which its driver knows of. "Retry" ends that. */
  isTold?: true;
  /** For a refused one the server's reason. */
  lastError?: string;
  /** How much of it has been uploaded, from 0 to 1. */
  progress?: number;
  /** Who entered it, and the company it was entered for. Only that account may send it. */
  account?: string;
  company?: string | null;
  /** The same on every attempt, so that the server can tell a repeat from a second submission. */
  idempotencyKey: string;
};

/** What a caller hands over for an entry of one kind. Pictures go only with those that have a place for them. */
export type Entry<Kind extends ItemKind> = OwnFields[Kind] &
  ('unprepared' extends keyof OwnFields[Kind] ? unknown : { unprepared?: never });

/** One submission on its way to the server. It owns its files until it leaves the queue. */
export type QueueItem<Kind extends ItemKind = ItemKind> = {
  [K in Kind]: CommonFields & { kind: K } & Entry<K>;
}[Kind];

/** What an entry brings along; the queue adds the rest. */
export type NewItem<Kind extends ItemKind = ItemKind> = {
  [K in Kind]: Pick<CommonFields, 'id' | 'loadUlid' | 'loadNumber' | 'account' | 'company'> & { kind: K } & Entry<K>;
}[Kind];

export type UnpreparedItem = QueueItem & Required<WithPictures>;

export const isUnprepared = (item: QueueItem): item is UnpreparedItem => item.unprepared !== undefined;

/** Whether it has been refused without a word, which counts as one of its attempts. */
export const wasDoubted = ({ doubtedAt, isDoubted = false }: QueueItem): boolean =>
  doubtedAt !== undefined || isDoubted;

/** Also while its photo is being made ready. */
export const hasReceipt = (item: QueueItem<'expense' | 'personal_expense'>): boolean =>
  item.receiptUri !== undefined || isUnprepared(item);

/** What an entry says of its pictures, when there are any. */
export function unprepared(files: readonly UnpreparedFile[]): WithPictures {
  // Only what has to be stored: a picked image also carries a promise.
  const [first, ...others] = files.map(({ uri, width, height, fileName, mimeType, zone }) => ({
    uri,
    width,
    height,
    fileName,
    ...(mimeType && { mimeType }),
    ...(zone !== undefined && { zone }),
  }));
  return first ? { unprepared: [first, ...others] } : {};
}
