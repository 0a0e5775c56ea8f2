/*
 * Words the account screen in Spanish: its group headings, its entries and the dialog for deleting
 * the account.
 */
import type { Section } from '../keys';

/**
 * Group headings are stored in capitals, so their look does not depend on styling, and a new one
 * should follow suit. 'CUENTA' and 'MI CUENTA' are two different groups. The blocked text sends a
 * sole active owner to the web to transfer ownership, since deletion has to wait for that.
 */
export const more: Section<'more'> = {
  'more.blockedUsers': 'Usuarios bloqueados',
  'more.deleteAccount': 'Eliminar cuenta',
  'more.deleteAccountBlocked':
    'Eres el único dueño activo de una empresa. Transfiere la propiedad en la web antes de eliminar tu cuenta.',
  'more.deleteAccountConfirmBody': 'Tus datos personales se eliminan para siempre. Esto no se puede deshacer.',
  'more.deleteAccountConfirmTitle': '¿Eliminar tu cuenta?',
  'more.deleteAccountFailedTitle': 'No se pudo eliminar la cuenta',
  'more.deleteAccountLearnMore': 'Más información',
  'more.group.account': 'CUENTA',
  'more.group.compliance': 'CUMPLIMIENTO',
  'more.group.earnings': 'INGRESOS',
  'more.group.learning': 'APRENDIZAJE',
  'more.group.myAccount': 'MI CUENTA',
  'more.group.settings': 'AJUSTES',
  'more.group.tools': 'HERRAMIENTAS',
  'more.language': 'Idioma',
  'more.logout': 'Cerrar sesión',
  'more.privacy': 'Política de privacidad',
  'more.profile': 'Perfil',
  'more.terms': 'Términos de servicio',
  'more.title': 'Cuenta',
  'more.version': 'Versión',
};
