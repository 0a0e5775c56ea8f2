/*
 * Gives an in-memory store and sample submissions with which a queue can be exercised without a
 * phone. The disk keeps each item as JSON text behind the EntryStore interface, so a second reader
 * of the same store finds only what was really written. The samples map each item kind to a
 * function that enqueues one submission on the queue it is given, and the list of kinds is derived
 * from their keys, stop reports first.
 */
import { uploadsFolder } from '@/core/session/localUserData';
import type { EntryStore } from './entries';
import type { ItemKind, QueueItem } from './items';
import { kinds } from './kinds';
import type { OfflineQueue } from './offlineQueue';

/** A phone's memory, which outlives the app. */
export function createDisk(stored: readonly object[] = []) {
  // Serialised at once, so later changes to the given objects don't reach the disk. Of two items
  // with one id the later wins, in the earlier one's place.
  const rows = new Map(stored.map((item) => [(item as QueueItem).id, JSON.stringify(item)]));
  // Parsed anew on every call: changing a returned item leaves the disk as it was, and members
  // that were undefined are missing.
  const load = (): QueueItem[] => [...rows.values()].map((row) => JSON.parse(row));
  const store: EntryStore = {
    load,
    // Saving an id that is already there replaces its row but keeps its position in the Map's
    // order.
    save: (item) => void rows.set(item.id, JSON.stringify(item)),
    remove: (id) => void rows.delete(id),
  };
  return { store, load };
}

const photo = (name: string) => ({ uri: `${uploadsFolder}${name}`, name, mimeType: 'image/jpeg' as const });
/**
 * Spread beside a payload, not into it. All three members come together because a receipt is there
 * as a whole or not at all.
 */
const receipt = (name: string) => ({
  receiptUri: uploadsFolder + name,
  receiptName: name,
  receiptMime: 'image/jpeg',
});

const spending = { category: 'tolls', amount_cents: 1350, expense_date: '2026-03-02', notes: null, vendor: 'CAT' };

/** What a company's expense has beside its spending, with nothing entered. */
export const noExtras = {
  load: null,
  truck: null,
  reference_number: null,
  payment_method: null,
  location_address: null,
  location_lat: null,
  location_lng: null,
  extraction_ulid: null,
};

