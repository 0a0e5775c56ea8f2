/*
 * Builds the inspection reports a sample person begins with, newest first. Whether the person owns
 * equipment decides the unit numbers and odometer figures. A local helper fills in a satisfactory
 * report without defects, and each entry then states just what differs from that.
 */
import { dayAt } from '@/demo/dates';
import type { Person } from '../account/people';
import type { ReceivedFile } from '../http/received';
import { sampleFile } from '../wallet/wallet';

export type Defect = { area: string; description: string; severity: string; resolved: boolean };

/**
 * The unit is given by its number, such as '801', and not by a ulid.
 */
export type Dvir = {
  ulid: string;
  unit_type: string;
  unit: string;
  inspection_type: string;
  condition: string;
  inspected_at: string;
  created_at: string;
  odometer_miles: number | null;
  notes: string | null;
  defects: Defect[];
  /**
   * A zone uses the same words as a defect's area, so 'tires' ties a photo to the tires defect;
   * null ties it to none.
   */
  photos: { id: string; zone: string | null; file: ReceivedFile }[];
};

/** None is of today, so that the reminder shows. */
export function sampleDvirs({ ownsEquipment }: Person): Dvir[] {
  // The last two figures must rise with time: DV2 of four days ago takes 511800 and DV4 of
  // yesterday 512340, 540 miles more.
  const [truck, trailer, miles, before] = ownsEquipment
    ? ['801', '5401', 512340, 511800]
    : ['2478', 'V53120', 282600, 281450];
  // With an odometer it is the truck's inspection before a trip, without one the trailer's after it.
  const report = (ulid: string, at: string, odometer_miles: number | null, more: Partial<Dvir> = {}): Dvir => ({
    ulid,
    unit_type: odometer_miles ? 'truck' : 'trailer',
    unit: odometer_miles ? truck : trailer,
    inspection_type: odometer_miles ? 'pre_trip' : 'post_trip',
    condition: 'satisfactory',
    inspected_at: at,
    created_at: at,
    odometer_miles,
    notes: null,
    defects: [],
    photos: [],
    ...more,
  });
  // The three photos of DV4 share this one file and differ by id and zone.
  const file = sampleFile('photo.jpg');
  return [
    report('DV4', dayAt(-1, 6), miles, {
      condition: 'defects_noted',
      defects: [
        { area: 'tires', description: 'Right steer tire wears on the inner edge', severity: 'major', resolved: false },
        { area: 'lights', description: 'lights', severity: 'minor', resolved: true },
      ],
      photos: ['tires', null, 'tires'].map((zone, index) => ({ id: String(index + 1), zone, file })),
    }),
    report('DV3', dayAt(-2, 19), null),
    report('DV2', dayAt(-4, 6), before),
    report('DV1', dayAt(-6, 18), null, {
      condition: 'defects_corrected',
      defects: [{ area: 'doors', description: 'Left door latch sticks', severity: 'minor', resolved: true }],
    }),
  ];
}
