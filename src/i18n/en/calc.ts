export const calc = {
  'calc.noEquipment':
    "Fill in your truck's Unit economics in Equipment (payment + fuel $/mi) — the calculator computes from it",
  'calc.noTrailer': 'None',
  'calc.trailerLabel': 'Trailer',
  'calc.truckLabel': 'Truck',
  'calc.costsFailed': 'Your equipment costs couldn’t be loaded.',
  'calc.costsLoading': 'Loading your equipment costs…',
};
