import type { PersonalField } from './records';

const SHORT_TYPES = ['state', 'date', 'year', 'time', 'percent', 'count', 'money'];
const SHORT_KEYS =
  /(_zip|_state|_class|_dob|_expires|_phone|_time|unit_number)$|^(plate|year|kind|cycle|fee_pct|amount)$/;

/** Whether a field shares its line with another one. */
export const isShortField = ({ key, type, wide }: PersonalField): boolean =>
  !wide && (SHORT_TYPES.includes(type) || SHORT_KEYS.test(key));
