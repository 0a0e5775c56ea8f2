type PhoneText = string | null | undefined;

const digitsOf = (text: string) => text.replace(/\D/g, '');

const usPhone = (digits: string) => `(${digits.slice(0, 3)}) ${digits.slice(3, 6)}-${digits.slice(6)}`;

/** A stored number as people read it: "(512) 555-0134", "+1 (512) 555-0134", "+380 501 234 567". */
export function formatPhone(text: PhoneText): string {
  const digits = digitsOf(text ?? '');
  const plus = text?.trim().startsWith('+') ? '+' : '';
  // After a plus sign the first digits are a country's.
  if (digits.length === 10 && !plus) return usPhone(digits);
  if (digits.length === 11 && digits.startsWith('1')) return `+1 ${usPhone(digits.slice(1))}`;
  return plus + (digits.match(/\d{1,3}/g) ?? []).join(' ');
}

/** What a phone field shows while somebody types. */
export function maskUsPhone(text: string): string {
  const all = digitsOf(text);
  const digits = (all.length > 10 && all.startsWith('1') ? all.slice(1) : all).slice(0, 10);
  if (digits.length > 6) return usPhone(digits);
  if (digits.length > 3) return `(${digits.slice(0, 3)}) ${digits.slice(3)}`;
  return digits && `(${digits}`;
}

export function isFullUsPhone(text: string): boolean {
  return /^1?\d{10}$/.test(digitsOf(text));
}

export function isEmail(text: string): boolean {
  return /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/.test(text.trim());
}
