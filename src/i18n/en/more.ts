/**
 * Words the account screen in English, including the dialog for deleting an account. A sole active
 * owner gets an explanation of what to do first, separate from the general failure title.
 */
export const more = {
  'more.blockedUsers': 'Blocked users',
  'more.deleteAccountBlocked':
    'You’re the only active owner of a company. Transfer ownership on the web before deleting your account.',
  'more.deleteAccountConfirmBody': 'This permanently removes your personal data. This can’t be undone.',
  'more.deleteAccountConfirmTitle': 'Delete your account?',
  'more.deleteAccountFailedTitle': 'Couldn’t delete account',
  'more.language': 'Language',
  'more.logout': 'Log out',
  'more.title': 'Account',
  'more.version': 'Version',
};
