import type { Translate } from '@/i18n/i18n';

/** The types of a load's papers and pictures, in the order in which office people get them. */
export const DOCUMENT_TYPES = [
  'pod',
  'photo',
  'bol',
  'lumper_receipt',
  'scale_ticket',
  'rate_confirmation',
  'other',
] as const;

export type DocumentType = (typeof DOCUMENT_TYPES)[number];

export const DRIVER_UPLOADABLE_TYPES: readonly DocumentType[] = [
  'pod',
  'bol',
  'photo',
  'scale_ticket',
  'lumper_receipt',
  'other',
];

/** The moment of the trip that a photo shows. */
export const PHOTO_STAGES = ['pickup', 'delivery', 'transit', 'seal', 'exception'] as const;

export type PhotoStage = (typeof PHOTO_STAGES)[number];

/** The pages of a paper belong into one file; photos stay apart. */
export const shouldConvertToPdf = (type: DocumentType): boolean => type !== 'photo';

export const docTypeLabel = (type: DocumentType, t: Translate): string => t(`documents.type.${type}`);
