/*
 * Lists a reading's lines by kind, lets their amounts be corrected or lines be removed, and warns
 * while they don't fit the net pay. The lines belong to the form: a row changes them through
 * `set`, and the new list comes back as a prop, from which the mismatch is worked out again.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  colors,
  dollarsToCents,
  dotted,
  FormError,
  formatCents,
  IconButton,
  layout,
  spacing,
  type TapBin,
  TextField,
  useBins,
  X,
} from '@/kit';
import { fromTo } from '../texts';
import { statementMismatch } from './rules';
import { type EditedLine, isUnreadable, linesIn } from './statementValues';
import type { StatementFormState } from './useStatementForm';

/**
 * Also the order of the groups on the screen.
 */
const KINDS = ['load', 'deduction', 'addition'] as const;

type Editing = Pick<StatementFormState, 'set'>;
type RowProps = Editing & { edited: EditedLine; tapBin: TapBin };

/** The lines of a reading, to be checked against the net pay. */
export function StatementLines({ lines, net, set }: Editing & { lines: EditedLine[]; net: string }) {
  const { t, language } = useTexts();
  const tapBin = useBins(lines.length);
  // Compares the edited amounts with the net as typed. Null means there is nothing to report;
  // otherwise the message drops the sign, so too much and too little read alike.
  const mismatch = statementMismatch(linesIn(lines), dollarsToCents(net));
  return (
    <Card style={layout.stack}>
      <FormError
        // Worked out anew with each digit: read out, it would talk over them.
        aria-live="off"
        text={
          mismatch === null
            ? null
            : t('vault.ai.mismatch', { amount: formatCents(Math.abs(mismatch), 'USD', language) })
        }
      />
      {KINDS.map((kind) => {
        // A kind without lines gets no heading either.
        const group = lines.filter(({ line }) => line.kind === kind);
        return group.length === 0 ? null : (
          <View key={kind} style={layout.stackSm}>
            <AppText variant="micro">{`${t(`vault.ai.group.${kind}`)} · ${group.length}`}</AppText>
            {group.map((edited) => (
              <LineRow key={edited.id} edited={edited} set={set} tapBin={tapBin} />
            ))}
          </View>
        );
      })}
      <AppText variant="caption">{t('vault.ai.loadsNote')}</AppText>
    </Card>
  );
}

// A keystroke draws its own line only, however long the statement is.
const LineRow = memo(function LineRow({ edited, set, tapBin }: RowProps) {
  const { t } = useTexts();
  // `amount` is the text in the field, kept as typed, so an unreadable entry stays there to be
  // corrected beside its error.
  const { id, line, amount } = edited;
  // False for deductions and additions, which leaves out the caption with dates and miles.
  const dates = line.kind === 'load' && fromTo(line.pickup_date, line.delivery_date);
  const replaceBy = (...replacement: EditedLine[]) =>
    set(({ lines }) => ({ lines: lines?.flatMap((other) => (other.id === id ? replacement : [other])) ?? null }));
  return (
    <View style={layout.rowSm} testID="statement-line">
      <View style={layout.texts}>
        <AppText variant="label" numberOfLines={1}>
          {line.label}
        </AppText>
        {dates ? <AppText variant="caption">{dotted(dates, line.miles ? `${line.miles} mi` : null)}</AppText> : null}
      </View>
      <TextField
        accessibilityLabel={line.label}
        value={amount}
        onChangeText={(typed) => replaceBy({ ...edited, amount: typed })}
        error={isUnreadable(amount) ? t('expenses.amountInvalid') : undefined}
        keyboardType="decimal-pad"
        containerStyle={styles.field}
        inputStyle={styles.amount}
      />
      <IconButton
        icon={X}
        label={t('documents.remove')}
        about={line.label}
        onPress={() => tapBin(replaceBy)}
        color={colors.muted3}
        style={styles.remove}
      />
    </View>
  );
});

/**
 * The negative margins take back some of the space around the remove button, which leaves more
 * width for the label.
 */
const styles = StyleSheet.create({
  field: { width: 92 },
  amount: { textAlign: 'right', paddingHorizontal: spacing.sm },
  remove: { marginLeft: -spacing.sm, marginRight: -spacing.md },
});
