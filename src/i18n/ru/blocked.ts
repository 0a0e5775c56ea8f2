/*
 * Covers the Russian list of blocked people.
 */
import type { SlavicSection } from '../keys';

/**
 * The colon before `{{name}}` keeps the name from needing a case ending.
 */
export const blocked: SlavicSection<'blocked'> = {
  'blocked.empty': 'Вы никого не заблокировали.',
  'blocked.title': 'Заблокированные',
  'blocked.unblock': 'Разблокировать',
  'blocked.unblockBody': 'Этот человек снова сможет вам писать, а вы будете видеть его посты.',
  'blocked.unblockTitle': 'Разблокировать: {{name}}?',
};
