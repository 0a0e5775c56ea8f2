import type { QueryKey } from '@tanstack/react-query';
import { apiPath } from '@/core/api/address';
import { type Translate, textOr } from '@/i18n/i18n';
import { docTypeLabel } from '@/media/documentTypes';
import type { PreparedFile } from '@/media/prepare';
import type { FormPart } from '@/platform/network/forms';
import type { UploadRequest } from '@/platform/network/uploads';
import { documentFields, dvirFormFields, expenseParams, type Fields, formFields } from './formFields';
import {
  type ItemKind,
  type OwnFields,
  type QueueItem,
  type Receipt,
  type UnpreparedFile,
  type UnpreparedItem,
  unprepared,
} from './items';
import type { StopAction } from './payloads';

/** What an entry becomes on its way to the server: JSON, a form, or a file with fields that shows how far it is. */
type ItemRequest = { path: string } & (
  | { json: unknown; method?: 'PATCH' }
  | { form: FormPart[] }
  | { file: UploadRequest['file']; fields: Fields }
);

type Kind<Name extends ItemKind> = {
  /** Where its records begin in the cache of server records. */
  root: QueryKey[0];
  /** Whether `useWaiting` lays it over the records of the server. */
  isLaidOver: boolean;
  /** Its records are the company's, or the driver's own and the same under every company. */
  isCompanys: boolean;
  /**
   * Tells how a load gets on at its stops: it goes before all else, and those of one load go in their order. Such an
   * entry brings no pictures: while they are made ready it would hold up its load's next report.
   */
  isStopReport: 'unprepared' extends keyof OwnFields[Name] ? false : boolean;
  /** Stays in the list when the server refuses it, because it can't be had again. */
  isKeptRefused: boolean;
  /** The addresses of its files. */
  files(item: QueueItem<Name>): (string | undefined)[];
  /** The entry with the next file that was made of what it brought along. */
  withFile: 'unprepared' extends keyof OwnFields[Name] ? WithFile<QueueItem<Name>> : null;
  text(item: QueueItem<Name>, t: Translate): string;
  request(item: QueueItem<Name>): ItemRequest | Promise<ItemRequest>;
};

type WithFile<Item> = (item: Item, file: PreparedFile, from: UnpreparedFile) => Item;

const noFiles = { files: () => [], withFile: null };

const withReceipt = {
  files: ({ receiptUri }: Receipt) => [receiptUri],
  withFile: <Item extends Receipt>(item: Item, { uri, name, mimeType }: PreparedFile) => ({
    ...item,
    receiptUri: uri,
    receiptName: name,
    receiptMime: mimeType,
  }),
};

const STEP_TEXTS = {
  arrived: 'offline.item.arrived',
  departed: 'offline.item.departed',
  delivered: 'offline.item.delivered',
} as const satisfies Record<StopAction, string>;

const uriOf = ({ uri }: PreparedFile) => uri;

/** A category that the app has no name for is shown as it is. */
const categoryText = (section: string, category: string, t: Translate) =>
  textOr(section + category, category || '—', t);

const texts = (fields: Fields): FormPart[] => fields.map(([name, value]) => ({ name, value }));

function formWithReceipt(path: string, item: Receipt, fields: Fields): ItemRequest {
  const { receiptUri: uri, receiptName: name = 'receipt', receiptMime: mimeType = 'image/jpeg' } = item;
  return uri ? { path, fields, file: { field: 'receipt', uri, name, mimeType } } : { path, form: texts(fields) };
}

