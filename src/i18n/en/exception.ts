/**
 * Words the English form for reporting damage or a seal problem before signing. The endings under
 * exception.kind are codes, so renaming one breaks a lookup built from that code. A mismatch is
 * described by two separate labels, the seal on the paperwork and the seal on the doors.
 */
export const exception = {
  'exception.expectedSeal': 'Seal on the paperwork',
  'exception.foundSeal': 'Seal on the doors',
  'exception.hint':
    'Record damage or a seal problem before you sign — the office is alerted and the photos protect you from a chargeback.',
  'exception.kind.freight_damage': 'Freight damaged',
  'exception.kind.other': 'Other',
  'exception.kind.seal_broken': 'Seal broken / missing',
  'exception.kind.seal_mismatch': 'Seal doesn’t match',
  'exception.kind.trailer_damage': 'Trailer damaged',
  'exception.note': 'Details',
  'exception.notePlaceholder': 'e.g. Seal was already broken when I backed in',
  'exception.send': 'Send and take photos',
  'exception.title': 'Report a problem',
  'exception.trailer': 'Trailer number',
  'exception.what': 'What’s wrong',
};
