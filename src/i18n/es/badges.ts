/*
 * Asks the user in Spanish to complete a profile and names the missing details.
 */
import type { Section } from '../keys';

/**
 * Field names are lower case because they read on inside a sentence: name and photo can give
 * 'Completa tu perfil: nombre, foto'.
 */
export const badges: Section<'badges'> = {
  'badges.completeProfile': 'Completa tu perfil: {{fields}}',
  'badges.profileField.dob': 'fecha de nacimiento',
  'badges.profileField.emergency_contacts': 'contactos de emergencia',
  'badges.profileField.name': 'nombre',
  'badges.profileField.phone': 'teléfono',
  'badges.profileField.photo': 'foto',
};
