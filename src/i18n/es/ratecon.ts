/*
 * Holds the Spanish texts for checking a rate confirmation PDF: choosing the file, the verdict,
 * the facts read from it and the findings that explain the verdict. The verdict has a short
 * `badge` and a full `level` sentence for the same three grades, `clear`, `caution` and `high`, so
 * a change of grades touches both groups. Findings carry their evidence in `{{name}}` places,
 * which `fill` replaces with the caller's values. These texts address the driver as "usted", and
 * new ones need the same form to read as one voice.
 */
import type { Section } from '../keys';

/**
 * The names inside `{{ }}` are a contract with the caller and stay untranslated: a value that
 * isn't passed becomes an empty string, so `printed_copy` without `apps` would read "PDF ()".
 * `fact.saves` has plural forms and needs `count`: 1 gives "Guardado 1 vez" and 3 gives "Guardado
 * 3 veces". The findings that take `saves` choose no form, hence wording such as "veces: 3", which
 * suits every number. `stamp_added` and `text_overlay` do take `count` but have one text each,
 * with the number in brackets for the same reason. The 15 MB in `tooLarge` is plain text and
 * doesn't follow a change of the limit.
 */
export const ratecon: Section<'ratecon'> = {
  'ratecon.ai.quota_exceeded':
    'Se acabaron las lecturas con IA de este mes, así que solo se revisó la estructura del archivo.',
  'ratecon.ai.unavailable':
    'La lectura con IA no está disponible ahora, así que solo se revisó la estructura del archivo.',
  'ratecon.asReceived':
    'Elija el archivo tal como llegó por email: una copia guardada o impresa de nuevo pierde su historial.',
  'ratecon.badge.caution': 'Precaución',
  'ratecon.badge.clear': 'Sin alertas',
  'ratecon.badge.high': 'Riesgo alto',
  'ratecon.check': 'Revisar',
  'ratecon.checkAgain': 'Revisar de nuevo',
  'ratecon.delete': 'Eliminar',
  'ratecon.deleteTitle': '¿Eliminar esta revisión y su archivo?',
  'ratecon.disclaimer':
    'Cualquiera por quien pase un rate con antes de llegarle a usted puede cambiarlo, como un dispatcher o la compañía. Para estar seguro, llame al broker al número que aparece en FMCSA y confirme el número de carga y la tarifa, o pídale que le envíe el rate con directo a su email.',
  'ratecon.empty': 'Aún no hay revisiones',
  'ratecon.error': 'No se pudieron cargar las revisiones',
  'ratecon.fact.brokerEmail': 'Email del broker',
  'ratecon.fact.brokerMc': 'MC del broker',
  'ratecon.fact.created': 'Creado',
  'ratecon.fact.digitalSignatures': 'Firmas digitales',
  'ratecon.fact.issued': 'Emitido',
  'ratecon.fact.modified': 'Última modificación',
  'ratecon.fact.pageSignatures': 'Firmas en la página',
  'ratecon.fact.paymentTerms': 'Condiciones de pago',
  'ratecon.fact.rate': 'Tarifa en este documento',
  'ratecon.fact.rateHint': 'Compárela con la que confirme el broker.',
  'ratecon.fact.saves_one': 'Guardado {{count}} vez',
  'ratecon.fact.saves_many': 'Guardado {{count}} veces',
  'ratecon.fact.saves_other': 'Guardado {{count}} veces',
  'ratecon.finding.changed_after_signature': 'Se agregó algo al archivo después de la última firma digital.',
  'ratecon.finding.content_changed_after_creation':
    'El contenido de la página se cambió al volver a guardar el archivo (veces que se guardó después de crearse: {{saves}}).',
  'ratecon.finding.created_after_issue':
    'El archivo se creó el {{created}}, días después de la fecha de emisión que trae impresa ({{issued}}). Puede que lo hayan vuelto a escribir.',
  'ratecon.finding.dates_inconsistent':
    'La fecha de modificación ({{modified}}) es anterior a la de creación ({{created}}).',
  'ratecon.finding.edited_with_editor':
    'El archivo pasó por un editor de PDF ({{apps}}). Los sistemas de los brokers no generan ahí los rate con, así que alguien lo abrió y lo cambió antes de que le llegara a usted. Compare la tarifa con el original del broker.',
  'ratecon.finding.encrypted':
    'El archivo está protegido con contraseña, así que no se pudo revisar parte de su estructura.',
  'ratecon.finding.free_email': 'El email de contacto del broker es de un servicio de correo gratuito ({{domain}}).',
  'ratecon.finding.image_only':
    'Es una foto o un escaneo, así que no tiene historial de archivo. Solo se revisó lo que trae impreso.',
  'ratecon.finding.metadata_missing':
    'El archivo no tiene datos de creación (fecha, programa). A veces se borran a propósito.',
  'ratecon.finding.missing_mc': 'El rate con no trae el número MC del broker.',
  'ratecon.finding.modified_after_creation':
    'Se guardó de nuevo después de crearse: creado el {{created}}, modificado por última vez el {{modified}}.',
  'ratecon.finding.modified_after_signature':
    'Modificado por última vez el {{modified}}, después de la firma digital ({{signed}}).',
  'ratecon.finding.printed_copy':
    'Se volvió a imprimir como PDF ({{apps}}): no se conservó el historial del archivo original.',
  'ratecon.finding.resaved': 'Se guardó de nuevo después de crearse (veces: {{saves}}), sin que se vea nada agregado.',
  'ratecon.finding.saved_after_signing':
    'El archivo se guardó el {{modified}}, después de la fecha de la última firma ({{signed}}).',
  'ratecon.finding.signature_broken':
    'La firma digital ({{signer}}) ya no coincide con el contenido: el archivo se cambió después de firmarse.',
  'ratecon.finding.signed_after_pickup': 'Firmado el {{signed}}, después de la fecha de recogida ({{pickup}}).',
  'ratecon.finding.signed_before_issue': 'Firmado el {{signed}}, antes de que se emitiera el rate con ({{issued}}).',
  'ratecon.finding.stamp_added': 'Se agregaron sellos o imágenes pegadas ({{count}}); suele ser una firma.',
  'ratecon.finding.text_overlay':
    'Se agregaron cuadros de texto sobre la página ({{count}}). Asegúrese de que no tapen la tarifa, las fechas ni el número de carga.',
  'ratecon.finding.totals_mismatch': 'Los conceptos no suman el total indicado.',
  'ratecon.finding.unreadable': 'No se pudo leer la estructura del archivo. Solo se revisó lo que trae impreso.',
  'ratecon.finding.vague_payment_terms': 'Las condiciones de pago no son claras: {{terms}}',
  'ratecon.finding.visual_tamper': 'La IA notó: {{note}}',
  'ratecon.finding.whiteout':
    'Hay recuadros blancos sobre la página ({{count}}): pudieron tapar texto y escribir encima.',
  'ratecon.forLoad': 'Rate con · {{number}}',
  'ratecon.homeHint': '¿Lo editaron después de firmar? Revise el PDF antes de salir.',
  'ratecon.intro':
    'Revisamos el PDF en sí (si se guardó después de crearse, cuadros de texto y parches blancos encima, editores por los que pasó, firmas digitales) y lo que trae impreso (MC del broker, email, condiciones de pago, fechas de firma).',
  'ratecon.introTitle': '¿Editaron el rate con?',
  'ratecon.level.caution': 'Precaución: revise los puntos de abajo',
  'ratecon.level.clear': 'No se encontraron señales de alerta',
  'ratecon.level.high': 'Riesgo alto: confirme usted mismo la tarifa con el broker',
  'ratecon.loadIntro':
    'Revise si este rate con se cambió después de que el broker lo emitió. Solo usted ve el resultado: su dispatcher y la compañía no.',
  'ratecon.noDate': 'sin fecha',
  'ratecon.party.broker': 'Broker',
  'ratecon.party.carrier': 'Transportista',
  'ratecon.party.other': 'Otro',
  'ratecon.pickFile': 'Elegir el PDF',
  'ratecon.private': 'Solo usted ve estas revisiones: su dispatcher y la compañía no.',
  'ratecon.quota': 'Lecturas con IA que le quedan este mes: {{remaining}} de {{limit}}',
  'ratecon.row': 'Buscar señales de alerta',
  'ratecon.rowHint': '¿Lo editaron después de firmar?',
  'ratecon.scan': 'Escanear copia en papel',
  'ratecon.sig.broken': 'alterada',
  'ratecon.sig.intact': 'intacta',
  'ratecon.sig.unknown': 'sin verificar',
  'ratecon.sig.unknownSigner': 'Firmante desconocido',
  'ratecon.structureOnly': 'La IA no leyó el contenido de este archivo, así que solo se revisó su estructura.',
  'ratecon.title': 'Revisión de rate con',
  'ratecon.tooLarge': 'El archivo pesa más de 15 MB.',
  'ratecon.uploadFailed': 'No se pudo hacer la revisión. Inténtelo de nuevo.',
};
