/*
 * Draws the form for an expense that a company has to approve, and puts the finished expense in
 * the outbox. The options answer supplies the trucks and most loads; useExpenseForm holds the
 * draft and returns the values and errors that ExpenseFields draws. On submit, `save` turns the
 * draft into the input of `submit`, which queues it, so the form waits for the outbox and not for
 * the server. Leaving for a personal expense or the lumper form goes through form.continueIn, with
 * the chosen load as a route parameter.
 */
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import { AppText, amountOrDash, Button, Select } from '@/kit';
import { ExpenseFields } from '../form/ExpenseFields';
import { newDraft, spendingIn } from '../form/expenseDraft';
import { FormPage } from '../form/FormPage';
import { LoadSelect } from '../form/LoadSelect';
import { centsIn } from '../form/typed';
import { LUMPER_FORM, useExpenseForm } from '../form/useExpenseForm';
import { useScrollTo } from '../form/useScrollTo';
import { PERSONAL_EXPENSES_PATH } from '../own/api';
import { EXPENSES_PATH } from './api';
import { categoryIcon, categoryLabel, EXPENSE_CATEGORIES } from './labels';
import { linkableLoads, loadChoices, useExpenseOptions } from './queries';
import type { ExpenseLoad } from './records';
import { useSubmitExpense } from './submit';

/** An expense for the company's approval. `load` is the ulid of the load that it begins with, or empty; `opened` names it. */
export function CompanyExpenseForm({ load, opened }: { load: string; opened: ExpenseLoad | undefined }) {
  const { t, language } = useTexts();
  const company = useSession().activeCompany?.ulid ?? null;
  const { submit } = useSubmitExpense();
  const options = useExpenseOptions().data;
  // Until the options arrive the list holds just `opened`, so the load that the form began with
  // can already be chosen and named.
  const loads = linkableLoads(options, opened);
  const trucks = options?.trucks ?? [];

  const form = useExpenseForm({
    path: EXPENSES_PATH,
    initial: { ...newDraft('business', load), company },
    offer: { categories: { business: EXPENSE_CATEGORIES }, trucks: trucks.map(({ ulid }) => ulid) },
    needsReceipt: true,
    // The draft keeps "none" as an empty string, so `||` is needed: `??` would queue the empty
    // string instead of null. The load number goes along because the waiting row shows it: for L1
    // that is "L-77" and not the ulid.
    save: (draft, extractionUlid) =>
      submit({
        ...spendingIn(draft),
        company: draft.company,
        loadUlid: draft.load || null,
        loadNumber: loads.find(({ ulid }) => ulid === draft.load)?.load_number ?? null,
        truckUlid: draft.unit || null,
        extractionUlid,
      }),
  });
  const { values, errors } = form;
  // More than zero cents puts the sum on the button: "$1,200.5" gives 120050 and "Send $1,200.50
  // for approval". Otherwise the plain label stays, and a press brings up the errors.
  const cents = centsIn(values.amount);
  // The load chosen now, which may differ from the one that the page was opened with.
  const linked = { load: values.load || null };
  // The receipt stands at the top of the page, so its error may be out of sight. The errors object
  // is passed and not the message, because a new object counts as a change even when the message
  // is the same.
  const page = useScrollTo('top', errors.receipt && errors);

  const footer = (
    <>
      <Button
        label={
          cents > 0 ? t('expenses.form.submitAmount', { amount: amountOrDash(cents, language) }) : t('expenses.submit')
        }
        onPress={form.submit}
        loading={form.isBusy}
        testID="expense-submit"
      />
      <AppText variant="caption" align="center">
        {t('expenses.form.goesToOwner')}
      </AppText>
    </>
  );

  return (
    <FormPage title={t('expenses.new')} isSending={form.isBusy} footer={footer} scrollRef={page}>
      <ExpenseFields
        form={form}
        company
        categories={EXPENSE_CATEGORIES.map((value) => ({
          value,
          label: categoryLabel(value, t),
          icon: categoryIcon(value),
        }))}
        onKind={() =>
          form.continueIn(PERSONAL_EXPENSES_PATH, {
            pathname: '/personal/expense-new',
            params: { kind: 'personal', ...linked },
          })
        }
        onLumper={() => form.continueIn(LUMPER_FORM, { pathname: '/lumpers/new', params: linked })}
      >
        <LoadSelect loads={loadChoices(loads)} value={values.load} onChange={(chosen) => form.set({ load: chosen })} />
        {trucks.length > 0 ? (
          <Select
            label={t('expenses.truck')}
            options={[
              { value: '', label: t('expenses.truckNone') },
              ...trucks.map(({ ulid, unit_number }) => ({
                value: ulid,
                label: t('expenses.truckUnit', { unit: unit_number }),
              })),
            ]}
            value={values.unit}
            onChange={form.change('unit')}
            testID="expense-truck"
          />
        ) : null}
      </ExpenseFields>
    </FormPage>
  );
}
