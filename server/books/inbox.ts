import { randomBytes } from 'node:crypto';
import { day, dayAt } from '@/demo/dates';
import type { Person } from '../accounts/people';
import { keptForEach } from '../http/kept';
import { notFound } from '../http/refusal';

const load = (label: string, amount_cents: number, daysAgo: number, miles: number) => {
  const [origin, destination] = label.split(' → ');
  const dates = { pickup_date: day(-daysAgo - 1), delivery_date: day(-daysAgo) };
  return { kind: 'load', label, amount_cents, ...dates, miles, origin, destination };
};

/** What every statement is read as. The fuel advance is misread by $90, so that there is something to correct. */
export const sampleDraft = (daysAgo = 1) => ({
  recognized: true,
  carrier_name: 'Gray Heron Logistics',
  period_start: day(-daysAgo - 6),
  period_end: day(-daysAgo),
  statement_date: day(-daysAgo),
  net_cents: 391_500,
  gross_cents: 468_000,
  deductions_cents: 76_500,
  lines: [
    load('Tulsa, OK → Denver, CO', 214_000, daysAgo + 3, 692),
    load('Denver, CO → Dallas, TX', 239_000, daysAgo, 794),
    { kind: 'deduction', label: 'Fuel advance', amount_cents: 41_000 },
    { kind: 'deduction', label: 'Cargo insurance', amount_cents: 26_500 },
    { kind: 'addition', label: 'Detention, Denver', amount_cents: 15_000 },
  ],
});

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

export const isOpen = ({ status }: Email) =>
  ['ready', 'not_statement', 'quota_exceeded', 'unavailable', 'failed'].includes(status);

export function findEmail({ emails }: { emails: Email[] }, id: unknown): Email {
  const wanted = emails.find((candidate) => String(candidate.id) === String(id));
  if (!wanted) throw notFound();
  return wanted;
}
