/*
 * Lets a driver ask the owner for an advance. The typed amount is turned into cents both to decide
 * whether the form is complete and to build the request, so the two can't disagree. A successful
 * send empties the form; a failed one goes through explain, which puts the message at a field or
 * in a banner.
 */
import { ApiError } from '@/core/api/errors';
import { type FormErrors, refusalIn } from '@/core/form/failures';
import { useForm } from '@/core/form/useForm';
import { useRequestAdvance } from '@/features/office/mutations';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, colors, dollarsToCents, layout, parseAmount, TextField } from '@/kit';

/**
 * Ten dollars: "9.99" gives 999 cents and keeps the button disabled, "10" gives 1000 and passes.
 */
const SMALLEST_CENTS = 1000;
const EMPTY = { amount: '', reason: '' };

/**
 * Text that gives no amount counts as 0, which is below the minimum, so it can never be sent.
 */
const centsIn = (amount: string) => dollarsToCents(amount) ?? 0;

/** `isWaiting`: the owner has yet to answer an earlier request. */
export function AdvanceForm({ isWaiting }: { isWaiting: boolean }) {
  const { t } = useTexts();
  const { mutateAsync: request } = useRequestAdvance();

  // The server names the amount amount_cents while the form calls it amount, hence the mapping.
  // The banner appears only when neither field was named, and falls back to a general text when
  // the failure holds no refusal.
  function explain(failure: unknown): FormErrors<keyof typeof EMPTY> {
    const named = (field: string) => (failure instanceof ApiError ? failure.fieldError(field) : undefined);
    const errors = { amount: named('amount_cents'), reason: named('reason') };
    return errors.amount || errors.reason ? errors : { banner: refusalIn(failure) ?? t('advance.failed') };
  }

  const form = useForm({
    initial: EMPTY,
    isComplete: ({ amount }) => !isWaiting && centsIn(amount) >= SMALLEST_CENTS,
    send: async ({ amount, reason }): Promise<void> => {
      // A reason of nothing but spaces goes out as null. The form is emptied only after this
      // resolves, so a rejected request leaves the typed text in place.
      await request({ amountCents: centsIn(amount), reason: reason.trim() || null });
      form.set(EMPTY);
    },
    title: t('advance.title'),
    dialog: 'common.error',
    explain,
  });
  // Fields are locked during a send too, so text typed meanwhile isn't wiped when the form is
  // emptied.
  const readOnly = isWaiting || form.isBusy;

  return (
    <Card style={layout.stack}>
      <AppText variant="caption">{t('advance.hint')}</AppText>
      <TextField
        {...form.field('amount', 'reason')}
        label={t('advance.amount')}
        placeholder="300.00"
        keyboardType="decimal-pad"
        readOnly={readOnly}
        error={parseAmount(form.values.amount) === 'unreadable' ? t('earnings.goalInvalid') : form.errors.amount}
      />
      <TextField {...form.field('reason')} label={t('advance.reason')} readOnly={readOnly} />
      {isWaiting ? (
        <AppText variant="bodyStrong" color={colors.warning}>
          {t('advance.waiting')}
        </AppText>
      ) : (
        <Button label={t('advance.send')} onPress={form.submit} disabled={!form.canSend} loading={form.isBusy} />
      )}
    </Card>
  );
}
