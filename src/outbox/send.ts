import { apiPath } from '@/core/api/address';
import { reverseGeocode } from '@/media/reverseGeocode';
import type { FormPart } from '@/platform/network/forms';
import {
  accidentFields,
  documentFields,
  dvirFormFields,
  expenseParams,
  type Fields,
  fuelParams,
  personalExpenseParams,
  statementFields,
} from './fields';
import type { SendControl } from './flight';
import type { ItemKind, QueueItem } from './items';
import { type FileUpload, sendFile, sendForm, sendJson } from './requests';

async function sendDocument(item: QueueItem<'document'>, control: SendControl) {
  const { lat, lng, addressLine, city } = item;
  const needsPlace = lat !== undefined && lng !== undefined && !addressLine && !city;
  const upload: FileUpload = {
    path: apiPath`/api/v1/driver/loads/${item.loadUlid}/documents`,
    file: { field: 'file', uri: item.fileUri, name: item.fileName, mimeType: item.mimeType },
    fields: documentFields(item, needsPlace ? await reverseGeocode(lat, lng) : null),
    forCompany: true,
  };
  await sendFile(item, upload, control);
}

type WithReceipt = QueueItem<'expense' | 'personal_expense' | 'fuel_log'>;

async function sendWithReceipt(item: WithReceipt, path: string, fields: Fields, control: SendControl) {
  const { receiptUri, receiptName = 'receipt', receiptMime = 'image/jpeg' } = item;
  if (receiptUri) {
    const file = { field: 'receipt', uri: receiptUri, name: receiptName, mimeType: receiptMime };
    await sendFile(item, { path, file, fields, forCompany: item.kind === 'expense' }, control);
  } else if (item.kind === 'personal_expense') await sendJson(item, path, item.payload);
  else await sendForm(item, path, texts(fields));
}

const sendDvir = (item: QueueItem<'dvir'>) =>
  sendForm(item, '/api/v1/driver/dvirs', [
    ...texts(dvirFormFields(item.payload)),
    ...item.photos.map(({ zone, ...file }) => ({
      name: zone ? `defect_photos[${zone}][]` : 'inspection_photos[]',
      file,
    })),
  ]);

const sendAccident = (item: QueueItem<'accident'>) =>
  sendForm(item, '/api/v1/driver/accidents', [
    ...texts(accidentFields(item.payload)),
    ...item.photos.flatMap(({ kind, ...file }, index) => [
      { name: 'photos[]', file },
      { name: `photo_kinds[${index}]`, value: kind },
    ]),
  ]);

const sendPersonalStatement = (item: QueueItem<'personal_statement'>) =>
  sendForm(item, '/api/v1/personal/statements', [
    ...texts(statementFields(item.payload)),
    ...item.files.map((file) => ({ name: 'files[]', file })),
  ]);

const texts = (fields: Fields): FormPart[] => fields.map(([name, value]) => ({ name, value }));

type Sender<Kind extends ItemKind> = (item: QueueItem<Kind>, control: SendControl) => Promise<unknown>;

const senders: { [Kind in ItemKind]: Sender<Kind> } = {
  status: (item) =>
    sendJson(item, apiPath`/api/v1/driver/loads/${item.loadUlid}/status`, {
      action: item.action,
      ...(item.stopSequence !== undefined && { stop_sequence: item.stopSequence }),
    }),
  document: sendDocument,
  expense: (item, control) => sendWithReceipt(item, '/api/v1/driver/expenses', expenseParams(item.payload), control),
  dvir: sendDvir,
  accident: sendAccident,
  personal_load: (item) => sendJson(item, '/api/v1/personal/loads', item.payload),
  personal_expense: (item, control) =>
    sendWithReceipt(item, '/api/v1/personal/expenses', personalExpenseParams(item.payload), control),
  personal_statement: sendPersonalStatement,
  stop_checklist: (item) =>
    sendJson(item, apiPath`/api/v1/driver/loads/${item.loadUlid}/stops/${item.stopSequence}`, item.payload, 'PATCH'),
  load_exception: (item) => sendJson(item, apiPath`/api/v1/driver/loads/${item.loadUlid}/exceptions`, item.payload),
  fuel_log: (item, control) => sendWithReceipt(item, '/api/v1/personal/fuel-logs', fuelParams(item.payload), control),
  training_attempt: (item) => sendJson(item, '/api/v1/training/attempts', { attempts: [item.payload] }),
};

/** Makes an item's request. Resolves when the server has accepted it: with its answer, if the item goes as JSON. */
export async function send<Kind extends ItemKind>(item: QueueItem<Kind>, control: SendControl): Promise<unknown> {
  const sender: Sender<Kind> = senders[item.kind];
  return sender(item, control);
}
