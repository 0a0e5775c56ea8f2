import type { PickedImage } from '@/media/picked';
import { prepareImageForUpload } from '@/media/prepare';
import { discardFiles } from '@/media/usePreparedFiles';
import type { DvirPhotoFile } from '@/outbox/items';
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

/** All of them or none. A zone's photos go along also when it was found in order. */
async function preparePhotos({ zones, photos = [] }: DvirSubmission): Promise<DvirPhotoFile[]> {
  const picked = [
    ...Object.entries(zones).flatMap(([zone, state]) => state?.photos.map((image) => ({ zone, image })) ?? []),
    ...photos.map((image) => ({ zone: null, image })),
  ];
  const prepared: DvirPhotoFile[] = [];
  try {
    for (const { zone, image } of picked) prepared.push({ zone, ...(await prepareImageForUpload(image)) });
    return prepared;
  } catch (error) {
    await discardFiles(prepared);
    throw error;
  }
}

/** Done once the report is in the outbox, from where `useDvirs` lists it. Fails when a photo can't be prepared. */
async function submit(submission: DvirSubmission): Promise<void> {
  const photos = await preparePhotos(submission);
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
  offlineQueue.enqueueDvir({ payload, photos });
}

const operations = { submit };

export const useSubmitDvir = () => operations;
