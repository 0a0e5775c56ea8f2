/*
 * Gives the Russian names of the app's main tabs.
 */
import type { SlavicSection } from '../keys';

/**
 * Other texts send the user to these tabs by name, so a renamed tab means rewording them:
 * translations.test.ts ties tabs.more and tabs.chats to such texts.
 */
export const tabs: SlavicSection<'tabs'> = {
  'tabs.activity': 'Деньги',
  'tabs.chats': 'Сообщения',
  'tabs.home': 'Главная',
  'tabs.loads': 'Грузы',
  'tabs.market': 'Маркет',
  'tabs.more': 'Аккаунт',
};
