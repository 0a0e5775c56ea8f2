/*
 * Words the introduction and setup steps in Spanish: what the app offers, how the user works, and
 * the first truck and trailer.
 */
import type { Section } from '../keys';

/**
 * Several bodies describe how the app behaves, so they must follow it. The truck step asks for
 * just the unit number, the trailer step can be skipped in favour of adding it later under 'Mi
 * equipo', and the user type can be changed in settings. The userType.driver and
 * userType.owner_operator endings are codes for the choice, with a description as their text. Each
 * of these steps keeps its own title, body and button texts, so one can be reworded without
 * touching the others.
 */
export const onboarding: Section<'onboarding'> = {
  'onboarding.back': 'Atrás',
  'onboarding.continue': 'Continuar',
  'onboarding.finance.body':
    'Registra cargas y gastos en segundos. Mira el bruto, el neto y el costo por milla sin hojas de cálculo.',
  'onboarding.finance.title': 'Tus finanzas en un solo lugar',
  'onboarding.getStarted': 'Empezar',
  'onboarding.jobs.body':
    'Postúlate con transportistas verificados usando tu perfil guardado — sin llenar la misma solicitud una y otra vez.',
  'onboarding.jobs.title': 'Mejores empleos con un toque',
  'onboarding.perdiem.body':
    'Contamos automáticamente tus días fuera de casa — hasta $17–22k/año en deducciones que casi todas las apps pasan por alto.',
  'onboarding.perdiem.title': 'Tu per diem, ya calculado',
  'onboarding.skip': 'Omitir',
  'onboarding.trailer.body':
    '¿Jalas tu propio remolque? Agrégalo ahora u omite este paso — puedes agregarlo después en Mi equipo.',
  'onboarding.trailer.save': 'Agregar remolque',
  'onboarding.trailer.skip': 'No tengo remolque',
  'onboarding.trailer.title': 'Tu remolque',
  'onboarding.truck.body':
    'Solo hace falta el número de unidad. El VIN, las placas y lo demás pueden esperar a que tengas los papeles a la mano.',
  'onboarding.truck.save': 'Guardar y continuar',
  'onboarding.truck.title': 'Tu camión',
  'onboarding.userType.body': 'Elige una opción para continuar — puedes cambiarla después en los ajustes.',
  'onboarding.userType.driver': 'Manejas para un transportista: cargas, pagos y empleos.',
  'onboarding.userType.owner_operator': 'Trabajas tu propio camión: gastos, ganancias y equipo.',
  'onboarding.userType.title': '¿Cómo trabajas?',
};
