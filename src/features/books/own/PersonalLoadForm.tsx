/*
 * Shows the form for a load in the user's own books. `useEntryForm` keeps the values as typed
 * text, `mistakesIn` judges that text, and `save` turns it into cents and miles for
 * `useSubmitPersonalLoad`. Status, broker, deadhead miles and notes sit in a section that starts
 * closed, so the button goes through the local `save`, which opens that section when a mistake is
 * hidden there.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { TypedDateField } from '@/core/form/TypedDateField';
import { checkDate } from '@/core/form/typedDate';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Button,
  Card,
  ChevronDown,
  ChevronUp,
  colors,
  dollarsToCents,
  FieldRow,
  layout,
  TextField,
  Touchable,
} from '@/kit';
import { isoDay } from '../days';
import { FormPage } from '../form/FormPage';
import { LabelledChips } from '../form/LabelledChips';
import { NotesField } from '../form/NotesField';
import { centsIn, milesIn, milesMistake } from '../form/typed';
import { useEntryForm } from '../form/useEntryForm';
import { personalStatusLabel } from './categories';
import { LOAD_STATUSES, type LoadStatus } from './records';
import { useSubmitPersonalLoad } from './submit';

/**
 * All strings, since the fields hold what was typed; numbers first appear in `save`. Its type also
 * gives the form most of its field names, so a new text field starts here.
 */
const EMPTY = { origin: '', destination: '', rate: '', miles: '', brokerOrCarrier: '', deadhead: '', notes: '' };
/**
 * Shared by the two fields for miles. It is spread before `form.text`, so the form's own props win
 * if both set one.
 */
const MILES = { placeholder: '0', keyboardType: 'number-pad' } as const;

export function PersonalLoadForm() {
  const { t } = useTexts();
  const { submit } = useSubmitPersonalLoad();
  const [isOpen, setIsOpen] = useState(false);
  // A load counts as delivered today unless changed. The status is saved even if the section that
  // shows it was never opened.
  const form = useEntryForm<typeof EMPTY & { loadDate: string; status: LoadStatus }>({
    initial: { ...EMPTY, loadDate: isoDay(), status: 'delivered' },
    // Each key is the field that its mistake belongs to, and a falsy value means none. The rate is
    // refused when `dollarsToCents` gives null for it. Origin, destination, broker and notes are
    // not checked.
    mistakesIn: ({ rate, miles, loadDate, deadhead }) => ({
      rate: dollarsToCents(rate) === null && 'personal.rateInvalid',
      miles: milesMistake(miles),
      loadDate: checkDate(loadDate),
      deadhead: milesMistake(deadhead),
    }),
    // The three texts that stand for numbers are taken out and converted; the rest, with date and
    // status, goes on unchanged under the same names.
    save: ({ rate, miles, deadhead, ...load }) =>
      submit({ ...load, rateCents: centsIn(rate), totalMiles: milesIn(miles), deadheadMiles: milesIn(deadhead) }),
  });
  const Chevron = isOpen ? ChevronUp : ChevronDown;

  // Deadhead is the one checked field inside the closed section. Another field there that can be
  // wrong needs the same test here.
  const save = () => {
    // An error in the closed section would stop the save unseen.
    if (milesMistake(form.values.deadhead)) setIsOpen(true);
    // Runs with or without a mistake, because the form itself decides whether to save and which
    // errors to show.
    form.submit();
  };

  // The second name given to `form.text` is the field that follows on the screen, so moving a
  // field means changing these pairs too. Closing the section removes its fields, but what was
  // typed lives in `form` and comes back when it opens again.
  return (
    <FormPage
      title={t('personal.newLoad')}
      isSending={form.isBusy}
      footer={<Button label={t('personal.saveLoad')} onPress={save} loading={form.isBusy} />}
    >
      <Card style={layout.stackWide}>
        <FieldRow>
          <TextField
            label={t('personal.origin')}
            placeholder={t('personal.originPlaceholder')}
            {...form.text('origin', 'destination')}
          />
          <TextField
            label={t('personal.destination')}
            placeholder={t('personal.destinationPlaceholder')}
            {...form.text('destination', 'rate')}
          />
        </FieldRow>
        <FieldRow>
          <TextField
            label={t('personal.rate')}
            placeholder={t('personal.ratePlaceholder')}
            keyboardType="decimal-pad"
            {...form.text('rate', 'miles')}
          />
          <TextField label={t('personal.miles')} {...MILES} {...form.text('miles')} />
        </FieldRow>
        <TypedDateField label={t('personal.loadDate')} {...form.text('loadDate')} />
        <Touchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={[layout.row, styles.more]}>
          <AppText variant="bodyStrong" color={colors.accentPurple} style={layout.fill}>
            {t('personal.moreOptions')}
          </AppText>
          <Chevron size={20} color={colors.accentPurple} />
        </Touchable>
        {isOpen ? (
          <>
            <LabelledChips
              label={t('personal.statusLabel')}
              options={LOAD_STATUSES.map((value) => ({ value, label: personalStatusLabel(value, t) }))}
              value={form.values.status}
              onChange={(status) => form.set({ status })}
            />
            <TextField label={t('personal.broker')} {...form.text('brokerOrCarrier', 'deadhead')} />
            <TextField label={t('personal.deadhead')} {...MILES} {...form.text('deadhead', 'notes')} />
            <NotesField label={t('personal.notes')} {...form.text('notes')} />
          </>
        ) : null}
      </Card>
    </FormPage>
  );
}

/**
 * Keeps the line that opens the section tall enough to tap.
 */
const styles = StyleSheet.create({ more: { minHeight: 44 } });
