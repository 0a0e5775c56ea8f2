export type BankAccount = {
  ulid: string;
  institution: string;
  name?: string | null;
  /** The last digits of the account number. */
  mask?: string | null;
  /** "reauth" when the link has lapsed; anything else is connected. */
  status: string;
  balance_cents?: number | null;
};

export type BankTransaction = {
  ulid: string;
  merchant: string;
  /** Never negative. */
  amount_cents: number;
  direction: 'credit' | 'debit';
  /** Empty when the bank names none. */
  date: string;
  /** "pending" until it is filed as "categorized", "income" or "personal_nonbusiness"; the server has others. */
  status: string;
  suggested_category: string | null;
  /** An expense on file that may be the same spending. */
  dedup_hint: { description: string; amount_cents: number } | null;
};

type Sent = BankTransaction & { plaid_category: string; transacted_at: string; review_status: string };

/** The server has two sets of names for a transaction; in one, money out is a negative amount. */
export type RawTransaction = Pick<Sent, 'ulid' | 'amount_cents'> & { [Name in keyof Sent]?: Sent[Name] | null };

export const normalizeTransaction = (raw: RawTransaction): BankTransaction => ({
  ulid: raw.ulid,
  merchant: raw.merchant ?? raw.plaid_category ?? '—',
  amount_cents: Math.abs(raw.amount_cents),
  direction: raw.direction ?? (raw.amount_cents < 0 ? 'debit' : 'credit'),
  date: raw.date ?? raw.transacted_at ?? '',
  status: raw.status ?? raw.review_status ?? 'pending',
  suggested_category: raw.suggested_category ?? null,
  dedup_hint: raw.dedup_hint ?? null,
});

export type Filing = { action: 'expense'; category: string } | { action: 'personal' | 'income' | 'ignore' };

/** Where a code comes from: "totp" is the authenticator app, anything else an e-mail. */
export type CodeSource = { method: string; email_hint?: string | null };

/** How the user is to prove who they are: by a code, or by "passkey". */
export type BankVerification = CodeSource & { has_passkey: boolean };
