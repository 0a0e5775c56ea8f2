import { useEffect, useEffectEvent } from 'react';
import { leaveDraftFor } from '@/core/form/recoveredPhotos';
import type { Address } from '@/core/screen/address';
import { useRouter } from '@/core/screen/useRouter';
import { type ExpenseDraft, type Fillable, type Offer, withReading } from './expenseDraft';
import { type ReceiptFields, useReceiptScan } from './receiptScan';
import { amountMistake } from './typed';
import { useEntryForm } from './useEntryForm';
import { useNameInCompany, usePhoto } from './usePhoto';

/** Names the lumper's form, which an expense can be continued in. */
export const LUMPER_FORM = 'lumper';

type ExpenseFormOptions = {
  /** Where the form's expenses go; their receipts are read below it. */
  path: string;
  initial: ExpenseDraft;
  offer: Offer;
  needsReceipt: boolean;
  /** With the id of the reading that stands behind the fields, if one does. */
  save: (draft: ExpenseDraft, extractionUlid: string | null) => Promise<void>;
};

/** What the form of a company expense and that of an own one share: the receipt, its reading, and the fields. */
export function useExpenseForm({ path, initial, offer, needsReceipt, save }: ExpenseFormOptions) {
  const { state: scan, scan: startReading, reset } = useReceiptScan(`${path}/extract-receipt`);
  const form = useEntryForm<ExpenseDraft>({
    initial,
    mistakesIn: ({ amount, receipt }) => ({
      amount: amountMistake(amount),
      receipt: needsReceipt && !receipt && 'expenses.receiptRequired',
    }),
    photosIn: ({ receipt }) => [receipt],
    save: (draft) => save(draft, scan.status === 'filled' ? scan.extractionUlid : null),
  });
  const { values, set, errors, setErrors } = form;
  const router = useRouter();

  // The answer may take a while: it must not fill what was changed since, nor choose what is no longer offered.
  const fill = useEffectEvent((fields: ReceiptFields) => set((draft) => withReading(draft, fields, offer)));
  useEffect(() => {
    if (scan.status === 'filled') fill(scan.fields);
  }, [scan]);

  // A recovered receipt stays with the load that it was taken for, whichever load the form is opened from now.
  const restore = (kept: ExpenseDraft) => set({ ...kept, load: kept.load || initial.load });
  const nameOf = useNameInCompany();
  const sources = usePhoto(nameOf(path), values, restore, (receipt) => {
    set({ receipt });
    setErrors((before) => ({ ...before, receipt: undefined }));
    void startReading(receipt);
  });

  /** A change by the user's own hand. */
  const change = (name: keyof Fillable) => (value: string) =>
    set(({ touched }) => ({ [name]: value, touched: touched.includes(name) ? touched : [...touched, name] }));

  /** Puts another form in the place of this one: that of the other expenses, or the lumper's. What both have goes along. */
  const continueIn = (target: string, address: Address) => {
    const { company, amount, date, vendor, notes, receipt, touched } = values;
    const shared = { amount, vendor, notes, receipt };
    const expense = { ...shared, date, touched: touched.filter((name) => name !== 'category' && name !== 'unit') };
    leaveDraftFor(nameOf(target), target === LUMPER_FORM ? { ...shared, company } : expense);
    form.letGo({ keepsFiles: true });
    router.replace(address);
  };

  return {
    ...form,
    change,
    continueIn,
    text: (name: 'amount' | 'vendor' | 'notes', next?: 'notes') => ({
      ...form.text(name, next),
      onChangeText: change(name),
    }),
    /** For the `ReceiptCard`. */
    receipt: {
      ...sources,
      receipt: values.receipt,
      scan,
      required: needsReceipt,
      error: errors.receipt,
      onRemove: () => {
        set({ receipt: null });
        reset();
      },
    },
  };
}

export type ExpenseForm = ReturnType<typeof useExpenseForm>;
