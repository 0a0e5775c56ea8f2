/**
 * Labels inspections and their entry fields in English, with the odometer in miles.
 */
export const pti = {
  'pti.add': 'Add inspection',
  'pti.empty': 'No inspections yet.',
  'pti.inspectedOn': 'Date',
  'pti.odometer': 'Odometer (mi)',
  'pti.photos': 'Photos',
};
