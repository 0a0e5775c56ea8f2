import { useSession } from '@/core/session/useSession';
import { DOCUMENT_TYPES, type DocumentType, DRIVER_UPLOADABLE_TYPES } from '@/media/documentTypes';

const OFFICE_TYPES = DOCUMENT_TYPES.filter((type) => type !== 'rate_confirmation');

/** Which documents of a load the user may add, by the main role in the active company. */
export function useAllowedDocTypes() {
  const restricted = useSession().activeCompany?.role === 'driver';
  const allowed: readonly DocumentType[] = restricted ? DRIVER_UPLOADABLE_TYPES : OFFICE_TYPES;
  return { allowed, restricted, canUpload: (type: DocumentType) => allowed.includes(type) };
}