/** One submission of each kind, about the sample load CL1 where it concerns one. */
export const entries = {
  status: (queue) => queue.enqueueStatus({ loadUlid: 'CL1', loadNumber: 'L-1', action: 'arrived', stopSequence: 1 }),
  // An accuracy of 0 still counts as a value for the form. With the city given, no address has to
  // be looked up from the position.
  document: (queue) =>
    queue.enqueueDocument({
      loadUlid: 'CL1',
      docType: 'photo',
      photoStage: 'seal',
      stopSequence: 1,
      lat: 41.5,
      lng: -87.25,
      accuracyM: 0,
      city: 'Gary',
      capturedAt: '2026-03-02T02:10:00-06:00',
      captureSource: 'camera',
      fileUri: `${uploadsFolder}1-seal.jpg`,
      fileName: 'seal.jpg',
      mimeType: 'image/jpeg',
    }),
  // The load has to follow the spread of noExtras, whose own load is null and would otherwise
  // replace CL1.
  expense: (queue) =>
    queue.enqueueExpense({ payload: { ...spending, ...noExtras, load: 'CL1' }, ...receipt('2-scales.jpg') }),
  // The blank note makes the defect's description fall back to its zone, brakes, and the missing
  // unit_ulid makes the unit's number 2478 stand in. The second photo belongs to no zone.
  dvir: (queue) =>
    queue.enqueueDvir({
      payload: {
        unit_type: 'truck',
        unit: '2478',
        unit_ulid: null,
        inspection_type: 'pre_trip',
        odometer: 0,
        defects: [{ zone: 'brakes', severity: 'major', note: ' ' }],
        attested: true,
        confirmed_at: '2026-03-02T08:10:00.000Z',
      },
      photos: [
        { ...photo('3-brakes.jpg'), zone: 'brakes' },
        { ...photo('4-cab.jpg'), zone: null },
      ],
    }),
  // Covers each sort of value that a form treats differently: false is sent as 0, zero injuries as
  // 0, the empty witness list as [], while the empty officer name and the nulls at the top level
  // are left out.
  accident: (queue) =>
    queue.enqueueAccident({
      payload: {
        occurred_at: '2026-03-02T08:20:00.000Z',
        description: 'Hit from behind',
        location_description: null,
        lat: 41.5,
        lng: -87.25,
        injuries: 0,
        fatalities: 0,
        tow_away: false,
        hazmat_release: false,
        citation_issued: true,
        police_report_number: null,
        police_department: 'Gary PD',
        officer_name: '',
        insurer_notified: false,
        insurer_report_number: null,
        other_party: { name: 'Lee', phone: null, plate: 'AB 1', insurer: null, policy: null },
        witnesses: [],
      },
      photos: [
        { ...photo('5-scene.jpg'), kind: 'scene' },
        { ...photo('6-plate.jpg'), kind: 'plate' },
      ],
    }),
  personal_load: (queue) =>
    queue.enqueuePersonalLoad({
      payload: {
        load_date: '2026-03-02',
        origin: 'Reno',
        destination: null,
        broker_or_carrier: null,
        rate_cents: 98000,
        total_miles: 518,
        deadhead_miles: null,
        status: 'delivered',
        notes: null,
      },
      label: 'Reno',
    }),
  personal_expense: (queue) =>
    queue.enqueuePersonalExpense({
      payload: { ...spending, personal_load: null, truck: null, trailer: null },
      ...receipt('7-tires.jpg'),
    }),
  // Two files travel in one submission. Gross pay of 0 is a value to be sent, unlike deductions,
  // which are not given at all.
  personal_statement: (queue) =>
    queue.enqueuePersonalStatement({
      payload: {
        period_start: '2026-02-22',
        period_end: '2026-02-28',
        employer_name: 'Northline',
        net_cents: 120000,
        gross_cents: 0,
      },
      files: [photo('8-page.jpg'), photo('9-page.jpg')],
      label: 'Northline · 2026-02-28',
    }),
  // The stop stands outside the payload, where the entry's text reads it; a load exception has it
  // inside.
  stop_checklist: (queue) =>
    queue.enqueueStopChecklist({
      loadUlid: 'CL1',
      stopSequence: 1,
      payload: { trailer_number: 'V53120', seal_number: null },
    }),
  load_exception: (queue) =>
    queue.enqueueLoadException({
      loadUlid: 'CL1',
      payload: {
        kind: 'seal_broken',
        stop_sequence: 1,
        trailer_number: null,
        expected_seal: '771',
        found_seal: null,
        note: null,
      },
    }),
  // The fraction of a gallon has to survive as 41.25, and an odometer of 0 has to count as
  // entered.
  fuel_log: (queue) =>
    queue.enqueueFuelLog({
      payload: {
        filled_at: '2026-03-02',
        gallons: 41.25,
        amount_cents: 16000,
        odometer_miles: 0,
        location: null,
        personal_load: null,
      },
      ...receipt('10-fuel.jpg'),
    }),
  training_attempt: (queue) =>
    queue.enqueueTrainingAttempt({
      payload: {
        client_attempt_id: 'attempt-1',
        mode: 'lesson',
        lesson_ulid: 'lesson-1',
        started_at: '2026-03-02T09:00:00.000Z',
        finished_at: '2026-03-02T09:05:00.000Z',
        answers: [{ item_ulid: 'i1', exercise_type: 'choice', correct: true }],
      },
      label: 'Road signs',
    }),
} satisfies Record<ItemKind, (queue: OfflineQueue) => unknown>;

/** In the order in which they are sent. */
export const KINDS = (Object.keys(entries) as ItemKind[]).sort(
  (one, other) => Number(kinds[other].isStopReport) - Number(kinds[one].isStopReport),
);
