/*
 * Ukrainian texts for a card on which a driver publishes a short résumé: the form, then what shows
 * once it is live, with ways to share or extend it.
 */
import type { SlavicSection } from '../keys';

/**
 * openToWorkOn spells out what the openToWork choice means: carriers can find the driver. It uses
 * the name of the market tab with a case ending, «Маркеті», so renaming that tab means rewording
 * this line by hand.
 */
export const resumeCard: SlavicSection<'resumeCard'> = {
  'resumeCard.body':
    'Коли ви подаєте заявку, рекрутери бачать ваші підтверджені дані — досвід, милі, інспекції. Це забере хвилину.',
  'resumeCard.city': 'Місто',
  'resumeCard.edit': 'Змінити резюме',
  'resumeCard.full': 'Створити повне резюме',
  'resumeCard.headline': 'Заголовок',
  'resumeCard.headlinePlaceholder': 'Напр., CDL-A, 10 років, Reefer',
  'resumeCard.liveTitle': 'Ваше резюме опубліковано',
  'resumeCard.moreQuestion': 'Хочете додати більше?',
  'resumeCard.name': 'Імʼя',
  'resumeCard.openToWork': 'Показувати мене в пошуку',
  'resumeCard.openToWorkOn': 'Ви в пошуку роботи — перевізники можуть знайти вас у Маркеті.',
  'resumeCard.phone': 'Телефон',
  'resumeCard.publish': 'Опублікувати резюме',
  'resumeCard.publishedBody': 'Перевізники бачать його, коли ви подаєте заявку, а посиланням можна поділитися.',
  'resumeCard.publishedTitle': 'Ваше резюме вже доступне',
  'resumeCard.required': 'Обовʼязкове поле',
  'resumeCard.share': 'Поділитися',
  'resumeCard.state': 'Штат',
  'resumeCard.statePlaceholder': 'Оберіть',
  'resumeCard.title': 'Опублікуйте резюме й отримуйте пропозиції від перевізників',
};
