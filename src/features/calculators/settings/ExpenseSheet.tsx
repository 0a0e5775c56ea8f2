/*
 * Edits one expense, stored or new, in a sheet. The expense becomes a draft of typed text, which
 * each field replaces with a changed copy. On closing, mistakesIn decides: with a mistake the
 * sheet stays open and marks it, without one expenseOf turns the draft back into an expense, or
 * null, for onDone. Saving itself, and closing the sheet, are left to the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { useTexts } from '@/i18n/i18n';
import { MeasureSwitcher, Select, spacing, TextField } from '@/kit';
import { type CalcExpense, CUSTOM_EXPENSE_KINDS, type ExpenseKind } from '../costs/calcSettings';
import {
  draftOf,
  EXPENSE_PRESETS,
  type ExpenseType,
  expenseOf,
  mistakesIn,
  presetLabel,
  withType,
} from './expenseDraft';
import { SettingsSheet } from './SettingsSheet';

type ExpenseSheetProps = {
  /** Null for a new one. */
  expense: CalcExpense | null;
  /**
   * Matters only for a new expense; a stored one brings its own kind.
   */
  defaultKind: ExpenseKind;
  /** With null when there is nothing to save. */
  onDone: (expense: CalcExpense | null) => void;
  onDelete?: (() => void) | undefined;
};

/** Every way of closing it saves. A started expense that lacks something keeps it open, until mended or given up. */
export function ExpenseSheet({ expense, defaultKind, onDone, onDelete }: ExpenseSheetProps) {
  const { t } = useTexts();
  // Made once, when the sheet mounts, so later renders don't overwrite what was typed. The id of a
  // new expense is set here too and stays the same if saving fails and is tried again.
  const [opened] = useState(() => draftOf(expense, defaultKind, t));
  const [draft, setDraft] = useState(opened);
  // Compares objects, not contents: each edit makes a new draft, so text that was changed and then
  // typed back still counts as unsaved.
  useUnsavedWork(draft !== opened);
  const [wasHeldOpen, setWasHeldOpen] = useState(false);
  // The second argument marks a new expense, which may be closed untouched. A stored one gets no
  // such leniency: emptying its amount holds the sheet open.
  const { lacksType, lacksName, lacksAmount } = mistakesIn(draft, expense === null);
  const isWrong = lacksType || lacksName || lacksAmount;
  // wasHeldOpen never goes back to false. After the first refused closing, errors and the offer to
  // discard appear as soon as something is wrong and vanish once it is mended, without another
  // try.
  const showsErrors = wasHeldOpen && isWrong;
  return (
    <SettingsSheet
      title={expense ? expense.label : t('calcSettings.addCustom')}
      explain={t('calcSettings.customHint')}
      onClose={() => (isWrong ? setWasHeldOpen(true) : onDone(expenseOf(draft)))}
      onDiscard={showsErrors ? () => onDone(null) : undefined}
      onDelete={onDelete}
    >
      <Select<ExpenseType>
        label={t('calcSettings.expenseType')}
        placeholder={t('calcSettings.expenseTypePlaceholder')}
        value={draft.type}
        options={[
          { value: 'custom', label: t('calcSettings.presetCustom') },
          ...EXPENSE_PRESETS.map((preset) => ({ value: preset.key, label: presetLabel(preset, t) })),
        ]}
        onChange={(type) => setDraft(withType(draft, type, t))}
        error={showsErrors && lacksType ? t('calcSettings.expenseTypePlaceholder') : undefined}
        testID="expense-type"
      />
      {draft.type === 'custom' ? (
        <TextField
          label={t('calcSettings.customName')}
          value={draft.name}
          onChangeText={(name) => setDraft({ ...draft, name })}
          error={showsErrors && lacksName ? t('market.my.requiredError') : undefined}
          testID="expense-name"
        />
      ) : null}
      <View style={styles.amountRow}>
        <TextField
          accessibilityLabel={t('expenses.amount')}
          value={draft.amount}
          onChangeText={(amount) => setDraft({ ...draft, amount })}
          error={showsErrors && lacksAmount ? t('expenses.amountInvalid') : undefined}
          keyboardType="decimal-pad"
          placeholder={draft.kind === 'gross_pct' ? '0' : '0.00'}
          containerStyle={styles.amount}
          testID="expense-amount"
        />
        <MeasureSwitcher
          value={draft.kind}
          options={CUSTOM_EXPENSE_KINDS.map((value) => ({ value, label: t(`calcSettings.kind.${value}`) }))}
          onChange={(kind) => setDraft({ ...draft, kind })}
          style={styles.kinds}
        />
      </View>
    </SettingsSheet>
  );
}

const styles = StyleSheet.create({
  // Longer words for the kinds move the switch under the field.
  amountRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: spacing.sm },
  amount: { flexGrow: 1, flexBasis: 100 },
  kinds: { marginTop: 7 },
});
