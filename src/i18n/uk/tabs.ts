/*
 * Ukrainian tab labels; the activity tab reads «Гроші», the more tab «Акаунт».
 */
import type { SlavicSection } from '../keys';

export const tabs: SlavicSection<'tabs'> = {
  'tabs.activity': 'Гроші',
  'tabs.chats': 'Повідомлення',
  'tabs.home': 'Головна',
  'tabs.loads': 'Вантажі',
  'tabs.market': 'Маркет',
  'tabs.more': 'Акаунт',
};
