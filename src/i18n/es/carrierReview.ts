/*
 * Words a driver's review of a carrier in Spanish, from the invitation to rate through the form to
 * the published or hidden result.
 */
import type { Section } from '../keys';

/**
 * The 30 characters in carrierReview.min are typed into the text rather than passed in, so the
 * text must change together with the limit the form applies. In formTitle and prompt {{name}} is
 * the carrier, while the anonymity note speaks of the driver's name. The aspect endings are codes;
 * pay is worded as being paid on time.
 */
export const carrierReview: Section<'carrierReview'> = {
  'carrierReview.anonymous': 'Es anónima — el Mercado muestra «Chofer verificado», nunca tu nombre.',
  'carrierReview.aspect.dispatch': 'Despacho',
  'carrierReview.aspect.equipment': 'Equipo',
  'carrierReview.aspect.home_time': 'Tiempo en casa',
  'carrierReview.aspect.pay': 'Pago puntual',
  'carrierReview.delete': 'Eliminar reseña',
  'carrierReview.edit': 'Editar reseña',
  'carrierReview.formTitle': 'Calificar a {{name}}',
  'carrierReview.hidden': 'Los moderadores la ocultaron.',
  'carrierReview.min': 'Al menos 30 caracteres',
  'carrierReview.overall': 'General',
  'carrierReview.placeholder': '¿Qué deberían saber otros choferes antes de firmar?',
  'carrierReview.prompt': '¿Cómo te fue manejando para {{name}}? Otros choferes leen las reseñas antes de postularse.',
  'carrierReview.rate': 'Calificar a este transportista',
  'carrierReview.save': 'Publicar reseña',
  'carrierReview.saved': 'Gracias — tu reseña ya está en la página del transportista en el Mercado.',
  'carrierReview.text': 'Tu reseña',
  'carrierReview.title': 'Tu reseña',
};
