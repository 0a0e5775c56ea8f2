export const exception = {
  'exception.expectedSeal': 'Seal on the paperwork',
  'exception.foundSeal': 'Seal on the doors',
  'exception.hint':
    'Record damage or a seal problem before you sign — the office is alerted and the photos protect you from a chargeback.',
  'exception.note': 'Details',
  'exception.send': 'Send and take photos',
  'exception.title': 'Report a problem',
  'exception.trailer': 'Trailer number',
  'exception.what': 'What’s wrong',
};
