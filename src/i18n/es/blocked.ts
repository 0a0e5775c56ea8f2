/*
 * Words the list of blocked users in Spanish, with the question asked before unblocking one.
 */
import type { Section } from '../keys';

/**
 * Both question marks belong to unblockTitle, so {{name}} is passed without punctuation.
 */
export const blocked: Section<'blocked'> = {
  'blocked.empty': 'No has bloqueado a nadie.',
  'blocked.title': 'Usuarios bloqueados',
  'blocked.unblock': 'Desbloquear',
  'blocked.unblockBody': 'Podrá escribirte de nuevo y verás sus publicaciones.',
  'blocked.unblockTitle': '¿Desbloquear a {{name}}?',
};
