import { checkDate } from '@/core/form/typedDate';
import type { Translate } from '@/i18n/i18n';
import { dollarsToCents } from '@/kit';
import type { PaperDraft } from './draft';
import type { PaperRules } from './rules';
import { pagesOf } from './sendPaper';

const MEDICAL_CARD_MAX_MONTHS = 24;

/** Calendar months from one day to another; a month that has begun counts. */
export function monthsBetween(from: string, to: string): number {
  const [fromYear = 0, fromMonth = 0, fromDay = 0] = from.split('-').map(Number);
  const [toYear = 0, toMonth = 0, toDay = 0] = to.split('-').map(Number);
  return 12 * (toYear - fromYear) + (toMonth - fromMonth) + (toDay > fromDay ? 1 : 0);
}

/** The first thing that has to be put right before the paper can be sent. */
export function mistakeIn(draft: PaperDraft, rules: PaperRules, t: Translate): string | null {
  const { issuedAt, expiresAt } = draft;
  const showsExpiry = rules.needsExpiry || draft.hasExpiry;
  if (pagesOf(draft, rules).length === 0) return t('wallet.needFileBody');
  if (rules.needsDates && !(issuedAt && expiresAt)) return t('wallet.datesRequired');
  if (rules.isMedicalCard && !issuedAt) return t('wallet.issuedRequired');
  const issuedMistake = rules.showsIssued && issuedAt && checkDate(issuedAt);
  if (issuedMistake) return t(issuedMistake);
  if (rules.needsExpiry && !expiresAt) return t('wallet.expiryRequired');
  const expiryMistake = showsExpiry && expiresAt && checkDate(expiresAt);
  if (expiryMistake) return t(expiryMistake);
  // The date of another type may be left over where nobody sees it.
  const isBackwards = rules.showsIssued && showsExpiry && expiresAt !== '' && expiresAt < issuedAt;
  if (isBackwards) return t('wallet.expiryBeforeIssued');
  const missing = rules.fields.find(({ key, required }) => required && !draft[key].trim());
  if (missing) return t('wallet.fieldRequired', { field: t(`wallet.field.${missing.key}`) });
  if (rules.isMedicalCard && !/^\d{10}$/.test(draft.registryNumber.trim())) return t('wallet.registryInvalid');
  if (rules.needsInsuranceValue && !dollarsToCents(draft.insuranceValue)) return t('wallet.insuranceValueRequired');
  return null;
}

/** A medical card is good for two years at most, so longer dates are probably mistyped. */
export const isUnusuallyLong = ({ issuedAt, expiresAt }: PaperDraft, { isMedicalCard }: PaperRules): boolean =>
  isMedicalCard && monthsBetween(issuedAt, expiresAt) > MEDICAL_CARD_MAX_MONTHS;
