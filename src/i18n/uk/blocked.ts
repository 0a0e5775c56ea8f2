/*
 * Gives the Ukrainian wording for the list of blocked users.
 */
import type { SlavicSection } from '../keys';

/**
 * In unblockTitle the word «користувача» carries the case, so the name can stand undeclined after
 * it.
 */
export const blocked: SlavicSection<'blocked'> = {
  'blocked.empty': 'Ви нікого не блокували.',
  'blocked.title': 'Заблоковані',
  'blocked.unblock': 'Розблокувати',
  'blocked.unblockBody': 'Ця людина знову зможе вам писати, а ви бачитимете її дописи.',
  'blocked.unblockTitle': 'Розблокувати користувача {{name}}?',
};
