/*
 * Gives the Russian wording for a company's page with its jobs and listings.
 */
import type { SlavicSection } from '../keys';

/**
 * The count stands after its label, so 1, 3 and 5 read equally well and no plural forms are
 * needed.
 */
export const companyPage: SlavicSection<'companyPage'> = {
  'companyPage.about': 'О компании',
  'companyPage.error': 'Не удалось загрузить страницу компании.',
  'companyPage.jobs': 'Вакансии · {{count}}',
  'companyPage.listings': 'Объявления · {{count}}',
  'companyPage.noJobs': 'Открытых вакансий нет.',
  'companyPage.noListings': 'Объявлений пока нет.',
  'companyPage.open': 'Открыть страницу компании',
  'companyPage.title': 'Компания',
};
