/*
 * Guides a driver in Russian through rating a carrier, from the prompt to the published, edited or
 * hidden review.
 */
import type { SlavicSection } from '../keys';

/**
 * The 30 in `min` is part of the text, so a change of the minimum length has to be made here too.
 * The `aspect` endings, such as `home_time`, are identifiers and stay as they are in every
 * language.
 */
export const carrierReview: SlavicSection<'carrierReview'> = {
  'carrierReview.anonymous': 'Анонимно — в «Маркете» вместо вашего имени будет «Проверенный водитель».',
  'carrierReview.aspect.dispatch': 'Диспетчеры',
  'carrierReview.aspect.equipment': 'Техника',
  'carrierReview.aspect.home_time': 'Время дома',
  'carrierReview.aspect.pay': 'Платят вовремя',
  'carrierReview.delete': 'Удалить отзыв',
  'carrierReview.edit': 'Изменить отзыв',
  'carrierReview.formTitle': 'Оцените: {{name}}',
  'carrierReview.hidden': 'Скрыт модератором.',
  'carrierReview.min': 'Не меньше 30 символов',
  'carrierReview.overall': 'Общая оценка',
  'carrierReview.placeholder': 'Что стоит знать другим водителям, прежде чем сюда устраиваться?',
  'carrierReview.prompt': 'Как вам работалось в {{name}}? Водители читают отзывы, прежде чем откликнуться.',
  'carrierReview.rate': 'Оценить перевозчика',
  'carrierReview.save': 'Опубликовать отзыв',
  'carrierReview.saved': 'Спасибо — ваш отзыв на странице перевозчика в «Маркете».',
  'carrierReview.text': 'Ваш отзыв',
  'carrierReview.title': 'Ваш отзыв',
};
