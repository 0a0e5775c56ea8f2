import { useRef, useState } from 'react';
import { ApiError } from '@/core/api/errors';
import { uploadFile } from '@/core/api/upload';
import type { PickedImage } from '@/media/picked';
import { sendPrepared } from '@/media/usePreparedFiles';

/** What the server has read on a receipt. */
export type ReceiptFields = {
  amount_cents?: number | null;
  expense_date?: string | null;
  vendor?: string | null;
  notes?: string | null;
  category?: string | null;
  /** A truck's ulid. */
  truck?: string | null;
};

type Reason = 'unreadable' | 'offline' | 'off' | 'quota';

export type ReceiptScanState =
  | { status: 'idle' | 'reading' }
  | { status: 'filled'; fields: ReceiptFields; extractionUlid: string | null }
  | { status: 'failed'; reason: Reason };

type Reading = { recognized?: boolean; fields?: ReceiptFields | null; extraction_ulid?: string | null };

const IDLE: ReceiptScanState = { status: 'idle' };

/** By the status of the failure; 0 is no answer at all. */
const REASONS: Record<number, Reason> = { 0: 'offline', 403: 'off', 503: 'off', 429: 'quota' };

/** A 401 doesn't end the session, which would close the form. */
export const uploadReceiptForScan = (path: string, image: PickedImage) =>
  sendPrepared(image, (file) =>
    uploadFile<Reading | null | undefined>(path, { file: { field: 'file', ...file }, fields: [] }),
  );

async function read(path: string, image: PickedImage): Promise<ReceiptScanState> {
  try {
    const reading = await uploadReceiptForScan(path, image);
    if (!reading?.recognized || !reading.fields) return { status: 'failed', reason: 'unreadable' };
    return { status: 'filled', fields: reading.fields, extractionUlid: reading.extraction_ulid ?? null };
  } catch (failure) {
    return { status: 'failed', reason: REASONS[failure instanceof ApiError ? failure.status : 0] ?? 'unreadable' };
  }
}

/** Has the receipts of one form read. Only the newest reading counts: an overtaken `scan` resolves with "idle". */
export function useReceiptScan(path: string) {
  const [state, setState] = useState(IDLE);
  const generation = useRef(0);

  async function scan(image: PickedImage): Promise<ReceiptScanState> {
    generation.current += 1;
    const own = generation.current;
    setState({ status: 'reading' });
    const result = await read(path, image);
    if (generation.current !== own) return IDLE;
    setState(result);
    return result;
  }

  function reset() {
    generation.current += 1;
    setState(IDLE);
  }

  return { state, scan, reset };
}
