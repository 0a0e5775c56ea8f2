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

export type DvirPhotoFile = PreparedFile & { zone: string | null };
export type AccidentPhoto = PreparedFile & { kind: string };

/** A picture as it was taken, or a file as it was chosen; for an inspection with the zone that it shows. */
export type UnpreparedFile = ImageSource & {
  /** Of a chosen file. */
  mimeType?: string;
  zone?: string | null;
};

/** A prepared file spelled out: there as a whole or not at all. */
export type Receipt = { receiptUri?: string; receiptName?: string; receiptMime?: string };

type OwnFields = {
  status: { action: StopAction; stopSequence?: number };
  document: {
    docType: DocumentType;
    photoStage?: PhotoStage;
    title?: string;
    stopSequence?: number;
    fileUri: string;
    fileName: string;
    mimeType: string;
  } & Partial<CaptureContext>;
  expense: { payload: ExpensePayload } & Receipt;
  dvir: { payload: DvirPayload; photos: DvirPhotoFile[] };
  accident: { payload: AccidentReport; photos: AccidentPhoto[] };
  personal_load: { payload: PersonalLoadPayload; label: string };
  personal_expense: { payload: PersonalExpensePayload } & Receipt;
  personal_statement: { payload: PersonalStatementPayload; files: PreparedFile[]; label: string };
  stop_checklist: { stopSequence: number; payload: StopChecklistPatch };
  load_exception: { payload: LoadException };
  fuel_log: { payload: FuelLogPayload } & Receipt;
  training_attempt: { payload: TrainingAttempt; label: string };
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
  /** A refused one stays out of the others' way until it is tried again or deleted by hand. */
  state: 'pending' | 'sending' | 'refused';
  /** For a refused one the server's reason. */
  lastError?: string;
  /** How much of it has been uploaded, from 0 to 1. */
  progress?: number;
  /** Who entered it, and the company it was entered for. Only that account may send it. */
  account?: string;
  company?: string | null;
  /** The same on every attempt, so that the server can tell a repeat from a second submission. */
  idempotencyKey: string;
  /** What has yet to be made into its files, in their order. */
  unprepared?: readonly [UnpreparedFile, ...UnpreparedFile[]];
};

/** One submission on its way to the server. It owns its files until it leaves the queue. */
export type QueueItem<Kind extends ItemKind = ItemKind> = {
  [K in Kind]: CommonFields & { kind: K } & OwnFields[K];
}[Kind];

/** What an entry brings along; the queue adds the rest. */
export type NewItem<Kind extends ItemKind = ItemKind> = {
  [K in Kind]: Pick<CommonFields, 'id' | 'loadUlid' | 'loadNumber' | 'account' | 'company' | 'unprepared'> & {
    kind: K;
  } & OwnFields[K];
}[Kind];

/** What a caller hands over for an entry of one kind. */
export type Entry<Kind extends ItemKind> = OwnFields[Kind] & Pick<CommonFields, 'unprepared'>;

/** Whether the server has refused it, so that it isn't on its way any more. */
export const isRefused = ({ state }: QueueItem): boolean => state === 'refused';

export type UnpreparedItem = QueueItem & Required<Pick<CommonFields, 'unprepared'>>;

export const isUnprepared = (item: QueueItem): item is UnpreparedItem => item.unprepared !== undefined;

/** Also while its photo is being made ready. */
export const hasReceipt = (item: QueueItem<'expense' | 'personal_expense'>): boolean =>
  item.receiptUri !== undefined || isUnprepared(item);

/** What an entry says of its pictures, when there are any. */
export function unprepared(files: readonly UnpreparedFile[]): Pick<CommonFields, 'unprepared'> {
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

/** The entry with the next of its files. */
export function withFile({ unprepared: [picture, ...others], ...item }: UnpreparedItem, file: PreparedFile): QueueItem {
  const { uri, name, mimeType } = file;
  const left = unprepared(others);
  switch (item.kind) {
    // All pages are in the one file.
    case 'document':
      return { ...item, fileUri: uri, fileName: name, mimeType };
    case 'expense':
    case 'personal_expense':
    case 'fuel_log':
      return { ...item, ...left, receiptUri: uri, receiptName: name, receiptMime: mimeType };
    case 'dvir':
      return { ...item, ...left, photos: [...item.photos, { ...file, zone: picture.zone ?? null }] };
    case 'personal_statement':
      return { ...item, ...left, files: [...item.files, file] };
    default:
      return item;
  }
}

/** The addresses of all files that an item names. One that is damaged may lack some. */
export const filesOf = (item: QueueItem): string[] => namedFiles(item).filter((uri) => typeof uri === 'string');

function namedFiles(item: QueueItem): (string | undefined)[] {
  switch (item.kind) {
    case 'document':
      // Until it is ready its form may still hold it.
      return isUnprepared(item) ? [] : [item.fileUri];
    case 'expense':
    case 'personal_expense':
    case 'fuel_log':
      return [item.receiptUri];
    case 'dvir':
    case 'accident':
      return (item.photos ?? []).map(({ uri }) => uri);
    case 'personal_statement':
      return (item.files ?? []).map(({ uri }) => uri);
    default:
      return [];
  }
}
