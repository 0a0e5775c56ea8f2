/*
 * Lets the office send an announcement to the drivers of its company and lets both sides read what
 * was sent. One list holds the announcements of all companies, each tagged with its sender, and
 * every read filters on that tag. Sending stores the announcement and also puts a notification on
 * each driver's list.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { hoursAgo } from '@/demo/dates';
import { ANNOUNCEMENT_CATEGORIES, type Announcement } from '@/features/office/records';
import type { RouteContext } from '../account/state';
import { flag, oneOf, readFields, text } from '../http/fields';
import { kept } from '../http/kept';
import { notify } from '../notifications/notices';
import { sampleAccount } from './samples';
import { DRIVERS, membersOf, OFFICE, signedInAs } from './staff';

/**
 * The order here is the order shown, since nothing sorts the list: keep the smallest number of
 * hours first.
 */
const SAMPLES: [hours: number, category: string, urgent: boolean, title: string, body: string][] = [
  [
    20,
    'rules',
    false,
    'Seal photos at every pickup',
    'Take a photo of the seal before you leave the shipper. Two claims were turned down last month for the lack of one.',
  ],
  [
    70,
    'road',
    true,
    'I-65 closed north of Lafayette',
    'Both directions are closed until the evening. Take US-52, and call dispatch if you will miss your appointment.',
  ],
  [
    200,
    'general',
    false,
    'The Joliet yard has a new gate code',
    'Ask your dispatcher for it before you arrive after hours.',
  ],
];

/** Of all companies, newest first. */
const allAnnouncements = kept((): (Announcement & { company: string })[] => {
  // All samples belong to the office account's first company, so drivers elsewhere start with an
  // empty list.
  const { name: author, company } = sampleAccount('office');
  return SAMPLES.map(([hours, category, urgent, title, body], index) => ({
    ulid: `AN${index + 1}`,
    company,
    category,
    title,
    body,
    urgent,
    created_at: hoursAgo(hours),
    recipients: 3,
    author,
  }));
});

/** What the office tells all drivers of its company. */
export function announcementRoutes(app: FastifyInstance, { state }: RouteContext) {
  // Filters and strips the company tag in one pass: flatMap keeps a returned object as one item
  // and drops an empty array.
  const sentBy = ({ company }: { company: string }) =>
    allAnnouncements(state).flatMap(({ company: sender, ...announcement }) => (sender === company ? announcement : []));

  app.get('/api/v1/office/announcements', async (request) => ({ data: sentBy(signedInAs(OFFICE, state, request)) }));

  // Drivers get the same announcements without the author and the number of recipients, which only
  // the office sees.
  app.get('/api/v1/driver/announcements', async (request) => ({
    data: sentBy(signedInAs(DRIVERS, state, request)).map(({ recipients: _, author: __, ...received }) => received),
  }));

  app.post('/api/v1/office/announcements', async (request, reply) => {
    const { person, company } = signedInAs(OFFICE, state, request);
    // The role is checked before the body is read, so a driver gets 403 even with a faulty draft.
    // The pattern asks for at least one character that is not white space.
    const draft = readFields(request.body, {
      category: oneOf(...ANNOUNCEMENT_CATEGORIES),
      title: text({ max: 160, pattern: /\S/ }),
      body: text({ max: 2000, pattern: /\S/ }),
      urgent: flag,
    });
    // Read once, so that the stored number of recipients and the people notified below are the
    // same set. With no drivers the announcement is still stored, with 0 recipients.
    const drivers = membersOf(state, company, DRIVERS);
    const created_at = new Date().toISOString();
    const announcement = { ulid: randomUUID(), ...draft, created_at, recipients: drivers.length, author: person.name };
    // The company is added only to the stored copy; the answer is sent without it.
    allAnnouncements(state).unshift({ ...announcement, company });
    for (const driver of drivers) notify(state, driver, 'company_announcement', draft.title, draft.body);
    return reply.code(201).send({ data: announcement });
  });
}
