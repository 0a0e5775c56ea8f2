/**
 * Words the English trip reminder, with a second body for when the pickup city is known. The time
 * follows 'starts' directly, so its value must read on from there, as in 'at 8:00'.
 */
export const pushLocal = {
  'pushLocal.tripBody': '{{number}}. Check in at the first stop when you arrive.',
  'pushLocal.tripBodyCity': '{{number}} · pickup in {{city}}. Check in at the first stop when you arrive.',
  'pushLocal.tripTitle': 'Your trip starts {{time}}',
};
