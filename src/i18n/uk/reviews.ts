/*
 * Ukrainian texts for reviews: the list, the form and a review still waiting on the phone.
 */
import type { SlavicSection } from '../keys';

/**
 * The count follows a colon, so «Відгуків: 1» and «Відгуків: 5» both read well without plural
 * forms.
 */
export const reviews: SlavicSection<'reviews'> = {
  'reviews.addPhoto': 'Додати фото',
  'reviews.broker': 'Брокер',
  'reviews.count': 'Відгуків: {{n}}',
  'reviews.empty': 'Відгуків ще немає — будьте першим.',
  'reviews.leaveShort': 'Відгук',
  'reviews.notSent': 'Збережено на телефоні, ще не надіслано.',
  'reviews.placeholder': 'Розкажіть, як усе пройшло (необовʼязково)',
  'reviews.removePhoto': 'Видалити фото',
  'reviews.submit': 'Надіслати відгук',
  'reviews.title': 'Відгуки',
  'reviews.you': 'Ви',
  'reviews.yours': 'Ваш відгук',
};
