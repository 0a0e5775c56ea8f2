/*
 * Words the biometric lock in Russian, both on the locked screen and in its setting.
 */
import type { SlavicSection } from '../keys';

/**
 * `{{method}}` stands after a colon so that a name such as "Отпечаток" fits without a case ending:
 * "Разблокировать: Отпечаток". The texts say "ты" to the user.
 */
export const biometric: SlavicSection<'biometric'> = {
  'biometric.kind.face': 'Face ID',
  'biometric.kind.fingerprint': 'Отпечаток',
  'biometric.kind.generic': 'Биометрия',
  'biometric.kind.iris': 'Радужка',
  'biometric.lock.signOut': 'Выйти',
  'biometric.lock.subtitle': 'Разблокируй, чтобы продолжить. Способ: {{method}}.',
  'biometric.lock.title': 'Tarvelo заблокирован',
  'biometric.lock.unlock': 'Разблокировать: {{method}}',
  'biometric.setting.failedBody':
    'Биометрическая проверка отменена или не пройдена. Попробуй ещё раз или проверь настройки биометрии в телефоне.',
  'biometric.setting.failedTitle': 'Не удалось включить блокировку',
  'biometric.setting.label': 'Разблокировка: {{method}}',
};
