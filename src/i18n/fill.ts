export type TextValues = Readonly<Record<string, string | number>>;

/**
 * Puts the values into the `{{name}}` places of a text, in one pass: a value is never read again,
 * so a person called "{{name}}" stays exactly that.
 */
export function fill(text: string, values: TextValues = {}): string {
  return text.replace(/\{\{(\w+)\}\}/g, (_place, name: string) =>
    Object.hasOwn(values, name) ? `${values[name]}` : '',
  );
}
