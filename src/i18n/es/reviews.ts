/*
 * Words the writing and listing of reviews in Spanish.
 */
import type { Section } from '../keys';

/**
 * `reviews.count` takes `n` rather than `count`, so no plural form is chosen: "Reseñas: 1" and
 * "Reseñas: 5" both read correctly.
 */
export const reviews: Section<'reviews'> = {
  'reviews.addPhoto': 'Agregar una foto',
  'reviews.broker': 'Broker',
  'reviews.count': 'Reseñas: {{n}}',
  'reviews.empty': 'Aún no hay reseñas — escribe la primera.',
  'reviews.leaveShort': 'Calificar',
  'reviews.notSent': 'Guardada en este teléfono, aún sin enviar.',
  'reviews.placeholder': 'Cuenta cómo te fue (opcional)',
  'reviews.removePhoto': 'Quitar foto',
  'reviews.submit': 'Enviar reseña',
  'reviews.title': 'Reseñas',
  'reviews.you': 'Tú',
  'reviews.yours': 'Tu reseña',
};
