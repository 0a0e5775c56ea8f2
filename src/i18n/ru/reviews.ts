/*
 * Gives the Russian wording for reading and writing reviews, addressing the reader with the
 * informal «ты».
 */
import type { SlavicSection } from '../keys';

/**
 * The gap in the count is named {{n}}, not {{count}} as in other sections. The text notSent tells
 * the user that the review is kept on the phone and has not gone out yet.
 */
export const reviews: SlavicSection<'reviews'> = {
  'reviews.addPhoto': 'Добавить фото',
  'reviews.broker': 'Брокер',
  'reviews.count': 'Отзывов: {{n}}',
  'reviews.empty': 'Отзывов пока нет — оставь первый.',
  'reviews.leaveShort': 'Оценить',
  'reviews.notSent': 'Сохранено на телефоне, ещё не отправлено.',
  'reviews.placeholder': 'Расскажи, как всё прошло (необязательно)',
  'reviews.removePhoto': 'Удалить фото',
  'reviews.submit': 'Отправить отзыв',
  'reviews.title': 'Отзывы',
  'reviews.you': 'Ты',
  'reviews.yours': 'Твой отзыв',
};
