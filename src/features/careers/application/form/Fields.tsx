import type { ChoiceOption } from '@/kit';
import { Field } from './Field';
import { type FieldErrors, isShown, type SchemaField, type Values } from './schema';

type FieldsProps = {
  fields: SchemaField[];
  values: Values;
  errors: FieldErrors | undefined;
  states: ChoiceOption[];
  onChange: (key: string, value: unknown) => void;
};

/** The visible inputs of the form itself or of one row. A hidden one keeps its value. */
export const Fields = ({ fields, values, errors, ...input }: FieldsProps) =>
  fields
    .filter((field) => isShown(field, values))
    .map((field) => (
      <Field key={field.key} field={field} value={values[field.key]} error={errors?.[field.key]} {...input} />
    ));
