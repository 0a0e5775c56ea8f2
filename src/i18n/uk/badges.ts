/*
 * Gives the Ukrainian wording that asks the user to complete a profile.
 */
import type { SlavicSection } from '../keys';

/**
 * The field names are in lower case to suit a place after the colon, as in «Заповніть профіль:
 * телефон».
 */
export const badges: SlavicSection<'badges'> = {
  'badges.completeProfile': 'Заповніть профіль: {{fields}}',
  'badges.profileField.dob': 'дата народження',
  'badges.profileField.emergency_contacts': 'екстрені контакти',
  'badges.profileField.name': 'імʼя',
  'badges.profileField.phone': 'телефон',
  'badges.profileField.photo': 'фото',
};
