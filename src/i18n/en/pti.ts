export const pti = {
  'pti.add': 'Add inspection',
  'pti.empty': 'No inspections yet.',
  'pti.inspectedOn': 'Date',
  'pti.odometer': 'Odometer (mi)',
  'pti.photoCount': '{{count}} photo',
  'pti.photoCount_other': '{{count}} photos',
  'pti.photos': 'Photos',
};
