/**
 * Supplies the English texts for blocked users; the unblock title takes a `{{name}}`.
 */
export const blocked = {
  'blocked.empty': "You haven't blocked anyone.",
  'blocked.title': 'Blocked users',
  'blocked.unblock': 'Unblock',
  'blocked.unblockBody': 'They will be able to message you again, and you will see their posts.',
  'blocked.unblockTitle': 'Unblock {{name}}?',
};
