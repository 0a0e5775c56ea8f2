/**
 * Supplies the calculator's truck and trailer labels, and its messages for equipment costs that
 * are absent, loading or failed.
 */
export const calc = {
  'calc.noEquipment':
    "Fill in your truck's Unit costs in My equipment (payment + fuel $/mi) — the calculator computes from them",
  'calc.noTrailer': 'None',
  'calc.trailerLabel': 'Trailer',
  'calc.truckLabel': 'Truck',
  'calc.costsFailed': 'Your equipment costs couldn’t be loaded.',
  'calc.costsLoading': 'Loading your equipment costs…',
};
