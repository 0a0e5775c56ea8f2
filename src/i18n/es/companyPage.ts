/*
 * Words the company page in Spanish, with separate texts for no jobs, no listings and a failed
 * load.
 */
import type { Section } from '../keys';

/**
 * Placeholder names stay untranslated because values are matched by name: a count of 3 gives
 * 'Empleos · 3'.
 */
export const companyPage: Section<'companyPage'> = {
  'companyPage.about': 'Sobre la empresa',
  'companyPage.error': 'No se pudo cargar la empresa.',
  'companyPage.jobs': 'Empleos · {{count}}',
  'companyPage.listings': 'Anuncios · {{count}}',
  'companyPage.noJobs': 'No hay vacantes.',
  'companyPage.noListings': 'Aún no hay anuncios.',
  'companyPage.open': 'Abrir la página de la empresa',
  'companyPage.title': 'Empresa',
};
