/*
 * Asks in Russian for the missing parts of a profile.
 */
import type { SlavicSection } from '../keys';

/**
 * The field names are in lower case and the nominative, to fit after the colon in
 * `completeProfile`.
 */
export const badges: SlavicSection<'badges'> = {
  'badges.completeProfile': 'Заполните профиль: {{fields}}',
  'badges.profileField.dob': 'дата рождения',
  'badges.profileField.emergency_contacts': 'экстренные контакты',
  'badges.profileField.name': 'имя',
  'badges.profileField.phone': 'телефон',
  'badges.profileField.photo': 'фото',
};
