import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import {
  fuelLogsFixture,
  personalExpensesFixture,
  personalLoadsFixture,
  personalStatementsFixture,
} from '@/demo/fixtures/books';
import { signedIn } from '../accounts/signedIn';
import type { RouteContext } from '../accounts/state';
import { clearable, day, number, optional, readFields, text, whole } from '../http/fields';
import { keptForEach } from '../http/kept';
import { filesNamed, keepFile, type ReceivedFile, sendFile, textsOf } from '../http/received';
import { notFound } from '../http/refusal';
import { originOf, sendSample } from '../http/sampleAnswer';

type Entry = { ulid: string; receipt?: ReceivedFile | undefined };
type Books = Record<'loads' | 'expenses' | 'statements' | 'fuel-logs', Entry[]>;

const booksOf = keptForEach((): Books => ({ loads: [], expenses: [], statements: [], 'fuel-logs': [] }));

const SAMPLES = {
  loads: personalLoadsFixture,
  expenses: personalExpensesFixture,
  statements: personalStatementsFixture,
  'fuel-logs': fuelLogsFixture,
};

const place = clearable(text());

const readLoad = (body: unknown) => {
  const { total_miles, deadhead_miles, ...load } = readFields(body, {
    load_date: day,
    origin: place,
    destination: place,
    broker_or_carrier: place,
    rate_cents: whole(),
    total_miles: clearable(number({ min: 0 })),
    deadhead_miles: clearable(number({ min: 0 })),
    status: text(),
    notes: clearable(text({ max: 5000 })),
  });
  // Miles come back as texts, the way the database keeps them.
  return { ...load, total_miles: total_miles?.toString() ?? null, deadhead_miles: deadhead_miles?.toString() ?? null };
};

const readExpense = (body: unknown) =>
  readFields(body, {
    category: text(),
    amount_cents: whole({ min: 1 }),
    expense_date: day,
    personal_load: clearable(text()),
    truck: clearable(text()),
    trailer: clearable(text()),
    notes: clearable(text({ max: 5000 })),
    vendor: clearable(text()),
    reference_number: clearable(text()),
    payment_method: clearable(text()),
    location_address: clearable(text()),
    location_lat: clearable(number({ min: -90, max: 90 })),
    location_lng: clearable(number({ min: -180, max: 180 })),
  });

const readStatement = (body: unknown) =>
  readFields(body, {
    period_start: day,
    period_end: day,
    employer_name: text(),
    net_cents: whole(),
    gross_cents: optional(whole()),
    deductions_cents: optional(whole()),
  });

const readFuelLog = (body: unknown) =>
  readFields(body, {
    filled_at: day,
    gallons: number({ min: 0.001 }),
    amount_cents: whole({ min: 1 }),
    odometer_miles: clearable(whole()),
    location: place,
    personal_load: clearable(text()),
  });

/** What an owner-operator writes into the own books: loads, expenses, pay statements and fuel. */
export function bookRoutes(app: FastifyInstance, { state }: RouteContext) {
  const booksFor = (request: FastifyRequest) => booksOf(state, signedIn(state, request));
  const receiptOf = (request: FastifyRequest) => filesNamed(request.form, /^receipt$/)[0]?.file;
  const contentOf = (request: FastifyRequest) => (request.form.length > 0 ? textsOf(request.form) : request.body);

  const readers = {
    loads: (request: FastifyRequest) => readLoad(request.body),
    expenses: (request: FastifyRequest) => readExpense(contentOf(request)),
    statements: (request: FastifyRequest) => ({
      ...readStatement(textsOf(request.form)),
      source: 'manual',
      files: filesNamed(request.form, /^files\[\]$/).map(({ file }) => ({
        url: originOf(request) + keepFile(state, file),
      })),
    }),
    'fuel-logs': (request: FastifyRequest) => ({ ...readFuelLog(textsOf(request.form)), mpg: null }),
  };

  for (const book of ['loads', 'expenses', 'statements', 'fuel-logs'] as const) {
    const path = `/api/v1/personal/${book}`;
    const shown = ({ receipt, ...entry }: Entry) => ({ ...entry, has_receipt: receipt !== undefined });

    app.get(path, async (request, reply) => {
      const entered = booksFor(request)[book].map(shown);
      return sendSample(request, reply, { ...SAMPLES[book], data: [...entered, ...SAMPLES[book].data] });
    });

    app.post(path, async (request, reply) => {
      const books = booksFor(request);
      const entry = { ulid: randomUUID(), ...readers[book](request), receipt: receiptOf(request) };
      books[book].unshift(entry);
      return reply.code(201).send({ data: shown(entry) });
    });

    app.get<{ Params: { ulid: string } }>(`${path}/:ulid/receipt`, async (request, reply) => {
      const entry = booksFor(request)[book].find(({ ulid }) => ulid === request.params.ulid);
      if (entry?.receipt) return sendFile(reply, entry.receipt);
      if (!SAMPLES[book].data.some(({ ulid }) => ulid === request.params.ulid)) throw notFound();
      return reply.sendFile('files/photo.jpg');
    });
  }
}
