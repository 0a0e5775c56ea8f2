/*
 * Edits the purchase and financing of a unit in a sheet that saves when it closes. The record
 * becomes a draft of texts and choices, which `useSheetForm` holds and checks; the chosen
 * ownership decides which fields are laid out. Typing and choosing only change the draft. On
 * closing, `save` reads the newest record and sends the user's changes laid over it.
 */
import { useState } from 'react';
import { TypedDateField } from '@/core/form/TypedDateField';
import { useTexts } from '@/i18n/i18n';
import { AppText, ChoiceChips, FieldRow, Select, TextField } from '@/kit';
import { costUnitLabel } from '../costs/costUnits';
import { CostSheet } from '../editing/CostSheet';
import { AMOUNT_INPUT } from '../editing/typedFields';
import { useSheetForm } from '../editing/useSheetForm';
import { ownershipLabel } from '../labels';
import { useUnitWrite } from '../mutations';
import { useLatestUnit } from '../queries';
import { OWNERSHIPS, type OwnUnit } from '../records';
import { type EconomicsDraft, economicsDraft, economicsMistakes, economicsUpdate, fieldsOf } from './economicsDraft';

/**
 * A weekly amount is converted on saving: 100.00 a week is 10,000 cents, times 52 / 12, so 43,333
 * a month. The next opening starts at `per_month` with that figure.
 */
const BILLING = ['per_month', 'per_week'] as const;

/**
 * Leaves out the two values that are chosen from options, so that `field` accepts only names whose
 * value is typed.
 */
type TextName = Exclude<keyof EconomicsDraft, 'ownership' | 'billed'>;

/** How a unit was bought or is leased. Every opening starts from its record. */
export function EconomicsEditor({ own, onClosed }: { own: OwnUnit; onClosed: () => void }) {
  const { t } = useTexts();
  const { mutateAsync: update } = useUnitWrite(own.type, own.unit.ulid);
  const latest = useLatestUnit(own.unit.ulid);
  // Stays the record that the draft began with, even when `own` is refreshed while the sheet is
  // open. Compared with a newer record, an untouched field would look like a change, and its old
  // value would overwrite the new one.
  const [opened] = useState(own);
  const form = useSheetForm({
    title: t('equipment.section.costs'),
    initial: economicsDraft(own),
    check: (draft) => economicsMistakes(draft, t),
    save: async (draft) => {
      // Read just before writing, so that fields the user left alone keep what was saved elsewhere
      // in the meantime. If this read rejects, `update` isn't reached and the form gets the
      // failure.
      const now: OwnUnit =
        own.type === 'truck' ? { ...own, unit: await latest.truck() } : { ...own, unit: await latest.trailer() };
      await update(economicsUpdate(draft, opened, now));
    },
    onClosed,
  });
  // Follows the draft, not the record, so the layout changes with the chip. A trailer's draft
  // holds 'loan', which gives it the loan fields without any chips.
  const { isLeased, hasLoan, hasPayment } = fieldsOf(form.values.ownership);

  // Called as a function and not used as a component: a component type created in each render
  // would remount the input and lose its focus. The order of the props counts, as those after
  // `form.field(name)` replace what it returns.
  const field = (name: TextName, label: string, input = {}, Field = TextField) => (
    // Which field comes next depends on the layout, so the return key only puts the keyboard away.
    <Field
      label={label}
      {...input}
      {...form.field(name)}
      returnKeyType="done"
      onSubmitEditing={undefined}
      testID={`economics-${name}`}
    />
  );
  // These elements are made once and placed in whichever layout applies. The layouts for owned,
  // loan and lease exclude each other, so none appears twice, and the typed text survives a switch
  // because the form holds it.
  const price = field('purchase_price_cents', t('equipment.economics.purchasePrice'), AMOUNT_INPUT);
  const purchased = field('purchase_date', t('equipment.economics.purchaseDate'), {}, TypedDateField);
  const payoff = field('loan_payoff_on', t('equipment.economics.payoff'), {}, TypedDateField);
  const paymentLabel = t(isLeased ? 'equipment.economics.leasePayment' : 'equipment.economics.monthlyPayment');
  const payment = field('loan_monthly_payment_cents', paymentLabel, AMOUNT_INPUT);

  return (
    <CostSheet title={t('equipment.section.costs')} explain={t('equipment.economics.editExplain')} {...form.sheet}>
      {own.type === 'truck' ? (
        <>
          <AppText variant="label">{t('equipment.economics.ownership')}</AppText>
          <ChoiceChips
            label={t('equipment.economics.ownership')}
            value={form.values.ownership}
            options={OWNERSHIPS.map((value) => ({ value, label: ownershipLabel(value, t) }))}
            onChange={(ownership) => form.set({ ownership })}
            testID="economics-ownership"
          />
        </>
      ) : null}
      {hasPayment ? null : (
        <FieldRow>
          {price}
          {purchased}
        </FieldRow>
      )}
      {hasLoan ? (
        <>
          <FieldRow>
            {price}
            {field('loan_balance_cents', t('equipment.economics.loanBalance'), AMOUNT_INPUT)}
          </FieldRow>
          <FieldRow>
            {payment}
            {field('loan_apr_bps', t('equipment.economics.apr'), AMOUNT_INPUT)}
          </FieldRow>
          <FieldRow>
            {purchased}
            {payoff}
          </FieldRow>
        </>
      ) : null}
      {isLeased ? (
        <>
          <FieldRow>
            {payment}
            <Select
              label={t('equipment.economics.payEvery')}
              value={form.values.billed}
              options={BILLING.map((value) => ({ value, label: costUnitLabel(value, t) }))}
              onChange={(billed) => form.set({ billed })}
              testID="economics-billed"
            />
          </FieldRow>
          {payoff}
        </>
      ) : null}
      {hasPayment
        ? field('lienholder', t(isLeased ? 'equipment.economics.lessor' : 'equipment.economics.lienholder'))
        : null}
    </CostSheet>
  );
}
