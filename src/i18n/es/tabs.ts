/*
 * Names the tabs in Spanish; `activity` reads "Dinero" and `more` reads "Cuenta".
 */
import type { Section } from '../keys';

export const tabs: Section<'tabs'> = {
  'tabs.activity': 'Dinero',
  'tabs.chats': 'Mensajes',
  'tabs.home': 'Inicio',
  'tabs.loads': 'Cargas',
  'tabs.market': 'Mercado',
  'tabs.more': 'Cuenta',
};
