/*
 * Holds each person's notifications as one mutable array per run, first filled with samples that
 * suit the kind of account. Readers take the array from noticesOf, and notify adds to that same
 * array. Code that marks a notice as read writes straight onto its object, so badges and list
 * agree without any further saving.
 */
import { randomUUID } from 'node:crypto';
import { hasRecords, type Person } from '../account/people';
import { keptForEach, type Run } from '../http/kept';

/**
 * A null read_at means unread; there is no separate flag to keep in step with it.
 */
export type Notice = {
  ulid: string;
  type: string;
  title: string;
  body: string;
  created_at: string;
  read_at: string | null;
  data: Record<string, string> | null;
  link?: string;
};

const HOUR = 3_600_000;

/**
 * Rows must be written with the smallest hoursAgo first, because the list is never sorted
 * afterwards.
 */
type Sample = [hoursAgo: number, type: string, title: string, body: string, data: Record<string, string> | null];

const driving: Sample[] = [
  [0.2, 'load_assigned', 'New load L-8000456221', 'Chicago, IL → Indianapolis, IN', { ulid: 'CL1' }],
  [3, 'statement_ready', 'Your statement is ready', 'Last week’s settlement can be viewed now.', { ulid: 'DST1' }],
  [26, 'load_updated', 'Pickup time changed', 'L-8000456222 now loads at 7:00 AM.', { ulid: 'CL2' }],
  [50, 'expense_approved', 'Expense approved', 'Your toll receipt was approved.', null],
];
const ownBusiness: Sample[] = [
  [1, 'marketplace_lead', 'Someone asked about your listing', 'A buyer left a phone number.', null],
  [30, 'personal_document_expiry', 'Medical card expires soon', 'It expires in 23 days.', null],
];
const office: Sample[] = [
  [0.5, 'approval_requested', 'An expense waits for approval', 'Dana Rivers sent a receipt.', null],
  [20, 'load_exception', 'Delay reported', 'A driver reported a delay on L-8000456222.', null],
];
const everyone: Sample[] = [
  [96, 'broadcast', 'Welcome to Tarvelo', 'Take a look around: this is a sample account.', null],
];

/**
 * Having records outranks roles: such a person gets driver or owner samples even if also a
 * dispatcher. Somebody with neither records nor an office role gets only the welcome message.
 */
function samplesFor(person: Person): Sample[] {
  if (hasRecords(person)) return [...(person.ownsEquipment ? ownBusiness : driving), ...everyone];
  const roles = person.memberships.flatMap((membership) => membership.roles);
  return roles.includes('dispatcher') || roles.includes('owner') ? [...office, ...everyone] : everyone;
}

/** Newest first; what is older than a day has been read. */
export const noticesOf = keptForEach((person: Person): Notice[] =>
  samplesFor(person).map(([hoursAgo, type, title, body, data], index) => {
    // The same instant serves as created_at and, for older samples, as read_at. A sample of 26
    // hours ago starts out read, one of 20 hours ago unread, and exactly 24 would still be unread.
    const at = new Date(Date.now() - hoursAgo * HOUR).toISOString();
    return {
      ulid: `NT${person.id}-${index + 1}`,
      type,
      title,
      body,
      created_at: at,
      read_at: hoursAgo > 24 ? at : null,
      data: data && { type, ...data },
    };
  }),
);

/** Puts a new notification at the head of somebody's list. */
export function notify(
  run: Run,
  person: Person,
  type: string,
  title: string,
  body: string,
  data?: Record<string, string>,
) {
  // Adding at the front keeps the newest-first order that readers rely on. The type is copied into
  // data, where a key of the same name in the caller's data would win.
  noticesOf(run, person).unshift({
    ulid: randomUUID(),
    type,
    title,
    body,
    created_at: new Date().toISOString(),
    read_at: null,
    data: data ? { type, ...data } : null,
  });
}
