/**
 * Holds the English wording of a company page, from its headings to its load error. The keys are
 * flat strings with a dot inside, not nested objects, and the two headings with {{count}} take a
 * number, as in 'Jobs · 3'.
 */
export const companyPage = {
  'companyPage.about': 'About the company',
  'companyPage.error': "Couldn't load the company.",
  'companyPage.jobs': 'Jobs · {{count}}',
  'companyPage.listings': 'Listings · {{count}}',
  'companyPage.noJobs': 'No open jobs.',
  'companyPage.noListings': 'No listings yet.',
  'companyPage.open': 'Open the company page',
  'companyPage.title': 'Company',
};
