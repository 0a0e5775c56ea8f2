/*
 * Draws a repeatable group as one card per row, with buttons to add and remove rows within the
 * group's limits. Every edit goes through `update`, which hands over the latest list, and finds
 * its row by id instead of by position. Errors arrive for the whole form and are cut down to the
 * ones of each row before they reach its fields.
 */
import { memo, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  type ChoiceOption,
  colors,
  FormError,
  IconButton,
  layout,
  Plus,
  spacing,
  type TapBin,
  Trash2,
  useBins,
} from '@/kit';
import { ActionLink } from '../ActionLink';
import { Fields } from './Fields';
import { rowId, withValue } from './rowIds';
import { type FieldErrors, rowsOf, type SchemaGroup, type Values } from './schema';

/** Replaces the value under a key by what `next` makes of the latest one. */
export type Update = (key: string, next: (value: unknown) => unknown) => void;

type Shared = { group: SchemaGroup; errors: FieldErrors | undefined; states: ChoiceOption[]; update: Update };

/** Nothing for a row without errors, which then isn't drawn again. */
function errorsUnder(prefix: string, errors: FieldErrors = {}): FieldErrors | undefined {
  // With the prefix "licenses.1." the key "licenses.1.state" becomes "state". The closing dot of
  // the prefix keeps row 1 from taking the errors of row 10.
  const own = Object.entries(errors).filter(([key]) => key.startsWith(prefix));
  return own.length > 0 ? Object.fromEntries(own.map(([key, text]) => [key.slice(prefix.length), text])) : undefined;
}

export function Group({ group, rows, errors, states, update }: Shared & { rows: Values[] }) {
  const { t } = useTexts();
  const tapBin = useBins(rows.length);
  const { key, title } = group;
  // Rows are keyed by id, so when the first one goes, the others keep their inputs and just take a
  // new number. The limits, 0 and 30 by default, decide only which buttons show: a longer stored
  // list is still drawn in full.
  return (
    <View style={layout.stack} testID={`group-${key}`}>
      {rows.map((row, index) => (
        <Row
          key={rowId(row)}
          group={group}
          row={row}
          index={index}
          states={states}
          update={update}
          tapBin={tapBin}
          errors={errorsUnder(`${key}.${index}.`, errors)}
          isRemovable={rows.length > (group.min ?? 0)}
        />
      ))}
      {rows.length < (group.max ?? 30) && (
        <ActionLink
          icon={Plus}
          label={group.addLabel ?? t('application.form.add', { what: title })}
          onPress={() => update(key, (list) => [...rowsOf(list), {}])}
          testID={`group-${key}-add`}
        />
      )}
      <FormError text={errors?.[key]} />
    </View>
  );
}

type RowProps = Shared & { row: Values; index: number; isRemovable: boolean; tapBin: TapBin };

/**
 * Redrawn only when a prop changes, which relies on `update` and `tapBin` keeping their identity.
 * A row with errors gets a new `errors` object each time the group is drawn, so it is redrawn
 * along with it.
 */
const Row = memo(function Row({ group, row, index, errors, states, isRemovable, update, tapBin }: RowProps) {
  const { t } = useTexts();
  const id = rowId(row);
  // Looks the row up by id in the latest list, so an edit can't land on a neighbour after a
  // removal. The changed row has to keep its id, or its key would change and its inputs would
  // mount anew under the user's typing.
  const change = useCallback(
    (key: string, value: unknown) =>
      update(group.key, (list) => rowsOf(list).map((old) => (rowId(old) === id ? withValue(old, key, value) : old))),
    [update, group.key, id],
  );
  return (
    <Card style={layout.stack} testID={`group-${group.key}-row-${index}`}>
      <View style={styles.head}>
        <AppText variant="cardTitle" role="heading" aria-level={2} style={layout.fill}>
          {`${group.title} ${index + 1}`}
        </AppText>
        {isRemovable && (
          <IconButton
            icon={Trash2}
            color={colors.danger}
            label={t('application.form.remove')}
            onPress={() =>
              tapBin(() => update(group.key, (list) => rowsOf(list).filter((other) => rowId(other) !== id)))
            }
            style={styles.remove}
            testID={`group-${group.key}-remove-${index}`}
          />
        )}
      </View>
      <Fields fields={group.fields} values={row} errors={errors} states={states} onChange={change} />
    </Card>
  );
});

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  remove: { margin: -spacing.md },
});
