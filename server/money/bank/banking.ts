/*
 * Keeps the made-up bank data of each person: accounts, transactions and a count of links. Linking
 * derives an account from the count, and the first link also brings the sample transactions. The
 * routes change these objects in place.
 */
import { day } from '@/demo/dates';
import type { Person } from '../../account/people';
import { keptForEach } from '../../http/kept';

type Account = { ulid: string; institution: string; name: string; mask: string; status: string; balance_cents: number };

/**
 * A negative amount is money going out.
 */
type Sample = [daysAgo: number, merchant: string, signedCents: number, status: string, category: string | null];

const INSTITUTIONS = ['Cottonwood Bank', 'Prairie Credit Union', 'Harbor Savings'];

const SAMPLES: Sample[] = [
  [1, 'Red Barn Travel Plaza', -42_000, 'pending', 'fuel'],
  [1, 'Corner Market', -3_864, 'pending', null],
  [2, 'Caprock Truck Service', -18_500, 'pending', 'maintenance'],
  [3, 'Summit Brokerage', 218_000, 'pending', null],
  [3, 'Big Sky Truck Wash', -6_500, 'pending', 'washout'],
  [5, 'Turnpike Authority', -4_725, 'categorized', 'tolls'],
  [5, 'Prairie Fuel Stop', -50_890, 'categorized', 'fuel'],
  [6, 'Riverside Cinema', -2_800, 'personal_nonbusiness', null],
  [9, 'Lakeshore Logistics', 187_500, 'income', null],
  [12, 'Open Road Wireless', -8_900, 'categorized', 'phone'],
];

/**
 * Splits the signed amount into size and direction: -42,000 becomes 42,000 and debit. Rows are
 * built anew on each call, because filing changes them and people mustn't share them. Their ids
 * extend the account's, as in BA1-T2.
 */
const imported = (account: string) =>
  SAMPLES.map(([daysAgo, merchant, cents, status, category], index) => ({
    ulid: `${account}-T${index + 1}`,
    merchant,
    amount_cents: Math.abs(cents),
    direction: cents < 0 ? 'debit' : 'credit',
    date: day(-daysAgo),
    status,
    suggested_category: category,
    dedup_hint: category === 'maintenance' ? { description: 'Alternator belt', amount_cents: -cents } : null,
  }));

/**
 * links counts the links ever made and doesn't fall when an account is removed, so ids aren't
 * reused.
 */
type Banking = { accounts: Account[]; transactions: ReturnType<typeof imported>; links: number };

/** The sample transactions come with the first account. */
export function linkAccount(banking: Banking, status = 'ok') {
  // The count before this link, so the first has place 0: BA1, mask 4821, balance 842,317. The
  // second gets BA2, 4934 and 811,127. Institutions start over with the fourth.
  const place = banking.links++;
  const ulid = `BA${place + 1}`;
  banking.accounts.push({
    ulid,
    institution: INSTITUTIONS[place % INSTITUTIONS.length] ?? '',
    name: place === 0 ? 'Checking' : 'Savings',
    mask: String(4821 + 113 * place),
    status,
    balance_cents: 842_317 - 31_190 * place,
  });
  if (place === 0) banking.transactions = imported(ulid);
}

/** The owner-operator has two accounts, one with a lapsed link; everybody else has yet to link one. */
export const bankingOf = keptForEach(({ ownsEquipment }: Person) => {
  const banking: Banking = { accounts: [], transactions: [], links: 0 };
  // The order matters: the first account, which brings the transactions, is the working one, and
  // BA2 is the one to reconnect.
  if (ownsEquipment) for (const status of ['ok', 'reauth']) linkAccount(banking, status);
  return banking;
});
