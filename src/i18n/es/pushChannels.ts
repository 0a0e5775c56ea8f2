/*
 * Names the kinds of notification in Spanish and says when each of the main ones arrives.
 */
import type { Section } from '../keys';

/**
 * A channel's label and its hint share the last part of their keys, as `loads` and `hint.loads`
 * do. `default` has a label alone.
 */
export const pushChannels: Section<'pushChannels'> = {
  'pushChannels.default': 'Otras',
  'pushChannels.hint.loads': 'Te asignan o cancelan una carga o un viaje, o cambia su hora de recogida.',
  'pushChannels.hint.messages': 'Mensajes nuevos de tu despachador y tus compañeros.',
  'pushChannels.hint.statements': 'Hay una liquidación nueva o ya se pagó.',
  'pushChannels.hint.trip_reminders': 'Una hora antes de la primera parada, si no has hecho check-in.',
  'pushChannels.hint.updates': 'Anuncios de Tarvelo y de tu empresa.',
  'pushChannels.loads': 'Cargas nuevas y cambios',
  'pushChannels.messages': 'Mensajes',
  'pushChannels.statements': 'Liquidaciones',
  'pushChannels.trip_reminders': 'Recordatorios de inicio de viaje',
  'pushChannels.updates': 'Novedades y anuncios',
};
