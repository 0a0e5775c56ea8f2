/*
 * Gives the Ukrainian wording for a driver's review of a carrier, from the invitation to the
 * published or hidden result.
 */
import type { SlavicSection } from '../keys';

/**
 * The anonymous text promises that the Market shows a general label instead of the driver's name,
 * so it holds only while the review is displayed that way. The minimum of 30 characters is part of
 * the wording and must match the limit it describes. The aspect endings, such as home_time, belong
 * to the keys.
 */
export const carrierReview: SlavicSection<'carrierReview'> = {
  'carrierReview.anonymous': 'Анонімно — у Маркеті буде «Перевірений водій», а не ваше імʼя.',
  'carrierReview.aspect.dispatch': 'Диспетч',
  'carrierReview.aspect.equipment': 'Техніка',
  'carrierReview.aspect.home_time': 'Час удома',
  'carrierReview.aspect.pay': 'Вчасна оплата',
  'carrierReview.delete': 'Видалити відгук',
  'carrierReview.edit': 'Змінити відгук',
  'carrierReview.formTitle': 'Оцініть {{name}}',
  'carrierReview.hidden': 'Приховано модерацією.',
  'carrierReview.min': 'Щонайменше 30 символів',
  'carrierReview.overall': 'Загалом',
  'carrierReview.placeholder': 'Що варто знати іншим водіям, перш ніж іти сюди працювати?',
  'carrierReview.prompt': 'Як вам працювалося в {{name}}? Інші водії читають відгуки, перш ніж подати заявку.',
  'carrierReview.rate': 'Оцінити перевізника',
  'carrierReview.save': 'Опублікувати відгук',
  'carrierReview.saved': 'Дякуємо — ваш відгук уже на сторінці перевізника в Маркеті.',
  'carrierReview.text': 'Ваш відгук',
  'carrierReview.title': 'Ваш відгук',
};
