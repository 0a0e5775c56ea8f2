/*
 * Words a driver's network in Spanish: incoming requests, existing contacts and the recommendation
 * one contact writes for another. The recommendation texts run from the hint and the form to the
 * thanks after saving.
 */
import type { Section } from '../keys';

/**
 * The 20 characters in recommendMin are typed into the text, so keep them equal to the limit the
 * form applies. The hint tells the writer that the recommendation appears on a public profile,
 * which matters before saving and should stay true to where it is shown. A {{name}} value goes
 * into the title as it is, after 'a'.
 */
export const connections: Section<'connections'> = {
  'connections.accept': 'Aceptar',
  'connections.decline': 'Rechazar',
  'connections.empty': 'Aún no hay contactos',
  'connections.emptyHint': 'Invita a tus amigos o conecta en la app con gente que conoces.',
  'connections.message': 'Escribir',
  'connections.recommend': 'Recomendar',
  'connections.recommendHint':
    'Tu recomendación aparece en su perfil público de chofer — los transportistas la leen antes de contratar.',
  'connections.recommendMin': 'Al menos 20 caracteres',
  'connections.recommendPlaceholder': 'De dónde se conocen, qué hace bien, si volverían a trabajar juntos…',
  'connections.recommendSave': 'Guardar recomendación',
  'connections.recommendSaved': 'Gracias — tu recomendación ya está en su perfil.',
  'connections.recommendText': 'Tu recomendación',
  'connections.recommendTitle': 'Recomendar a {{name}}',
  'connections.relation.dispatched_me': 'Fui su despachador',
  'connections.relation.drove_for_me': 'Manejó para mi empresa',
  'connections.relation.managed_me': 'Fui su jefe',
  'connections.relation.other': 'Nos conocemos',
  'connections.relation.worked_together': 'Trabajamos juntos',
  'connections.requests': 'Solicitudes',
  'connections.title': 'Mi red',
  'connections.viaInvite': 'Se unió con tu invitación',
  'connections.yours': 'Tus contactos',
};
