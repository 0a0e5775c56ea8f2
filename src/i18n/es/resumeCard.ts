/*
 * Carries a driver through publishing a résumé in Spanish: the invitation, the few fields of the
 * short form, and the confirmation with its offer to share or add more.
 */
import type { Section } from '../keys';

/**
 * `openToWork` words the offer to be listed as a candidate, and `openToWorkOn` states that the
 * driver already is, so the two belong to opposite states. The `Placeholder` texts are examples or
 * prompts for an empty field, not values to save.
 */
export const resumeCard: Section<'resumeCard'> = {
  'resumeCard.body':
    'Cuando te postulas, los reclutadores ven tu historial verificado — experiencia, millas, inspecciones. Toma un minuto.',
  'resumeCard.city': 'Ciudad',
  'resumeCard.edit': 'Editar currículum',
  'resumeCard.full': 'Crear currículum completo',
  'resumeCard.headline': 'Encabezado',
  'resumeCard.headlinePlaceholder': 'p. ej. CDL-A, 10 años, reefer y dry van',
  'resumeCard.liveTitle': 'Tu currículum está publicado',
  'resumeCard.moreQuestion': '¿Quieres agregar más?',
  'resumeCard.name': 'Nombre',
  'resumeCard.openToWork': 'Mostrarme como candidato',
  'resumeCard.openToWorkOn': 'Ya apareces como candidato — los transportistas pueden encontrarte en el Mercado.',
  'resumeCard.phone': 'Teléfono',
  'resumeCard.publish': 'Publicar currículum',
  'resumeCard.publishedBody': 'Los transportistas lo ven cuando te postulas, y puedes compartir el enlace.',
  'resumeCard.publishedTitle': 'Tu currículum ya está en línea',
  'resumeCard.required': 'Obligatorio',
  'resumeCard.share': 'Compartir',
  'resumeCard.state': 'Estado',
  'resumeCard.statePlaceholder': 'Elegir',
  'resumeCard.title': 'Publica tu currículum y recibe ofertas de transportistas',
};
