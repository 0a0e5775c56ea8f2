/*
 * Words a driver's work history in Spanish: the list of past jobs, the form for adding one and the
 * question before removing one. The texts tell the driver that these entries feed the resume and
 * job applications.
 */
import type { Section } from '../keys';

/**
 * The required message names the company and the start date but not the end date, which fits a
 * current job shown as 'Actualidad'. An entry is labelled either as stated by the driver or as
 * verified, and the two labels should stay clearly different. The driverType endings are codes,
 * not text.
 */
export const employment: Section<'employment'> = {
  'employment.add': 'Agregar empleo',
  'employment.delete': 'Eliminar',
  'employment.deleteTitle': '¿Quitar este empleo?',
  'employment.driverType.company': 'Chofer de empresa',
  'employment.driverType.lease_operator': 'Operador en lease',
  'employment.driverType.owner_operator': 'Propietario-operador',
  'employment.empty': 'Aún no hay historial laboral',
  'employment.emptyHint':
    'Agrega tus transportistas anteriores — con eso se llenan tu currículum y tus solicitudes DQF.',
  'employment.fields.company': 'Empresa',
  'employment.fields.driverType': 'Tipo de chofer',
  'employment.fields.from': 'Desde',
  'employment.fields.position': 'Puesto',
  'employment.fields.reason': 'Motivo de salida',
  'employment.fields.to': 'Hasta',
  'employment.moreOptions': 'Más opciones',
  'employment.present': 'Actualidad',
  'employment.required': 'La empresa y la fecha de inicio son obligatorias.',
  'employment.selectType': 'Elige el tipo de chofer',
  'employment.selfReported': 'Declarado por ti',
  'employment.title': 'Empleos anteriores',
  'employment.usedIn': 'Se usan en tu currículum y en tus solicitudes de empleo',
  'employment.verified': 'Verificado',
};
