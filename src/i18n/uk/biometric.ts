/*
 * Gives the Ukrainian wording for unlocking the app by biometrics, on the lock screen and in the
 * settings.
 */
import type { SlavicSection } from '../keys';

/**
 * With the face kind, the button reads «Розблокувати через Face ID». The same phrase also goes
 * into the lock subtitle and the setting label, so a new kind has to read well in all three.
 */
export const biometric: SlavicSection<'biometric'> = {
  // The kinds only ever fill {{method}}, so they stand in the case that «розблокувати» takes.
  'biometric.kind.face': 'через Face ID',
  'biometric.kind.fingerprint': 'відбитком пальця',
  'biometric.kind.generic': 'біометрією',
  'biometric.kind.iris': 'райдужкою ока',
  'biometric.lock.signOut': 'Вийти',
  'biometric.lock.subtitle': 'Щоб продовжити, розблокуйте застосунок {{method}}.',
  'biometric.lock.title': 'Tarvelo заблоковано',
  'biometric.lock.unlock': 'Розблокувати {{method}}',
  'biometric.setting.failedBody':
    'Біометричну перевірку скасовано або не пройдено. Спробуйте ще раз або перевірте налаштування біометрії на пристрої.',
  'biometric.setting.failedTitle': 'Не вдалося ввімкнути блокування',
  'biometric.setting.label': 'Розблокування {{method}}',
};
