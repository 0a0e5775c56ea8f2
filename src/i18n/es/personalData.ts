/*
 * Gives the Spanish wording for a driver's lease and onboarding data, including its empty, failed
 * and unsigned states.
 */
import type { Section } from '../keys';

/**
 * The part after `statusLabel.` is a status value, so it keeps its spelling, underscore included,
 * while only the text is translated. `awaiting_signature` isn't a plural form: just the endings
 * `_one` and `_other` mark one in the English keys.
 */
export const personalData: Section<'personalData'> = {
  'personalData.docErrorBody': 'No se pudo descargar el documento. Inténtalo de nuevo.',
  'personalData.docErrorTitle': 'No se pudo abrir',
  'personalData.edit': 'Editar en onboarding',
  'personalData.effectiveDate': 'Vigente desde',
  'personalData.emptyHint': 'Tus datos aparecerán aquí cuando la oficina inicie tu onboarding en esta empresa.',
  'personalData.emptyTitle': 'Aún no hay datos de onboarding',
  'personalData.error': 'No se pudieron cargar tus datos.',
  'personalData.lease': 'Contrato de lease',
  'personalData.notReady': 'Aún sin firmar',
  'personalData.nothingYet': 'Aún no hay nada agregado.',
  'personalData.onboarding': 'Onboarding',
  'personalData.sectionTitle': 'Lease y onboarding',
  'personalData.signedCopy': 'Copia firmada',
  'personalData.status': 'Estatus',
  'personalData.statusLabel.awaiting_signature': 'Esperando firma',
  'personalData.statusLabel.draft': 'Borrador',
  'personalData.statusLabel.signed': 'Firmado',
  'personalData.type': 'Tipo',
};
