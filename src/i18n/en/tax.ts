/**
 * Words the request for a yearly tax package in English, along with the list of earlier packages.
 * The status endings are codes: pending reads 'Queued', which sets it apart from processing, while
 * ready and failed are the two outcomes.
 */
export const tax = {
  'tax.disclaimer': 'For your accountant — not tax advice.',
  'tax.generate': 'Generate package',
  'tax.generateBody': 'We bundle your loads, expenses, per diem and receipts into a CSV + PDF + zip.',
  'tax.generateTitle': 'Annual report for your accountant',
  'tax.generating': 'Generating… this can take a minute.',
  'tax.history': 'Your packages',
  'tax.share': 'Share',
  'tax.status.failed': 'Failed',
  'tax.status.pending': 'Queued',
  'tax.status.processing': 'Processing',
  'tax.status.ready': 'Ready',
  'tax.title': 'Tax package',
};
