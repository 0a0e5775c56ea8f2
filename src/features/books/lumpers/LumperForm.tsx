/*
 * Collects a new lumper payment and submits it with its receipt photo, dated today. `useEntryForm`
 * holds the values and is told how to check them, which photos they contain and how to save them.
 * The phone's position is looked up alongside and fills the address until the driver types one.
 * The company is fixed in the values when the form opens, and the list of loads follows that
 * value, not the session.
 */
import { useSession } from '@/core/session/useSession';
import { useRoadsidePlace } from '@/features/road/roadside/place';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, type ChoiceOption, layout, TextField } from '@/kit';
import type { PickedImage } from '@/media/picked';
import { isoDay } from '../days';
import type { ExpenseLoad } from '../expenses/records';
import { FormPage } from '../form/FormPage';
import { LabelledChips } from '../form/LabelledChips';
import { LoadSelect } from '../form/LoadSelect';
import { NotesField } from '../form/NotesField';
import { ReceiptField } from '../form/ReceiptField';
import { amountMistake, centsIn } from '../form/typed';
import { useEntryForm } from '../form/useEntryForm';
import { LUMPER_FORM } from '../form/useExpenseForm';
import { useNameInCompany, usePhoto } from '../form/usePhoto';
import { useScrollTo } from '../form/useScrollTo';
import { LUMPER_PAYMENT_METHODS } from './entries';
import { PlaceField } from './PlaceField';
import { useLumperLoads } from './queries';
import { useSubmitLumper } from './submit';

/**
 * The string fields hold what was typed; the amount becomes cents only on saving.
 */
type Values = Record<'amount' | 'load' | 'referenceNumber' | 'vendor' | 'paymentMethod' | 'notes', string> & {
  /** The one that pays it back, as the form was opened; null for an own one. */
  company: string | null;
  /** Null until something is typed: the phone's own address stands there meanwhile. */
  address: string | null;
  receipt: PickedImage | null;
};

/**
 * `address` starts as null, not as an empty string, because only null lets the phone's address
 * show through. The company, the load and the payment method are added when the form opens.
 */
const EMPTY = { amount: '', referenceNumber: '', vendor: '', notes: '', address: null, receipt: null };

/** `load` is the ulid of the load that it begins with, or empty; `opened` names it. */
export function LumperForm({ load: firstLoad, opened }: { load: string; opened: ExpenseLoad | undefined }) {
  const { t } = useTexts();
  const submit = useSubmitLumper();
  const { mode, activeCompany } = useSession();
  // Null in personal mode, and also in company mode while no company is active; the lumper is then
  // an own one.
  const company = (mode === 'company' && activeCompany?.ulid) || null;
  const lookup = useRoadsidePlace({ unasked: true });
  const place = lookup.data;
  // Only null falls back to the place found. An address that was cleared is an empty string and
  // stays empty, so the phone's address does not come back while the driver is editing.
  const shown = (address: string | null) => address ?? place?.address ?? '';

  const form = useEntryForm<Values>({
    initial: { ...EMPTY, company, load: firstLoad, paymentMethod: 'comchek' },
    // Each entry is a text key, or false when the field is in order. A reference number of spaces
    // alone counts as missing.
    mistakesIn: ({ amount, referenceNumber, receipt }) => ({
      amount: amountMistake(amount),
      referenceNumber: !referenceNumber.trim() && 'lumper.bolRequired',
      receipt: !receipt && 'expenses.receiptRequired',
    }),
    photosIn: ({ receipt }) => [receipt],
    // `save` uses `loads` and `linked`, which are declared further down. That works because it
    // runs on submitting, after the render has finished; calling it during the render would throw.
    // The check on `receipt` also narrows its type, and nothing is submitted without one.
    // Coordinates are those of the phone even when the address was typed by hand, and null when no
    // place was found.
    save: ({ amount, load, address, receipt, ...typed }) =>
      receipt &&
      submit({
        ...typed,
        amountCents: centsIn(amount),
        expenseDate: isoDay(),
        loadUlid: linked(load) || null,
        loadLabel: loads.find(({ value }) => value === load)?.label ?? null,
        locationAddress: shown(address),
        locationLat: place?.lat ?? null,
        locationLng: place?.lng ?? null,
        receipt,
      }),
  });
  const { values, set, text, errors } = form;
  // Chosen by the company in the values, so the list still fits the entry if the session's company
  // changes while the form is open.
  const loads: ChoiceOption[] = useLumperLoads(values.company ? 'company' : 'personal', opened);
  // A carrier's load is not in the own books: the server would refuse the link, and the lumper with it.
  const linked = (load: string): string => (values.company || loads.some(({ value }) => value === load) ? load : '');
  // Kept values replace those on screen, but an empty load in them gives way to the one this form
  // was opened with.
  const restore = (kept: Values) => set({ ...kept, load: kept.load || firstLoad });
  // Photo sources are tied to this form's name within the company. A picked photo lands in
  // `receipt`, the same value that the checks and `save` read.
  const sources = usePhoto(useNameInCompany()(LUMPER_FORM), values, restore, (receipt) => set({ receipt }));
  // A wrong field above the receipt comes first.
  const page = useScrollTo('end', !errors.amount && !errors.referenceNumber && errors.receipt && errors);

  const footer = <Button label={t('lumper.save')} onPress={form.submit} loading={form.isBusy} />;
  return (
    <FormPage title={t('lumper.add')} isSending={form.isBusy} footer={footer} scrollRef={page}>
      <Card style={layout.stackWide}>
        <TextField
          label={t('lumper.amount')}
          placeholder="$0.00"
          keyboardType="decimal-pad"
          {...text('amount', 'referenceNumber')}
        />
        <LoadSelect loads={loads} value={linked(values.load)} onChange={(load) => set({ load })} />
        <TextField
          label={t('lumper.bol')}
          hint={t('lumper.bolHint')}
          autoCapitalize="characters"
          autoCorrect={false}
          {...text('referenceNumber', 'vendor')}
        />
        <TextField label={t('lumper.company')} placeholder={t('lumper.companyPlaceholder')} {...text('vendor')} />
        <LabelledChips
          label={t('lumper.paidWith')}
          options={LUMPER_PAYMENT_METHODS.map((value) => ({ value, label: t(`lumper.method.${value}`) }))}
          value={values.paymentMethod}
          onChange={(paymentMethod) => set({ paymentMethod })}
        />
        <PlaceField lookup={lookup} value={shown(values.address)} onChange={(address) => set({ address })} />
        <NotesField placeholder={t('lumper.notesPlaceholder')} {...text('notes')} />
        <ReceiptField
          {...sources}
          receipt={values.receipt}
          error={errors.receipt}
          onRemove={() => set({ receipt: null })}
        />
      </Card>
    </FormPage>
  );
}
