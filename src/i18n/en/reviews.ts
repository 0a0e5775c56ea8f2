/**
 * Words the reading and writing of reviews in English. A review can wait on the phone, which
 * notSent explains, and the total is passed as {{n}}, so 12 gives '12 reviews'.
 */
export const reviews = {
  'reviews.addPhoto': 'Add a photo',
  'reviews.broker': 'Broker',
  'reviews.count': '{{n}} reviews',
  'reviews.empty': 'No reviews yet — be the first.',
  'reviews.leaveShort': 'Review',
  'reviews.notSent': 'Saved on this phone, not sent yet.',
  'reviews.placeholder': 'Share how it went (optional)',
  'reviews.removePhoto': 'Remove photo',
  'reviews.submit': 'Submit review',
  'reviews.title': 'Reviews',
  'reviews.you': 'You',
  'reviews.yours': 'Your review',
};
