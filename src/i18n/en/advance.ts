/**
 * Supplies the English texts for requesting an advance. The `advance.status.` endings are values
 * the app appends, so they must match the list in catalogue.test.ts.
 */
export const advance = {
  'advance.amount': 'Amount, $',
  'advance.failed': 'Couldn’t send the request. Try again.',
  'advance.hint': 'The owner approves it in the app; it comes off your next settlement.',
  'advance.history': 'My requests',
  'advance.reason': 'What for (optional)',
  'advance.send': 'Send request',
  'advance.status.approved': 'Approved',
  'advance.status.pending': 'Waiting',
  'advance.status.rejected': 'Declined',
  'advance.title': 'Request an advance',
  'advance.waiting': 'Your request is waiting for the owner.',
};
