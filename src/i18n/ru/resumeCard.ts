/*
 * Gives the Russian wording for the card on which a driver fills in, publishes and shares a short
 * resume.
 */
import type { SlavicSection } from '../keys';

/**
 * The texts liveTitle and publishedTitle read the same but are separate keys, so a change to one
 * leaves the other as it was. The text openToWorkOn quotes the name in tabs.market in a declined
 * form, «Маркете» for «Маркет», and has to be kept in step with it by hand.
 */
export const resumeCard: SlavicSection<'resumeCard'> = {
  'resumeCard.body':
    'Когда вы откликаетесь, рекрутеры видят ваши подтверждённые данные: опыт, мили, инспекции. Это займёт минуту.',
  'resumeCard.city': 'Город',
  'resumeCard.edit': 'Изменить резюме',
  'resumeCard.full': 'Создать полное резюме',
  'resumeCard.headline': 'Коротко о себе',
  'resumeCard.headlinePlaceholder': 'например, CDL-A, 10 лет, reefer',
  'resumeCard.liveTitle': 'Ваше резюме опубликовано',
  'resumeCard.moreQuestion': 'Хотите рассказать больше?',
  'resumeCard.name': 'Имя',
  'resumeCard.openToWork': 'Показывать меня в поиске',
  'resumeCard.openToWorkOn': 'Вы в поиске работы — перевозчики найдут вас в «Маркете».',
  'resumeCard.phone': 'Телефон',
  'resumeCard.publish': 'Опубликовать резюме',
  'resumeCard.publishedBody': 'Перевозчики увидят его с вашим откликом, а ссылкой можно поделиться.',
  'resumeCard.publishedTitle': 'Ваше резюме опубликовано',
  'resumeCard.required': 'Обязательное поле',
  'resumeCard.share': 'Поделиться',
  'resumeCard.state': 'Штат',
  'resumeCard.statePlaceholder': 'Выберите',
  'resumeCard.title': 'Опубликуйте резюме и получайте предложения от перевозчиков',
};
