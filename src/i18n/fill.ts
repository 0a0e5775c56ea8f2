/** `count` also chooses the plural form, so it is the number itself, never a formatted one. */
export type TextValues = { readonly [name: string]: string | number; readonly count?: number };

/**
 * Puts the values into the `{{name}}` places of a text, in one pass: a value is never read again,
 * so a person called "{{name}}" stays exactly that.
 */
export function fill(text: string, values: TextValues = {}): string {
  return text.replace(/\{\{(\w+)\}\}/g, (_place, name: string) =>
    Object.hasOwn(values, name) ? `${values[name]}` : '',
  );
}
