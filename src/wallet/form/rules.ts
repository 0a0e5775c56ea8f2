import { DRIVER_DOCUMENT_TYPES, EQUIPMENT_DOCUMENT_TYPES, requiresExpiry } from '../typeLists';
import { type DocumentFieldSpec, DRIVER_DOCUMENT_FIELDS, UNIT_DOCUMENT_FIELDS } from './fieldLists';

/** Cards with something on the back. */
const TWO_SIDED_TYPES = ['cdl', 'twic'];
/** Papers of a unit that count from one day to another. */
const DATED_TYPES = ['registration', 'annual_inspection', 'insurance', 'physical_damage'];
const INSURED_TYPES = ['insurance', 'physical_damage'];

/** What the form shows and asks for, by the type of the paper. */
export type PaperRules = {
  fields: readonly DocumentFieldSpec[];
  hasTitle: boolean;
  isTwoSided: boolean;
  isMedicalCard: boolean;
  needsDates: boolean;
  needsExpiry: boolean;
  showsIssued: boolean;
  /** The yearly premium, which counts as a cost of the unit. */
  needsInsuranceValue: boolean;
};

/** Papers of a unit and the driver's own may be called the same and still differ. */
export function rulesOf(type: string, isOfUnit: boolean): PaperRules {
  const lists: Partial<Record<string, readonly DocumentFieldSpec[]>> = isOfUnit
    ? UNIT_DOCUMENT_FIELDS
    : DRIVER_DOCUMENT_FIELDS;
  const fields = lists[type] ?? [];
  const isMedicalCard = !isOfUnit && type === 'medical_card';
  const needsDates = isOfUnit && DATED_TYPES.includes(type);
  return {
    fields,
    hasTitle: fields.length === 0,
    isTwoSided: !isOfUnit && TWO_SIDED_TYPES.includes(type),
    isMedicalCard,
    needsDates,
    needsExpiry: needsDates || (!isOfUnit && requiresExpiry(type)),
    showsIssued: needsDates || isMedicalCard,
    needsInsuranceValue: isOfUnit && INSURED_TYPES.includes(type),
  };
}

export const typesFor = (isOfUnit: boolean): readonly string[] =>
  isOfUnit ? EQUIPMENT_DOCUMENT_TYPES : DRIVER_DOCUMENT_TYPES;

/** The type to start with. One that the link asks for stays, so that the form needn't ask. */
export function startingType(wanted: string, isOfUnit: boolean): { type: string; isFixed: boolean } {
  const isFixed = typesFor(isOfUnit).includes(wanted);
  return { type: isFixed ? wanted : isOfUnit ? 'registration' : 'cdl', isFixed };
}
