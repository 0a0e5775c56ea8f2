/** A driver's own papers. */
export const DRIVER_DOCUMENT_TYPES = ['cdl', 'medical_card', 'insurance', 'twic', 'passport', 'other'] as const;
export const DRIVER_REQUIRED_TYPES = ['cdl', 'medical_card', 'insurance'] as const;

/** The papers of a truck or trailer. */
export const EQUIPMENT_DOCUMENT_TYPES = [
  'registration',
  'cab_card',
  'annual_inspection',
  'insurance',
  'physical_damage',
  'lease_agreement',
  'title',
  'irp',
  'ifta',
  'hut_2290',
  'kyu',
  'ny_hut',
  'nm_wdt',
  'or_weight_mile',
  'permit',
  'other',
] as const;

/**
 * Derived from the array, so a new entry there widens the type as well.
 */
export type DriverDocumentType = (typeof DRIVER_DOCUMENT_TYPES)[number];
export type EquipmentDocumentType = (typeof EQUIPMENT_DOCUMENT_TYPES)[number];

/**
 * Null and undefined are in the element type only so that `has` accepts a paper without a type;
 * the answer is then false.
 */
const EXPIRING = new Set<string | null | undefined>(['cdl', 'medical_card', 'insurance', 'twic', 'passport']);

/**
 * Goes by the type alone: "insurance" gives true for a trailer's paper too, "registration" false.
 */
export const requiresExpiry = (type: string | null | undefined): boolean => EXPIRING.has(type);
