import type { Person } from '../account/people';
import { oneOf, readFields, text } from '../http/fields';
import { keptForEach } from '../http/kept';
import type { ReceivedFile } from '../http/received';
import { invalid } from '../http/refusal';
import { found } from '../http/rows';
import { sampleGarage } from './sampleGarage';

export type UnitType = 'truck' | 'trailer';

export type Unit = {
  ulid: string;
  unit_number: string;
  is_archived: boolean;
  has_photo: boolean;
  photo?: ReceivedFile;
};

export type Cost = {
  ulid: string;
  measure: string;
  amount: number;
  frequency: string;
  active: boolean;
  starts_on?: string | null | undefined;
  ends_on?: string | null | undefined;
  equipable: { type: string; ulid: string } | null;
};

type OfUnit = { ulid: string; equipable: { type: string; ulid: string } };

/** What one person owns, and what that costs. */
export type Garage = Record<UnitType, Unit[]> & {
  costs: Cost[];
  handovers: (OfUnit & { handed_on: string })[];
  depreciation: OfUnit[];
};

/** Only the owner-operator begins with units; everybody else adds the first one in the app. */
export const garageOf = keptForEach(
  ({ ownsEquipment }: Person): Garage =>
    ownsEquipment ? sampleGarage() : { truck: [], trailer: [], costs: [], handovers: [], depreciation: [] },
);

export const findUnit = (garage: Garage, type: UnitType, ulid: string): Unit => found(garage[type], ulid);

/** A fill-up names no truck: it was for the only one, and of several nobody can tell which. */
export function onlyTruck({ truck }: Garage): Unit | undefined {
  const [first, ...others] = truck.filter((unit) => !unit.is_archived);
  return others.length === 0 ? first : undefined;
}

/** The unit that a body or a query names by `equipable_type` and `equipable`. */
export function namedUnit(garage: Garage, fields: unknown): { type: UnitType; ulid: string } {
  const { equipable_type: type, equipable: ulid } = readFields(fields, {
    equipable_type: oneOf('truck', 'trailer'),
    equipable: text(),
  });
  if (!garage[type].some((unit) => unit.ulid === ulid))
    throw invalid({ equipable: ['The equipable field names no unit of yours.'] });
  return { type, ulid };
}
