/*
 * Words the report of damaged freight, a damaged trailer or a seal problem in Spanish, to be
 * filled in before signing.
 */
import type { Section } from '../keys';

/**
 * Keep expectedSeal and foundSeal distinct: the first is the number on the papers, the second what
 * is on the doors, and seal_mismatch is the case where they differ. A missing seal falls under
 * seal_broken.
 */
export const exception: Section<'exception'> = {
  'exception.expectedSeal': 'Sello en los papeles',
  'exception.foundSeal': 'Sello en las puertas',
  'exception.hint':
    'Registra el daño o el problema con el sello antes de firmar — se avisa a la oficina y las fotos te protegen de un chargeback.',
  'exception.kind.freight_damage': 'Mercancía dañada',
  'exception.kind.other': 'Otro',
  'exception.kind.seal_broken': 'Sello roto / sin sello',
  'exception.kind.seal_mismatch': 'El sello no coincide',
  'exception.kind.trailer_damage': 'Remolque dañado',
  'exception.note': 'Detalles',
  'exception.notePlaceholder': 'p. ej. El sello ya estaba roto cuando entré al andén',
  'exception.send': 'Enviar y tomar fotos',
  'exception.title': 'Reportar un problema',
  'exception.trailer': 'Número de remolque',
  'exception.what': 'Cuál es el problema',
};
