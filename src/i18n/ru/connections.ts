/*
 * Gives the Russian wording for a driver's network of contacts: requests, invitations and written
 * recommendations. The texts address the reader with the informal «ты».
 */
import type { SlavicSection } from '../keys';

/**
 * The relation labels speak in the voice of the person who recommends, not of the one recommended.
 * The minimum of 20 characters is written into the text, so it has to be changed along with the
 * limit it describes. The title is also a place name: translations.test.ts expects
 * resume.recsEmpty to contain its stems, «Мо» and «се» for «Моя сеть».
 */
export const connections: SlavicSection<'connections'> = {
  'connections.accept': 'Принять',
  'connections.decline': 'Отклонить',
  'connections.empty': 'Контактов пока нет',
  'connections.emptyHint': 'Пригласи друзей или добавь знакомых, которые уже в приложении.',
  'connections.message': 'Написать',
  'connections.recommend': 'Рекомендовать',
  'connections.recommendHint':
    'Рекомендация появится в публичном профиле водителя — перевозчики читают его перед наймом.',
  'connections.recommendMin': 'Не меньше 20 символов',
  'connections.recommendPlaceholder': 'Откуда знаешь человека, в чём он хорош, хочешь ли работать с ним снова…',
  'connections.recommendSave': 'Сохранить рекомендацию',
  'connections.recommendSaved': 'Спасибо — твоя рекомендация уже в профиле.',
  'connections.recommendText': 'Твоя рекомендация',
  'connections.recommendTitle': 'Рекомендация: {{name}}',
  'connections.relation.dispatched_me': 'Был(а) его диспетчером',
  'connections.relation.drove_for_me': 'Был(а) его работодателем',
  'connections.relation.managed_me': 'Был(а) его руководителем',
  'connections.relation.other': 'Мы знакомы',
  'connections.relation.worked_together': 'Работали вместе',
  'connections.requests': 'Запросы',
  'connections.title': 'Моя сеть',
  'connections.viaInvite': 'По твоему приглашению',
  'connections.yours': 'Твои контакты',
};
