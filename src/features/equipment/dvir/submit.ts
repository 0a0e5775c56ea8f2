import type { PickedImage } from '@/media/picked';
import { unprepared } from '@/outbox/items';
import { offlineQueue } from '@/outbox/offlineQueue';
import type { UnitType } from '../records';
import type { InspectionType, Severity } from './records';

export type DvirZoneState = { defect: boolean; severity: Severity; note: string; photos: PickedImage[] };

export const emptyZone = (): DvirZoneState => ({ defect: false, severity: 'minor', note: '', photos: [] });

export type DvirSubmission = {
  unitType: UnitType;
  /** The unit's number. */
  unit: string;
  unitUlid: string | null;
  inspectionType: InspectionType;
  odometer: number | null;
  /** In the order of the checklist. */
  zones: Record<string, DvirZoneState | undefined>;
  /** Those that belong to no zone. */
  photos?: PickedImage[];
  attested: boolean;
};

/** A zone's photos go along also when it was found in order. */
const picturesOf = ({ zones, photos = [] }: DvirSubmission) => [
  ...Object.entries(zones).flatMap(([zone, state]) => state?.photos.map((photo) => ({ ...photo, zone })) ?? []),
  ...photos.map((photo) => ({ ...photo, zone: null })),
];

/**
 * The report is in the outbox at once, from where `useDvirs` lists it. Done when its photos are ready; fails when one
 * can't be used.
 */
function submit(submission: DvirSubmission): Promise<void> {
  const payload = {
    unit_type: submission.unitType,
    unit: submission.unit.trim(),
    unit_ulid: submission.unitUlid,
    inspection_type: submission.inspectionType,
    odometer: submission.odometer,
    defects: Object.entries(submission.zones).flatMap(([zone, state]) =>
      state?.defect ? [{ zone, severity: state.severity, note: state.note.trim() }] : [],
    ),
    attested: submission.attested,
    confirmed_at: new Date().toISOString(),
  };
  return offlineQueue.ready(offlineQueue.enqueueDvir({ payload, ...unprepared(picturesOf(submission)) }));
}

const operations = { submit };

export const useSubmitDvir = () => operations;
