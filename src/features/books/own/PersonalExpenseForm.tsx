/*
 * Shows the form for an expense in the user's own books and hands the finished draft to the outbox
 * through `useSubmitPersonalExpense`. `offer` says which categories and trucks can be chosen;
 * `useExpenseForm` holds the draft against it, and the fields below read and change that draft. A
 * company driver gets personal categories alone, so the business kind leads to the company's form
 * instead, and a lumper leads everybody to the lumper form.
 */
import { useState } from 'react';
import { useCapabilities } from '@/core/session/capabilities';
import { useSession } from '@/core/session/useSession';
import { useTrailers, useTrucks } from '@/features/equipment/queries';
import { useTexts } from '@/i18n/i18n';
import { amountOrDash, Button, type ChoiceOption } from '@/kit';
import { EXPENSES_PATH } from '../expenses/api';
import { ExpenseFields } from '../form/ExpenseFields';
import { type ExpenseKind, inKind, newDraft, type Offer, spendingIn } from '../form/expenseDraft';
import { FormPage } from '../form/FormPage';
import { LabelledChips } from '../form/LabelledChips';
import { centsIn } from '../form/typed';
import { LUMPER_FORM, useExpenseForm } from '../form/useExpenseForm';
import { fromTo } from '../texts';
import { PERSONAL_EXPENSES_PATH } from './api';
import {
  businessCategoriesFor,
  OWN_EXPENSE_CATEGORIES,
  personalCategoryIcon,
  personalCategoryLabel,
} from './categories';
import { usePersonalLoads } from './lists';
import { useSubmitPersonalExpense } from './submit';

/**
 * The chips show the first twelve loads of the server's list.
 */
const MOST_LOADS = 12;

/**
 * Without the right to manage equipment both lists come out empty, which also hides the unit chips
 * and leaves `offer.trucks` empty. The same holds until the queries have answered.
 */
function useUnitsOnOffer() {
  const { canManageEquipment } = useCapabilities();
  const offered = (units: { ulid: string; unit_number: string | null }[] = []): ChoiceOption[] =>
    canManageEquipment ? units.map(({ ulid, unit_number }) => ({ value: ulid, label: unit_number || '—' })) : [];
  return { trucks: offered(useTrucks().data?.data), trailers: offered(useTrailers().data?.data) };
}

/**
 * `startsPersonal` matters just to a user outside company mode, since a company driver starts with
 * the personal kind anyway.
 */
type PersonalExpenseFormProps = {
  startsPersonal: boolean;
  /** The company's load that the expense was begun for, or empty: it belongs to the forms that this one leads to. */
  companyLoad: string;
};

/** An expense for the user's own books. A company driver keeps only personal spending there. */
export function PersonalExpenseForm({ startsPersonal, companyLoad }: PersonalExpenseFormProps) {
  const { t, language } = useTexts();
  const { mode } = useSession();
  // Who joins a company while the form is open still enters an expense of their own. Who leaves one stays in this form,
  // since the company's is closed to them.
  const [wasCompany] = useState(mode === 'company');
  // `wasCompany` keeps the value of the first render. With false it stays false after joining;
  // with true it follows `mode`, so leaving the company brings in the business categories.
  const isCompany = wasCompany && mode === 'company';
  const { expenseCategorySet } = useCapabilities();
  const { submit } = useSubmitPersonalExpense();
  const { trucks, trailers } = useUnitsOnOffer();
  // Not those that wait in the outbox: the server would refuse the link, and the expense with it.
  const loads = (usePersonalLoads().read.data?.data ?? []).slice(0, MOST_LOADS);

  // For a company driver the `business` key is missing altogether, so code that reads
  // `offer.categories` by kind must allow for undefined.
  const offer: Offer = {
    categories: {
      personal: OWN_EXPENSE_CATEGORIES,
      ...(!isCompany && { business: businessCategoriesFor(expenseCategorySet) }),
    },
    trucks: trucks.map(({ value }) => value),
  };
  const form = useExpenseForm({
    path: PERSONAL_EXPENSES_PATH,
    initial: newDraft(isCompany || startsPersonal ? 'personal' : 'business'),
    offer,
    needsReceipt: false,
    // The draft has one `unit` for trucks and trailers alike. Looking it up in both lists tells
    // which it is: a unit found among the trucks gives its `truckUlid` and a null `trailerUlid`.
    // An empty unit, or one no longer on offer, gives null for both.
    save: (draft) => {
      const chosenAmong = (units: ChoiceOption[]) => units.find(({ value }) => value === draft.unit)?.value ?? null;
      const links = { truckUlid: chosenAmong(trucks), trailerUlid: chosenAmong(trailers) };
      return submit({ ...spendingIn(draft), personalLoadUlid: draft.load || null, ...links });
    },
  });
  const { kind, amount, load, unit } = form.values;
  // Used for the label of the button alone; what is saved comes from `spendingIn(draft)`.
  const cents = centsIn(amount);
  // What goes along to the next form: the load this form was opened with for a company driver, the
  // load picked in the chips for others. An empty string becomes null.
  const linked = { load: (isCompany ? companyLoad : load) || null };
  // Its empty value is how the draft says "no link", and `save` turns that into null.
  const none = { value: '', label: t('expenses.loadNone') };

  // For a company driver a change of kind leaves this form. For others it stays one draft, and
  // `inKind` gets the offer to fit the draft to the new kind.
  const changeKind = (chosen: ExpenseKind) => {
    if (isCompany) form.continueIn(EXPENSES_PATH, { pathname: '/expenses/new', params: linked });
    else form.set((draft) => inKind(draft, chosen, offer));
  };

  const footer = (
    <Button
      label={
        cents > 0 ? t('expenses.form.saveAmount', { amount: amountOrDash(cents, language) }) : t('personal.saveExpense')
      }
      onPress={form.submit}
      loading={form.isBusy}
      testID="expense-submit"
    />
  );

  // The load and unit chips belong to business spending and are left out when there is nothing to
  // pick from, rather than shown with "none" alone.
  return (
    <FormPage title={t('personal.newExpense')} isSending={form.isBusy} footer={footer}>
      <ExpenseFields
        form={form}
        company={isCompany}
        categories={(offer.categories[kind] ?? []).map((value) => ({
          value,
          label: personalCategoryLabel(value, t),
          icon: personalCategoryIcon(value),
        }))}
        onKind={changeKind}
        onLumper={() => form.continueIn(LUMPER_FORM, { pathname: '/lumpers/new', params: linked })}
      >
        {kind === 'business' && loads.length > 0 ? (
          <LabelledChips
            label={t('personal.linkLoad')}
            options={[
              none,
              ...loads.map((row) => ({ value: row.ulid, label: fromTo(row.origin, row.destination) || '—' })),
            ]}
            value={load}
            onChange={(chosen) => form.set({ load: chosen })}
          />
        ) : null}
        {kind === 'business' && trucks.length + trailers.length > 0 ? (
          <LabelledChips
            label={t('expenses.linkUnit')}
            options={[none, ...trucks, ...trailers]}
            value={unit}
            onChange={form.change('unit')}
          />
        ) : null}
      </ExpenseFields>
    </FormPage>
  );
}
