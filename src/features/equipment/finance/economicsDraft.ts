import { checkDate } from '@/core/form/typedDate';
import type { Translate } from '@/i18n/i18n';
import { dollarsToCents } from '@/kit';
import { centsText, changedFields, checkAmount, checkRate, mistakesIn, roundedRate } from '../editing/typedFields';
import type { Ownership, OwnUnit, Unit, UnitInput } from '../records';

/** What the economics editor holds, under the names of the record's fields. */
export function economicsDraft({ type, unit }: OwnUnit) {
  return {
    // A trailer has no ownership of its own, and is always laid out like a truck on a loan.
    ownership: (type === 'truck' ? unit.ownership || 'owned' : 'loan') as Ownership,
    /** Not stored: the record always holds a month's payment. */
    billed: 'per_month' as 'per_month' | 'per_week',
    purchase_price_cents: centsText(unit.purchase_price_cents),
    purchase_date: unit.purchase_date ?? '',
    loan_balance_cents: centsText(unit.loan_balance_cents),
    loan_monthly_payment_cents: centsText(unit.loan_monthly_payment_cents),
    loan_apr_bps: unit.loan_apr_bps ? String(unit.loan_apr_bps / 100) : '',
    loan_payoff_on: unit.loan_payoff_on ?? '',
    lienholder: unit.lienholder ?? '',
  };
}

export type EconomicsDraft = ReturnType<typeof economicsDraft>;

/** Which fields an ownership has. The others are hidden, keep what was typed, and are cleared by a save. */
export function fieldsOf(ownership: Ownership) {
  const isLeased = ownership === 'lease' || ownership === 'rent';
  return { isLeased, hasPurchase: !isLeased, hasLoan: ownership === 'loan', hasPayment: ownership !== 'owned' };
}

export function economicsMistakes(draft: EconomicsDraft, t: Translate) {
  const { hasPurchase, hasLoan, hasPayment } = fieldsOf(draft.ownership);
  const checks = {
    purchase_price_cents: hasPurchase && checkAmount,
    purchase_date: hasPurchase && checkDate,
    loan_balance_cents: hasLoan && checkAmount,
    loan_monthly_payment_cents: hasPayment && checkAmount,
    loan_apr_bps: hasLoan && checkRate,
    loan_payoff_on: hasPayment && checkDate,
  };
  return mistakesIn(draft, checks, t);
}

/** The body for a draft without mistakes. */
export function economicsBody(draft: EconomicsDraft, { type, unit }: OwnUnit): UnitInput {
  const { isLeased, hasPurchase, hasLoan, hasPayment } = fieldsOf(draft.ownership);
  // A stored 0, such as a loan without interest, shows as an empty field and must not come back as none.
  const orZero = (name: keyof EconomicsDraft & keyof Unit, typed: number | null) =>
    typed ?? (unit[name] === 0 ? 0 : null);
  const cents = (name: `${string}_cents` & keyof EconomicsDraft) => orZero(name, dollarsToCents(draft[name]));
  const payment = hasPayment ? cents('loan_monthly_payment_cents') : null;
  const isWeekly = isLeased && draft.billed === 'per_week';
  return {
    unit_number: unit.unit_number ?? '',
    purchase_price_cents: hasPurchase ? cents('purchase_price_cents') : null,
    purchase_date: (hasPurchase && draft.purchase_date.trim()) || null,
    loan_balance_cents: hasLoan ? cents('loan_balance_cents') : null,
    loan_monthly_payment_cents: payment && isWeekly ? Math.round((payment * 52) / 12) : payment,
    loan_apr_bps: hasLoan ? orZero('loan_apr_bps', roundedRate(draft.loan_apr_bps)) : null,
    loan_payoff_on: (hasPayment && draft.loan_payoff_on.trim()) || null,
    lienholder: (hasPayment && draft.lienholder.trim()) || null,
    ...(type === 'truck' && { ownership: draft.ownership }),
  };
}

/** What the user changed since the editor opened, laid over the latest record. */
export function economicsUpdate(draft: EconomicsDraft, opened: OwnUnit, latest: OwnUnit): UnitInput {
  const changes = changedFields(economicsBody(draft, opened), economicsBody(economicsDraft(opened), opened));
  const now = economicsDraft(latest);
  return { ...economicsBody({ ...now, ownership: changes.ownership ?? now.ownership }, latest), ...changes };
}
