/*
 * Lays out the fields that the expense forms share, in two cards: kind and receipt first, then the
 * details. The values and their handlers come from `form`, so nothing is stored here. The parent
 * supplies what differs: the categories, the link fields as children, and where the switch and the
 * lumper link lead.
 */
import type { ReactNode } from 'react';
import { useTexts } from '@/i18n/i18n';
import { Card, colors, LinkCard, layout, Package, TextField } from '@/kit';
import { AmountField } from './AmountField';
import { CategoryGrid, type CategoryOption } from './CategoryGrid';
import { DatePick } from './DatePick';
import { ExpenseKindSwitch } from './ExpenseKindSwitch';
import type { ExpenseKind } from './expenseDraft';
import { NotesField } from './NotesField';
import { ReceiptCard } from './ReceiptCard';
import type { ExpenseForm } from './useExpenseForm';

type ExpenseFieldsProps = {
  form: ExpenseForm;
  /**
   * Only changes the wording of the kind switch.
   */
  company: boolean;
  categories: CategoryOption[];
  /**
   * The switch reports here and doesn't write to the draft. CompanyExpenseForm answers by opening
   * the personal form with what was entered.
   */
  onKind: (kind: ExpenseKind) => void;
  /**
   * Reached from a link that shows only while the category is "lumper". Choosing that category
   * alone doesn't leave the form.
   */
  onLumper: () => void;
  /** The fields that link the expense to a load or a unit. */
  children: ReactNode;
};

/** The cards of both expense forms. */
export function ExpenseFields({ form, company, categories, onKind, onLumper, children }: ExpenseFieldsProps) {
  const { t } = useTexts();
  const { kind, category, date } = form.values;
  return (
    <>
      <Card style={layout.stack}>
        <ExpenseKindSwitch value={kind} onChange={onKind} company={company} />
        <ReceiptCard {...form.receipt} />
      </Card>
      <Card style={layout.stackWide}>
        <AmountField {...form.text('amount')} />
        <CategoryGrid options={categories} value={category} onChange={form.change('category')} />
        {category === 'lumper' ? (
          <LinkCard
            icon={<Package size={20} color={colors.accentPurple} />}
            title={t('expenses.form.lumperTitle')}
            style={{ backgroundColor: colors.indigoTint }}
            caption={t('expenses.form.lumperHint')}
            onPress={onLumper}
          />
        ) : null}
        <DatePick value={date} onChange={form.change('date')} />
        {children}
        <TextField
          label={t('expenses.vendor')}
          placeholder={t('expenses.form.vendorPlaceholder')}
          {...form.text('vendor', 'notes')}
        />
        <NotesField {...form.text('notes')} />
      </Card>
    </>
  );
}
