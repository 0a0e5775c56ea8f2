/*
 * Follows a yearly tax package in Spanish from the request to the finished files.
 */
import type { Section } from '../keys';

/**
 * The four `status` endings are the states of a package, and `generating` is the longer message
 * for the wait. A new state needs its text in every language.
 */
export const tax: Section<'tax'> = {
  'tax.disclaimer': 'Para tu contador — no es asesoría fiscal.',
  'tax.generate': 'Generar paquete',
  'tax.generateBody': 'Juntamos tus cargas, gastos, per diem y recibos en un CSV + PDF + zip.',
  'tax.generateTitle': 'Reporte anual para tu contador',
  'tax.generating': 'Generando… puede tardar un minuto.',
  'tax.history': 'Tus paquetes',
  'tax.share': 'Compartir',
  'tax.status.failed': 'Falló',
  'tax.status.pending': 'En espera',
  'tax.status.processing': 'Procesando',
  'tax.status.ready': 'Listo',
  'tax.title': 'Paquete de impuestos',
};
