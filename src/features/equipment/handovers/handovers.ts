/*
 * Reads, creates and deletes handovers on the server, and wraps these calls in hooks for the
 * screens. A new one goes out as a form with files, since its photos travel in the same request as
 * its texts and items. The list query and the writers share one key per unit, which ties a write
 * to the list it affects.
 */
import { useQuery } from '@tanstack/react-query';
import { apiPath, query } from '@/core/api/address';
import { apiFetch } from '@/core/api/client';
import { fileParts, textParts } from '@/core/api/formParts';
import { createEntry, fetchRows } from '@/core/api/records';
import { useWrite } from '@/core/api/useWrite';
import { useRecordWriter } from '@/core/form/useRecordWriter';
import type { Translate } from '@/i18n/i18n';
import type { BadgeTone } from '@/kit';
import type { PreparedFile } from '@/media/prepare';
import type { UnitRef } from '@/wallet/records';
import { labelOf } from '../labels';
import type { UnitType } from '../records';

/**
 * The order is the one in which the form offers the choices, and the type below is derived from
 * it, so a new condition is added only here.
 */
export const HANDOVER_CONDITIONS = ['new', 'used', 'damaged'] as const;
export type HandoverCondition = (typeof HANDOVER_CONDITIONS)[number];

/** A piece of equipment that was issued with the unit. */
export type HandoverItem = {
  ulid: string;
  name: string;
  serial_number: string | null;
  inventory_no: string | null;
  /**
   * Whole cents, so 12.50 dollars are 1250. Null means that no cost is known.
   */
  cost_cents: number | null;
  condition: HandoverCondition;
};

/** The day on which a unit went to a driver, and the state that it was in. */
export type Handover = {
  ulid: string;
  equipable: UnitRef;
  driver_name: string;
  handed_on: string;
  odometer: number | null;
  notes: string | null;
  items: HandoverItem[];
  photos: { ulid: string; download_path: string }[];
};

/**
 * What `createHandover` turns into form parts. Names are in camel case here and get the server's
 * spelling there.
 */
export type HandoverInput = {
  equipableType: UnitType;
  equipableUlid: string;
  driverName: string;
  handedOn: string;
  odometer: number | null;
  notes: string | null;
  /**
   * Prepared files, not picked images: the form has to run its photos through the preparation
   * first.
   */
  photos: PreparedFile[];
  items: {
    name: string;
    serialNumber: string | null;
    inventoryNo: string | null;
    costCents: number | null;
    condition: HandoverCondition;
  }[];
};

export const conditionLabel = (condition: string | null | undefined, t: Translate) =>
  labelOf('handover.condition.', condition, t);

/** No screen shows it yet. */
export function conditionTone(condition: string | null | undefined): BadgeTone {
  if (condition === 'new') return 'success';
  // Used, null and any condition that isn't known here are all neutral.
  return condition === 'damaged' ? 'danger' : 'neutral';
}

const PATH = '/api/v1/personal/handovers';

/**
 * The query names the unit with the same two fields that `createHandover` sends. The signal lets a
 * caller cancel the request.
 */
export const fetchHandovers = (type: UnitType, ulid: string, signal?: AbortSignal) =>
  fetchRows<Handover>(PATH + query({ equipable_type: type, equipable: ulid }), { signal });

/**
 * `repeatKey` marks attempts at the same handover, so a repeat after a lost answer has to carry
 * the same key.
 */
export function createHandover(input: HandoverInput, repeatKey: string) {
  const unit = [
    { name: 'equipable_type', value: input.equipableType },
    { name: 'equipable', value: input.equipableUlid },
  ];
  const texts = textParts({
    driver_name: input.driverName,
    handed_on: input.handedOn,
    odometer: input.odometer,
    notes: input.notes,
  });
  // The index in each name keeps the fields of one item together: the second item's name is sent
  // as `items[1][name]`. The indexes run without gaps because unnamed items were dropped before.
  const items = input.items.flatMap((item, index) =>
    textParts({
      [`items[${index}][name]`]: item.name,
      [`items[${index}][serial_number]`]: item.serialNumber,
      [`items[${index}][inventory_no]`]: item.inventoryNo,
      [`items[${index}][cost_cents]`]: item.costCents,
      [`items[${index}][condition]`]: item.condition,
    }),
  );
  return createEntry(PATH, { form: [...unit, ...texts, ...fileParts('photos[]', input.photos), ...items] }, repeatKey);
}

export const deleteHandover = async (ulid: string, signal?: AbortSignal) =>
  apiFetch(apiPath`/api/v1/personal/handovers/${ulid}`, { method: 'DELETE', signal });

/**
 * The query and the writers must build their key here: with a different one, a write would no
 * longer refer to the list on the screen. For the unit ET1 it is `['handover', 'ET1']`.
 */
export const handoverKeys = { list: (ulid: string) => ['handover', ulid] as const };

/**
 * A list counts as fresh for 30 seconds, so a screen that opens within that time shows it without
 * a new request. With an empty ulid nothing is fetched.
 */
export const useHandovers = (type: UnitType, ulid: string) =>
  useQuery({
    queryKey: handoverKeys.list(ulid),
    // Passing the signal on lets the query library cancel a request whose result is no longer
    // needed.
    queryFn: ({ signal }) => fetchHandovers(type, ulid, signal),
    staleTime: 30_000,
    enabled: ulid !== '',
  });

/** A corrected form replaces what a lost answer hides; one that is discarded on its way deletes what has arrived. */
export const useCreateHandover = (unitUlid: string) =>
  useRecordWriter(null, { create: createHandover, remove: deleteHandover }, handoverKeys.list(unitUlid));

/** No screen shows it yet. */
export const useDeleteHandover = (unitUlid: string) =>
  useWrite((ulid: string) => deleteHandover(ulid), handoverKeys.list(unitUlid));
