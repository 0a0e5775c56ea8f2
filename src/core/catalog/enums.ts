// Values of the server that several features share. Screens offer them in this order.

export const DQF_DOCUMENT_TYPES = [
  'cdl_copy',
  'medical_card',
  'mvr',
  'psp',
  'application',
  'road_test',
  'drug_test_result',
  'annual_review',
  'other',
] as const;

export const TRUCK_DVIR_ZONES = [
  'brakes',
  'tires',
  'lights',
  'steering',
  'coupling',
  'emergency_equipment',
  'body',
  'other',
] as const;

export const TRAILER_DVIR_ZONES = [
  'coupling',
  'landing_gear',
  'tires',
  'brakes',
  'lights',
  'doors',
  'body',
  'cargo_securement',
  'reefer',
  'other',
] as const;

/** The zones of trucks and trailers, each once. No screen shows it yet. */
export const DVIR_ZONES = [
  'brakes',
  'tires',
  'lights',
  'steering',
  'coupling',
  'emergency_equipment',
  'body',
  'landing_gear',
  'doors',
  'cargo_securement',
  'reefer',
  'other',
] as const;

export const MARKETPLACE_SELL_KINDS = ['equipment_sale', 'equipment_rent', 'equipment_lease', 'service'] as const;

export const MARKETPLACE_PRICE_PERIODS = ['day', 'week', 'month'] as const;

export const MARKETPLACE_CONDITIONS = ['new', 'used', 'salvage'] as const;
