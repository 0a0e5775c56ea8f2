import type { UnitType } from '../records';

export type InspectionType = 'pre_trip' | 'post_trip';
export type Severity = 'minor' | 'major';

/** A driver vehicle inspection report, as the list gives it. */
export type Dvir = {
  ulid: string;
  unit_type: UnitType;
  /** The unit's number. */
  unit: string;
  inspection_type: InspectionType;
  defect_count: number;
  open_defect_count: number;
  created_at: string;
};

export type DvirDefect = {
  area: string;
  /** The area again when the driver wrote no note. */
  description: string;
  severity: Severity;
  resolved: boolean;
};

export type DvirPhoto = {
  id: string | number;
  /** Null for a general photo. */
  zone: string | null;
  /** A path of the API. */
  url: string;
  original_name: string | null;
};

export type DvirDetail = Dvir & {
  condition: 'satisfactory' | 'defects_noted' | 'defects_corrected';
  inspected_at: string;
  odometer_miles: number | null;
  notes: string | null;
  defects: DvirDefect[];
  photos: DvirPhoto[];
};
