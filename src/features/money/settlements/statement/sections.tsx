/*
 * Lists what a statement is made of, one accordion for each section. Earnings and deductions are
 * always there and can't be collapsed: without rows they say so in a line of text, and their
 * headers show the statement's own totals, not a sum of the rows. Fuel and the extra sections
 * disappear when they are empty. The rows come from the helpers in `lines`, except for fuel, which
 * has a list of its own in the statement.
 */
import { Accordion, AppText, colors, dotted, Line, MoneyText, numberFormat } from '@/kit';
import { useMoneyTexts } from '../../shared/useMoneyTexts';
import { deductionBasis, formatRpm, itemsOf, milesLine, tripsOf } from '../lines';
import type { Settlement } from '../records';

type SectionProps = { statement: Settlement };

/**
 * When `trips` is null, `tripsOf` makes the rows from the earnings items; an empty list stays
 * empty. A trip marked `tonu` shows that word in place of its miles and rate.
 */
export function EarningsSection({ statement }: SectionProps) {
  const { t, language } = useMoneyTexts();
  const trips = tripsOf(statement);
  // A missing rate is handed over as `false` and not formatted, whereas a rate of 0 is. The count
  // comes from `paid_loads`, so it needn't equal the number of rows.
  const subtitle = dotted(
    t('statements.tripsCount', { count: statement.paid_loads }),
    t('statements.milesValue', { value: numberFormat(language).format(statement.loaded_miles) }),
    statement.rpm_cents != null && formatRpm(statement.rpm_cents, language),
  );
  return (
    <Accordion
      collapsible={false}
      title={t('statements.earnings')}
      subtitle={subtitle}
      right={<MoneyText cents={statement.gross_cents} />}
    >
      {trips.length === 0 ? <AppText variant="caption">{t('statements.noLoads')}</AppText> : null}
      {trips.map((trip, index) => (
        <Line
          key={trip.id}
          title={trip.label ?? '—'}
          captions={[trip.route]}
          amount={<MoneyText cents={trip.amount_cents} />}
          amountCaption={trip.tonu ? 'TONU' : milesLine(trip.miles, trip.rpm_cents, language)}
          divider={index < trips.length - 1}
        />
      ))}
    </Accordion>
  );
}

/** With the minus sign, whichever way the server signs it. */
const Deducted = ({ cents }: { cents: number }) => <MoneyText cents={cents} negative color={colors.danger} />;

/**
 * Signs the total and each row through `Deducted`, so a total of 0 reads −$0.00 here.
 */
export function DeductionsSection({ statement }: SectionProps) {
  const { t } = useMoneyTexts();
  // The count, the empty text and the rows share this one filtered list and so can't disagree.
  const items = itemsOf(statement.items, 'deductions');
  return (
    <Accordion
      collapsible={false}
      title={t('statements.deductions')}
      subtitle={items.length > 0 ? t('statements.detail.itemsCount', { count: items.length }) : undefined}
      right={<Deducted cents={statement.deductions_cents} />}
    >
      {items.length === 0 ? <AppText variant="caption">{t('statements.noDeductions')}</AppText> : null}
      {items.map((item, index) => (
        <Line
          key={item.id}
          title={item.description}
          captions={deductionBasis(item)}
          amount={<Deducted cents={item.amount_cents} />}
          divider={index < items.length - 1}
        />
      ))}
    </Accordion>
  );
}

/**
 * The header counts the purchases and gives no sum. Amounts have neither a minus sign nor the
 * danger colour, unlike the deductions above. A row's key is its position in the list.
 */
export function FuelSection({ statement: { fuel_purchases: purchases } }: SectionProps) {
  const { t, day } = useMoneyTexts();
  if (purchases.length === 0) return null;
  return (
    <Accordion
      title={t('statements.fuelPurchases')}
      subtitle={t('statements.detail.fuelIncluded')}
      right={<AppText variant="caption">{purchases.length}</AppText>}
    >
      {purchases.map((purchase, index) => (
        <Line
          key={purchases.indexOf(purchase)}
          title={purchase.merchant ?? '—'}
          captions={[
            dotted(day(purchase.date), purchase.place),
            purchase.late_from ? t('statements.earlierWeek') : null,
          ]}
          amount={<MoneyText cents={purchase.amount_cents} />}
          amountCaption={purchase.gallons ? t('statements.gallons', { value: purchase.gallons }) : null}
          divider={index < purchases.length - 1}
        />
      ))}
    </Accordion>
  );
}

/**
 * `section` both filters the items and completes the key of the title, so another member of this
 * union needs a text under `statements.` too. The sign of an amount picks its colour: −300 cents
 * is red, while 400, and also 0, is green.
 */
export function ExtraSection({ statement, section }: SectionProps & { section: 'reimbursements' | 'adjustments' }) {
  const { t } = useMoneyTexts();
  const items = itemsOf(statement.items, section);
  if (items.length === 0) return null;
  return (
    <Accordion defaultOpen title={t(`statements.${section}`)}>
      {items.map(({ id, description, load, amount_cents }, index) => (
        <Line
          key={id}
          title={description}
          captions={[load]}
          amount={<MoneyText cents={amount_cents} color={amount_cents < 0 ? colors.danger : colors.success} />}
          divider={index < items.length - 1}
        />
      ))}
    </Accordion>
  );
}
