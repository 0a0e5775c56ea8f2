/*
 * Gives the Ukrainian wording for a company's page with its jobs and listings.
 */
import type { SlavicSection } from '../keys';

/**
 * Putting the count after the label avoids the plural forms that Ukrainian would need if the
 * number came before the noun.
 */
export const companyPage: SlavicSection<'companyPage'> = {
  'companyPage.about': 'Про компанію',
  'companyPage.error': 'Не вдалося завантажити сторінку компанії.',
  'companyPage.jobs': 'Вакансії · {{count}}',
  'companyPage.listings': 'Оголошення · {{count}}',
  'companyPage.noJobs': 'Відкритих вакансій немає.',
  'companyPage.noListings': 'Оголошень ще немає.',
  'companyPage.open': 'Відкрити сторінку компанії',
  'companyPage.title': 'Компанія',
};
