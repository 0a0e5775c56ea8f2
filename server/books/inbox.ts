/*
 * Holds a mail inbox for each person, made up of a forwarding address and a list of emails.
 * Equipment owners start with samples in various states, others with an empty list. The routes
 * change these kept objects in place, and `isOpen` decides from the status which emails still need
 * something done.
 */
import { randomBytes } from 'node:crypto';
import { dayAt } from '@/demo/dates';
import { sampleDraft } from '@/demo/fixtures/inbox';
import type { Person } from '../account/people';
import { keptForEach } from '../http/kept';
import { notFound } from '../http/refusal';

/**
 * The id also sets how many days back the email is dated. The casts widen the nulls, so that
 * `Email`, which is derived from this function, also admits drafts and texts.
 */
const email = (id: number, status: string, subject: string) => ({
  id,
  status,
  subject,
  from: 'payroll@grayheron.example',
  received_at: dayAt(-id, 9),
  attachments: ['settlement.pdf'],
  draft: null as ReturnType<typeof sampleDraft> | null,
  duplicate_of: null as string | null,
  forwarding_code: null as string | null,
  forwarding_link: null as string | null,
});

export type Email = ReturnType<typeof email>;

/**
 * A function and not a constant, since dismissing alters an email and people must not share them.
 */
const sampleEmails = (): Email[] => [
  { ...email(1, 'ready', 'Your weekly settlement'), draft: sampleDraft() },
  {
    ...email(2, 'ready', 'Fwd: Settlement (copy)'),
    draft: sampleDraft(7),
    duplicate_of: 'DS1',
  },
  { ...email(3, 'not_statement', 'Holiday hours of the office'), attachments: ['hours.pdf'] },
  { ...email(4, 'no_attachment', 'Your settlement is on its way'), attachments: [] },
  {
    ...email(5, 'forwarding_confirmation', 'Forwarding confirmation'),
    from: 'forwarding@mail.example',
    attachments: [],
    forwarding_code: '482917305',
    forwarding_link: 'https://mail.example/confirm/482917305',
  },
];

export const newAddress = () => `pay-${randomBytes(4).toString('hex')}@in.tarvelo.example`;

export const inboxOf = keptForEach(({ ownsEquipment }: Person) => ({
  address: newAddress(),
  emails: ownsEquipment ? sampleEmails() : [],
}));

/**
 * Of the samples, the first three count as open.
 */
export const isOpen = ({ status }: Email) =>
  ['ready', 'not_statement', 'quota_exceeded', 'unavailable', 'failed'].includes(status);

/**
 * Ids are numbers but arrive from the path as text, so both sides are compared as text.
 */
export function findEmail({ emails }: { emails: Email[] }, id: unknown): Email {
  const wanted = emails.find((candidate) => String(candidate.id) === String(id));
  if (!wanted) throw notFound();
  return wanted;
}
