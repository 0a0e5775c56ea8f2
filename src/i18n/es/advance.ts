/*
 * Words a driver's request for a pay advance in Spanish, from the amount to the owner's answer.
 */
import type { Section } from '../keys';

/**
 * The status endings are codes for where a request stands, so translate the text and leave the key
 * alone. The hint states that the advance comes off the next settlement and must change if that
 * rule does.
 */
export const advance: Section<'advance'> = {
  'advance.amount': 'Monto, $',
  'advance.failed': 'No se pudo enviar la solicitud. Inténtalo de nuevo.',
  'advance.hint': 'El dueño lo aprueba en la app; se descuenta de tu próxima liquidación.',
  'advance.history': 'Mis solicitudes',
  'advance.reason': 'Para qué (opcional)',
  'advance.send': 'Enviar solicitud',
  'advance.status.approved': 'Aprobado',
  'advance.status.pending': 'En espera',
  'advance.status.rejected': 'Rechazado',
  'advance.title': 'Pedir un anticipo',
  'advance.waiting': 'Tu solicitud espera la respuesta del dueño.',
};
