/**
 * Supplies the English texts for the biometric lock and its setting. The `biometric.kind.` endings
 * are values the app appends, and `{{method}}` must keep its spelling wherever a caller fills it.
 */
export const biometric = {
  'biometric.kind.face': 'Face ID',
  'biometric.kind.fingerprint': 'Fingerprint',
  'biometric.kind.generic': 'Biometrics',
  'biometric.kind.iris': 'Iris',
  'biometric.lock.signOut': 'Sign out',
  'biometric.lock.subtitle': 'Unlock with {{method}} to continue.',
  'biometric.lock.title': 'Tarvelo is locked',
  'biometric.lock.unlock': 'Unlock with {{method}}',
  'biometric.setting.failedBody':
    'Biometric check was cancelled or failed. Try again, or check your device biometric settings.',
  'biometric.setting.failedTitle': 'Couldn’t turn on the lock',
  'biometric.setting.label': 'Unlock with {{method}}',
};
