/*
 * Words the biometric app lock in Spanish, both the lock screen and the setting that turns it on.
 */
import type { Section } from '../keys';

/**
 * The kind texts fit the {{method}} slot, giving 'Desbloquear con huella digital'. They are lower
 * case for that reason, apart from Face ID, which is a product name. A cancelled check and a
 * failed one share the same failure text.
 */
export const biometric: Section<'biometric'> = {
  'biometric.kind.face': 'Face ID',
  'biometric.kind.fingerprint': 'huella digital',
  'biometric.kind.generic': 'biometría',
  'biometric.kind.iris': 'iris',
  'biometric.lock.signOut': 'Cerrar sesión',
  'biometric.lock.subtitle': 'Desbloquea con {{method}} para continuar.',
  'biometric.lock.title': 'Tarvelo está bloqueado',
  'biometric.lock.unlock': 'Desbloquear con {{method}}',
  'biometric.setting.failedBody':
    'La verificación biométrica se canceló o falló. Inténtalo de nuevo o revisa los ajustes de biometría de tu teléfono.',
  'biometric.setting.failedTitle': 'No se pudo activar el bloqueo',
  'biometric.setting.label': 'Desbloquear con {{method}}',
};
