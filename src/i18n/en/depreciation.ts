/**
 * Labels a depreciation profile in English. The units are part of the labels: prices are in
 * dollars but the reserve is in cents per mile, so 12 there means 12¢.
 */
export const depreciation = {
  'depreciation.add': 'Add',
  'depreciation.delete': 'Delete depreciation',
  'depreciation.empty': 'No depreciation profile yet.',
  'depreciation.fields.lifetimeMiles': 'Lifetime miles',
  'depreciation.fields.purchasePrice': 'Purchase price ($)',
  'depreciation.fields.reserveCpm': 'Reserve (¢/mi)',
  'depreciation.fields.residual': 'Residual value ($)',
  'depreciation.fields.usefulLifeMonths': 'Useful life (months)',
  'depreciation.title': 'Depreciation',
};
