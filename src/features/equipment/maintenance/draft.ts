/*
 * Holds the maintenance form's values as typed and turns them into what the server call takes. A
 * draft starts from what the opener knows, is tested for completeness and then for readable
 * values, and is converted last. Conversion reports no mistakes, so the check has to come first.
 */
import { checkDate } from '@/core/form/typedDate';
import type { Translate } from '@/i18n/i18n';
import { dayHere, dollarsToCents } from '@/kit';
import type { PickedFile } from '@/media/picked';
import { checkAmount, checkWhole, mistakesIn, quantityOf } from '../editing/typedFields';
import { asServiceType, type ServiceType } from './serviceTypes';

/** The typed fields have the server's names, so that its complaints find them. */
export type MaintenanceDraft = {
  service: ServiceType;
  performed_on: string;
  cost_cents: string;
  odometer: string;
  next_due_on: string;
  vendor: string;
  notes: string;
  invoices: PickedFile[];
};

/** Whoever names a service logs work that has just been done; otherwise it may be an old invoice. */
export function startingDraft(given: { service: string; odometer: string }, now = new Date()): MaintenanceDraft {
  // An unknown name counts as none: the service becomes repair and the day stays empty. The
  // odometer is judged separately and taken only if it is all digits, so 512340 is kept and
  // 512,340 is dropped.
  const service = asServiceType(given.service);
  return {
    service: service ?? 'repair',
    performed_on: service ? dayHere(now) : '',
    cost_cents: '',
    odometer: /^\d+$/.test(given.odometer) ? given.odometer : '',
    next_due_on: '',
    vendor: '',
    notes: '',
    invoices: [],
  };
}

/**
 * Asks only whether the two required texts are there. A cost of 12.3456 counts as complete and is
 * refused by checkDraft.
 */
export const isComplete = (draft: MaintenanceDraft) =>
  draft.performed_on.trim() !== '' && draft.cost_cents.trim() !== '';

export const checkDraft = (draft: MaintenanceDraft, t: Translate) =>
  mistakesIn(
    draft,
    { performed_on: checkDate, cost_cents: checkAmount, odometer: checkWhole, next_due_on: checkDate },
    t,
  );

/**
 * Blank optional texts become null. An unreadable cost would turn into 0 here, so only a draft
 * that passed checkDraft may be converted.
 */
export const entriesOf = (draft: MaintenanceDraft) => ({
  serviceType: draft.service,
  performedOn: draft.performed_on.trim(),
  costCents: dollarsToCents(draft.cost_cents) ?? 0,
  odometer: quantityOf(draft.odometer),
  vendor: draft.vendor.trim() || null,
  notes: draft.notes.trim() || null,
  nextDueOn: draft.next_due_on.trim() || null,
});