export const kinds = {
  status: {
    root: 'loads',
    isLaidOver: true,
    isCompanys: true,
    isStopReport: true,
    // Its load has moved on. Only after a 403 or 404 it stays (`classifyError`).
    isKeptRefused: false,
    ...noFiles,
    text: ({ action, stopSequence: n = '' }, t) => t(STEP_TEXTS[action], { n }),
    request: ({ loadUlid, action, stopSequence }) => ({
      path: apiPath`/api/v1/driver/loads/${loadUlid}/status`,
      json: { action, ...(stopSequence !== undefined && { stop_sequence: stopSequence }) },
    }),
  },
  stop_checklist: {
    root: 'loads',
    isLaidOver: true,
    isCompanys: true,
    isStopReport: true,
    isKeptRefused: true,
    ...noFiles,
    text: ({ stopSequence: n }, t) => t('offline.item.stopChecklist', { n }),
    request: ({ loadUlid, stopSequence, payload }) => ({
      path: apiPath`/api/v1/driver/loads/${loadUlid}/stops/${stopSequence}`,
      method: 'PATCH',
      json: payload,
    }),
  },
  load_exception: {
    root: 'loads',
    isLaidOver: false,
    isCompanys: true,
    isStopReport: true,
    isKeptRefused: true,
    ...noFiles,
    text: (_, t) => t('offline.item.loadException'),
    request: ({ loadUlid, payload }) => ({
      path: apiPath`/api/v1/driver/loads/${loadUlid}/exceptions`,
      json: payload,
    }),
  },
  document: {
    root: 'loads',
    isLaidOver: false,
    isCompanys: true,
    isStopReport: false,
    isKeptRefused: true,
    // Until its file is made, `fileUri` is the picture as it was taken, and its form may still hold that.
    files: (item) => (item.unprepared ? [] : [item.fileUri]),
    withFile: (item, { uri, name, mimeType }) => ({ ...item, fileUri: uri, fileName: name, mimeType }),
    text: ({ docType }, t) => t('offline.item.document', { type: docTypeLabel(docType, t) }),
    request: async (item) => ({
      path: apiPath`/api/v1/driver/loads/${item.loadUlid}/documents`,
      fields: await documentFields(item),
      file: { field: 'file', uri: item.fileUri, name: item.fileName, mimeType: item.mimeType },
    }),
  },
  accident: {
    root: 'loads',
    isLaidOver: false,
    isCompanys: true,
    isStopReport: false,
    isKeptRefused: true,
    files: ({ photos }) => photos.map(uriOf),
    // Its form makes them, and is open for longer than the app may live.
    withFile: null,
    text: (_, t) => t('offline.item.accident'),
    request: ({ payload, photos }) => ({
      path: '/api/v1/driver/accidents',
      form: [
        ...texts(formFields(payload)),
        ...photos.flatMap(({ kind, ...file }, index) => [
          { name: 'photos[]', file },
          { name: `photo_kinds[${index}]`, value: kind },
        ]),
      ],
    }),
  },
  dvir: {
    root: 'dvirs',
    isLaidOver: true,
    isCompanys: true,
    isStopReport: false,
    isKeptRefused: true,
    files: ({ photos }) => photos.map(uriOf),
    withFile: (item, file, { zone = null }) => ({ ...item, photos: [...item.photos, { ...file, zone }] }),
    text: ({ payload: { unit } }, t) => t('offline.item.dvir', { unit }),
    request: ({ payload, photos }) => ({
      path: '/api/v1/driver/dvirs',
      form: [
        ...texts(dvirFormFields(payload)),
        ...photos.map(({ zone, ...file }) => ({
          name: zone ? `defect_photos[${zone}][]` : 'inspection_photos[]',
          file,
        })),
      ],
    }),
  },
  expense: {
    root: 'expenses',
    isLaidOver: true,
    isCompanys: true,
    isStopReport: false,
    isKeptRefused: true,
    ...withReceipt,
    text: ({ payload: { category } }, t) =>
      t('offline.item.expense', { category: categoryText('expenses.category.', category, t) }),
    request: (item) => formWithReceipt('/api/v1/driver/expenses', item, expenseParams(item.payload)),
  },
  personal_expense: {
    root: 'personal',
    isLaidOver: true,
    isCompanys: false,
    isStopReport: false,
    isKeptRefused: true,
    ...withReceipt,
    text: ({ payload: { category } }, t) =>
      t('offline.item.personalExpense', { category: categoryText('personal.category.', category, t) }),
    request: (item) =>
      item.receiptUri
        ? formWithReceipt('/api/v1/personal/expenses', item, expenseParams(item.payload))
        : { path: '/api/v1/personal/expenses', json: item.payload },
  },
  personal_load: {
    root: 'personal',
    isLaidOver: true,
    isCompanys: false,
    isStopReport: false,
    isKeptRefused: true,
    ...noFiles,
    text: ({ label }, t) => t('offline.item.personalLoad', { label }),
    request: ({ payload }) => ({ path: '/api/v1/personal/loads', json: payload }),
  },
  personal_statement: {
    root: 'personal',
    isLaidOver: true,
    isCompanys: false,
    isStopReport: false,
    isKeptRefused: true,
    files: ({ files }) => files.map(uriOf),
    withFile: (item, file) => ({ ...item, files: [...item.files, file] }),
    text: ({ label }, t) => t('offline.item.personalStatement', { label }),
    request: ({ payload, files }) => ({
      path: '/api/v1/personal/statements',
      form: [...texts(formFields(payload)), ...files.map((file) => ({ name: 'files[]', file }))],
    }),
  },
  fuel_log: {
    root: 'fuel',
    isLaidOver: true,
    isCompanys: false,
    isStopReport: false,
    isKeptRefused: true,
    ...withReceipt,
    text: ({ payload: { gallons } }, t) => t('offline.item.fuelLog', { gallons }),
    request: (item) => formWithReceipt('/api/v1/personal/fuel-logs', item, formFields(item.payload)),
  },
  training_attempt: {
    root: 'academy',
    isLaidOver: false,
    isCompanys: false,
    isStopReport: false,
    // Nobody can correct it.
    isKeptRefused: false,
    ...noFiles,
    text: ({ label }, t) => t('offline.item.trainingAttempt', { label }),
    request: ({ payload }) => ({ path: '/api/v1/training/attempts', json: { attempts: [payload] } }),
  },
} as const satisfies { [Name in ItemKind]: Kind<Name> };

