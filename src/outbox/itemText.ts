import { hasText, type Translate } from '@/i18n/i18n';
import { docTypeLabel } from '@/media/documentTypes';
import type { QueueItem } from './items';

/** What a waiting submission is called. */
export const itemText = (item: QueueItem, t: Translate): string => itemTextParts(item, t).join('');

/** The same with the load's number apart, for a row that must not break it at its hyphen. */
export function itemTextParts(item: QueueItem, t: Translate): [text: string, loadNumber?: string] {
  const text = readableText(item, t);
  return item.loadNumber ? [`${text} · `, item.loadNumber] : [text];
}

/** Why the server has refused it: in its own words, unless it gave none. */
export const refusalText = ({ kind }: QueueItem, reason: string | undefined, t: Translate): string =>
  reason?.trim() || t(kind === 'status' ? 'offline.conflictBody' : 'offline.docConflictBody');

/** A stored entry may be damaged, or come from another version of the app: it must still be there to remove. */
function readableText(item: QueueItem, t: Translate): string {
  try {
    return kindText(item, t) || t('offline.item.unreadable');
  } catch {
    return t('offline.item.unreadable');
  }
}

function kindText(item: QueueItem, t: Translate): string {
  switch (item.kind) {
    case 'status': {
      const n = item.stopSequence ?? '';
      if (item.action === 'arrived') return t('offline.item.arrived', { n });
      return item.action === 'departed' ? t('offline.item.departed', { n }) : t('offline.item.delivered');
    }
    case 'document':
      return t('offline.item.document', { type: docTypeLabel(item.docType, t) });
    case 'expense':
      return t('offline.item.expense', { category: named('expenses.category.', item.payload.category, t) });
    case 'personal_expense':
      return t('offline.item.personalExpense', { category: named('personal.category.', item.payload.category, t) });
    case 'dvir':
      return t('offline.item.dvir', { unit: item.payload.unit });
    case 'personal_load':
      return t('offline.item.personalLoad', { label: item.label });
    case 'personal_statement':
      return t('offline.item.personalStatement', { label: item.label });
    case 'fuel_log':
      return t('offline.item.fuelLog', { gallons: item.payload.gallons });
    case 'stop_checklist':
      return t('offline.item.stopChecklist', { n: item.stopSequence });
    case 'load_exception':
      return t('offline.item.loadException');
    case 'training_attempt':
      return t('offline.item.trainingAttempt', { label: item.label });
    case 'accident':
      return t('offline.item.accident');
  }
}

/** A category that the app has no name for is shown as it is. */
function named(section: string, category: string, t: Translate): string {
  const key = section + category;
  return hasText(key) ? t(key) : category || '—';
}
