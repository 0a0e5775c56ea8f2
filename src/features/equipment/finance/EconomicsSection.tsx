/*
 * Shows the stored purchase and financing figures of a unit, or a caption when there are none,
 * with a button that opens the editor. `EconomicsSection` decides between the two and mounts the
 * editor only while editing, so each opening builds a fresh draft from the current record.
 * `Details` formats the figures, with a dash for what is missing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, amountOrDash, Button, Card, FieldRow, formatDate, layout, MoneyText, numberFormat } from '@/kit';
import { SpecRow } from '../dvir/SpecRow';
import { ownershipLabel } from '../labels';
import type { OwnUnit } from '../records';
import { EconomicsEditor } from './EconomicsEditor';

/**
 * Ownership isn't among these, so a truck with nothing but an ownership still gets the caption for
 * an empty section.
 */
const DETAILS = [
  'purchase_price_cents',
  'loan_balance_cents',
  'loan_monthly_payment_cents',
  'loan_apr_bps',
  'purchase_date',
  'loan_payoff_on',
  'lienholder',
] as const;

/** The purchase and the loan or lease of a unit. */
export function EconomicsSection({ own }: { own: OwnUnit }) {
  const { t } = useTexts();
  const [isEditing, setIsEditing] = useState(false);
  // Null and an empty text count as missing, but a stored 0 is a detail: a loan at 0 percent alone
  // is enough to show the rows.
  const hasDetails = DETAILS.some((field) => (own.unit[field] ?? '') !== '');
  return (
    <Card style={layout.stack} testID="economics">
      {hasDetails ? <Details own={own} /> : <AppText variant="caption">{t('equipment.economics.empty')}</AppText>}
      <Button
        variant="secondary"
        label={t('equipment.economics.edit')}
        onPress={() => setIsEditing(true)}
        testID="economics-edit"
      />
      {isEditing ? <EconomicsEditor own={own} onClosed={() => setIsEditing(false)} /> : null}
    </Card>
  );
}

function Details({ own: { type, unit } }: { own: OwnUnit }) {
  const { t, language } = useTexts();
  // Equity needs both price and balance: 100,000 and 25,000 cents give 75,000. The rate is in
  // hundredths of a percent, so 750 is shown as 7.5, and a rate of 0 is shown as a number, not as
  // a dash.
  const { purchase_price_cents: price, loan_balance_cents: balance, loan_apr_bps: apr } = unit;
  return (
    <>
      <FieldRow>
        <Metric label={t('equipment.economics.purchasePrice')} cents={price} />
        <Metric label={t('equipment.economics.loanBalance')} cents={balance} />
      </FieldRow>
      {type === 'truck' ? (
        <Row label={t('equipment.economics.ownership')} value={ownershipLabel(unit.ownership, t)} />
      ) : null}
      {price != null && balance != null ? (
        <Row label={t('equipment.economics.equity')} value={amountOrDash(price - balance, language)} />
      ) : null}
      <Row
        label={t('equipment.economics.monthlyPayment')}
        value={amountOrDash(unit.loan_monthly_payment_cents, language)}
      />
      <Row
        label={t('equipment.economics.apr')}
        value={apr == null ? '—' : `${numberFormat(language).format(apr / 100)}%`}
      />
      <Row label={t('equipment.economics.payoff')} value={formatDate(unit.loan_payoff_on, language)} />
      <Row label={t('equipment.economics.lienholder')} value={unit.lienholder || '—'} />
    </>
  );
}

/**
 * Only a missing amount gives the dash; 0 cents is shown as money.
 */
const Metric = ({ label, cents }: { label: string; cents: number | null }) => (
  <View>
    <AppText variant="caption">{label}</AppText>
    {cents == null ? <AppText variant="h2">—</AppText> : <MoneyText cents={cents} variant="h2" />}
  </View>
);

const Row = (row: { label: string; value: string }) => <SpecRow {...row} lines={1} />;
