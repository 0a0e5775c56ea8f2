/**
 * Words the English steps from an unpublished resume to a published one. The title and body
 * invite, the published pair confirms, and liveTitle labels a resume that is already out.
 * Appearing in job search is worded separately from publishing: openToWork is the offer,
 * openToWorkOn the state once it is on.
 */
export const resumeCard = {
  'resumeCard.body':
    'Recruiters see your verified record — experience, miles, inspections — when you apply. Takes a minute.',
  'resumeCard.edit': 'Edit resume',
  'resumeCard.full': 'Create a full resume',
  'resumeCard.liveTitle': 'Your resume is published',
  'resumeCard.moreQuestion': 'Want to add more?',
  'resumeCard.openToWork': 'Show me in job search',
  'resumeCard.openToWorkOn': 'You’re in job search — carriers can find you on the market.',
  'resumeCard.publish': 'Publish resume',
  'resumeCard.publishedBody': 'Carriers see it when you apply, and you can share the link.',
  'resumeCard.publishedTitle': 'Your resume is live',
  'resumeCard.required': 'Required',
  'resumeCard.statePlaceholder': 'Choose',
  'resumeCard.title': 'Publish your resume and get offers from carriers',
};
