import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fileParts, textParts } from '@/core/api/formParts';
import { createEntry, fetchRows } from '@/core/api/records';
import type { PreparedFile } from '@/media/prepare';
import type { UnitRef } from '@/wallet/records';
import type { UnitType } from '../records';

/** An owner's own proof that a unit was inspected on a day. */
export type PtiInspection = {
  ulid: string;
  equipable: UnitRef;
  /** A day or a time. */
  inspected_on: string;
  odometer: number | null;
  notes: string | null;
  /** A path of the API or a whole address: `protectedSource` takes both, and adds the headers. */
  photos: { ulid: string; download_path: string }[];
};

export type PtiInput = {
  equipableType: UnitType;
  equipableUlid: string;
  inspectedOn: string;
  odometer: number | null;
  notes: string | null;
  photos: PreparedFile[];
};

const PATH = '/api/v1/personal/pti';

export const fetchPti = (type: UnitType, ulid: string, signal?: AbortSignal) =>
  fetchRows<PtiInspection>(PATH + query({ equipable_type: type, equipable: ulid }), { signal });

export function createPti(input: PtiInput, repeatKey: string) {
  const texts = textParts({
    equipable_type: input.equipableType,
    equipable: input.equipableUlid,
    inspected_on: input.inspectedOn,
    odometer: input.odometer,
    notes: input.notes,
  });
  return createEntry(PATH, { form: [...texts, ...fileParts('photos[]', input.photos)] }, repeatKey);
}

export const deletePti = async (ulid: string, signal?: AbortSignal) =>
  apiFetch(apiPath`/api/v1/personal/pti/${ulid}`, { method: 'DELETE', signal });