export type RootOf<Name extends ItemKind> = (typeof kinds)[Name]['root'];

export type LaidOver = { [Name in ItemKind]: (typeof kinds)[Name]['isLaidOver'] extends true ? Name : never }[ItemKind];

const rows: { [Name in ItemKind]?: Kind<Name> } = kinds;

/** A stored entry may come from another version of the app. */
const rowOf = <Name extends ItemKind>({ kind }: { kind: Name }) => rows[kind] as Kind<Name> | undefined;

/** It may also be damaged, and must still be there to remove. */
function orElse<Value>(otherwise: Value, read: () => Value | undefined): Value {
  try {
    return read() ?? otherwise;
  } catch {
    return otherwise;
  }
}

export const rootOf = (kind: ItemKind): QueryKey[0] | undefined => rowOf({ kind })?.root;
export const isCompanys = (item: Pick<QueueItem, 'kind'>): boolean => rowOf(item)?.isCompanys ?? false;
export const isLaidOver = (item: QueueItem): boolean => rowOf(item)?.isLaidOver ?? false;
export const isStopReport = (item: QueueItem): boolean => rowOf(item)?.isStopReport ?? false;
export const isKeptRefused = (item: QueueItem): boolean => rowOf(item)?.isKeptRefused ?? true;

/** The addresses of all files that an item names. */
export const filesOf = (item: QueueItem): string[] =>
  orElse([], () => rowOf(item)?.files(item)).filter((uri) => typeof uri === 'string');

/** The same with the pictures that are still to be made ready. */
export const filesNeededBy = (item: QueueItem): string[] => [
  ...filesOf(item),
  ...(item.unprepared ?? []).map(({ uri }) => uri),
];

/** The entry with the next of its files. */
export function withFile({ unprepared: [from, ...left], ...item }: UnpreparedItem, file: PreparedFile): QueueItem {
  // All pages of a paper are in its one file.
  const others = item.kind === 'document' ? {} : unprepared(left);
  return { ...orElse(item, () => rowOf(item)?.withFile?.(item, file, from)), ...others };
}

/** What a waiting submission is called, without its load's number. */
const kindText = (item: QueueItem, t: Translate): string =>
  orElse('', () => rowOf(item)?.text(item, t)) || t('offline.item.unreadable');

/** What a waiting submission is called. */
export const itemText = (item: QueueItem, t: Translate): string => itemTextParts(item, t).join('');

/** The same with the load's number apart, for a row that must not break it at its hyphen. */
export const itemTextParts = (item: QueueItem, t: Translate): [text: string, loadNumber?: string] =>
  item.loadNumber ? [`${kindText(item, t)} · `, item.loadNumber] : [kindText(item, t)];

/** Why the server has refused it: in its own words, unless it gave none. */
export function refusalText(item: QueueItem, reason: string | undefined, t: Translate): string {
  if (reason?.trim()) return reason.trim();
  // Most often the load has been taken back, or has moved on.
  return t(['status', 'document'].includes(item.kind) ? 'offline.conflictBody' : 'common.error');
}

/** Fails for an entry that is damaged. */
export async function requestOf(item: QueueItem): Promise<ItemRequest> {
  const row = rowOf(item);
  if (!row) throw new TypeError(`No such submission: ${item.kind}`);
  return row.request(item);
}
