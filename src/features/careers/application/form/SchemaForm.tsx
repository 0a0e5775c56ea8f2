import { useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { Card, layout } from '@/kit';
import { Fields } from './Fields';
import { Group, type Update } from './Group';
import { type FieldErrors, rowsOf, type Schema, type Values } from './schema';

type SchemaFormProps = Partial<Schema> & {
  values: Values;
  /** Gets a copy of the values with one entry replaced. */
  onChange: (values: Values) => void;
  errors?: FieldErrors | undefined;
  /** Names by code, for every input of the type "state". */
  states: Record<string, string> | undefined;
};

/** Draws a form from its schema. The screen owns the values and the errors. */
export function SchemaForm({ fields = [], groups = [], values, onChange, errors, states }: SchemaFormProps) {
  // The handlers never change, so that a keystroke draws one input again and not hundreds.
  const latest = useRef({ values, onChange });
  useLayoutEffect(() => {
    latest.current = { values, onChange };
  });
  const update = useCallback<Update>((key, next) => {
    const now = latest.current;
    now.values = { ...now.values, [key]: next(now.values[key]) };
    now.onChange(now.values);
  }, []);
  const change = useCallback((key: string, value: unknown) => update(key, () => value), [update]);

  const stateOptions = useMemo(
    () => Object.entries(states ?? {}).map(([value, name]) => ({ value, label: `${value} — ${name}` })),
    [states],
  );

  return (
    <View style={layout.stack}>
      {fields.length > 0 && (
        <Card style={layout.stack}>
          <Fields fields={fields} values={values} errors={errors} states={stateOptions} onChange={change} />
        </Card>
      )}
      {groups.map((group) => (
        <Group
          key={group.key}
          group={group}
          rows={rowsOf(values[group.key])}
          errors={errors}
          states={stateOptions}
          update={update}
        />
      ))}
    </View>
  );
}
