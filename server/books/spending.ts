/*
 * Holds what company expenses and own expenses share: the record's common fields, the readers for
 * incoming fields and a set of GET routes plus a canned receipt reading. `spendingRoutes` knows
 * nothing of either kind; its `source` supplies the path, the caller's rows, their public shape
 * and their status. List and summary pass through the same filter, so the totals describe the rows
 * that the list pages through. The routes for single records search the caller's rows only.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { isRecord } from '@/core/api/json';
import { demoDateShift } from '@/demo/dates';
import { clearable, day, number, oneOf, text, whole } from '../http/fields';
import { page } from '../http/page';
import { fileOf, filesNamed, type ReceivedFile, sendFile } from '../http/received';
import { invalid, notFound } from '../http/refusal';
import { centsOf, found, latestFirst, type OfOne } from '../http/rows';
import { today } from '../http/today';

/** What company expenses and own expenses have in common. */
export type Spending = {
  ulid: string;
  category: string;
  amount_cents: number;
  expense_date: string;
  vendor: string | null;
  notes: string | null;
  reference_number: string | null;
  payment_method: string | null;
  location_address: string | null;
  /** The sample records share one picture. */
  receipt: ReceivedFile | 'sample' | null;
};

/**
 * Spread it first when building a record, so that the fields given after it replace these nulls.
 */
export const NO_DETAILS = {
  vendor: null,
  notes: null,
  reference_number: null,
  payment_method: null,
  location_address: null,
  receipt: null,
};

/**
 * An amount starts at 1 cent, so neither zero nor a negative sum can be entered as an expense.
 */
export const SPENDING_FIELDS = {
  amount_cents: whole({ min: 1 }),
  expense_date: day,
  truck: clearable(text()),
  vendor: clearable(text()),
  notes: clearable(text({ max: 5000 })),
  reference_number: clearable(text()),
  payment_method: clearable(oneOf('comchek', 'efs', 'tchek', 'card', 'cash', 'other')),
  location_address: clearable(text()),
  location_lat: clearable(number({ min: -90, max: 90 })),
  location_lng: clearable(number({ min: -180, max: 180 })),
};

/** The record that a field links to, if it names one. Refuses one that isn't among `rows`. */
export function requireLinked<Row extends { ulid: string }>(
  rows: Row[],
  field: string,
  ulid: string | null | undefined,
) {
  // An undefined, null or empty `ulid` passes and gives undefined; only a reference that names
  // something and matches no row is refused. The message drops the prefix and the key keeps it:
  // 'personal_load' is reported under that key as "The selected load is not one of yours."
  const row = rows.find((candidate) => candidate.ulid === ulid);
  if (ulid && !row) throw invalid({ [field]: [`The selected ${field.replace('personal_', '')} is not one of yours.`] });
  return row;
}

/** `readFields` leaves out what was not sent; this tells the types so. */
export const sentOnly = <Fields extends object>(fields: Fields) =>
  fields as { [Name in keyof Fields]: Exclude<Fields[Name], undefined> };

export const receiptOf = (request: FastifyRequest) => filesNamed(request.form, /^receipt$/)[0]?.file ?? null;

/**
 * Counts from 1: '2026-03-07' gives 3.
 */
export const monthOf = (date: string) => Number(date.slice(5, 7));

type Source<Row> = {
  path: string;
  rowsOf: (request: FastifyRequest) => Row[];
  shown: (row: Row, request: FastifyRequest) => { ulid: string };
  /** "pending", "approved" or "rejected"; an own expense is approved once it is paid back. */
  statusOf: (row: Row) => string;
  /** The truck that the reading of a receipt fills in. */
  truckOf: (request: FastifyRequest) => string | undefined;
};

/** The reads that both kinds of expenses have, and a reading of receipts that finds the same one every time. */
export function spendingRoutes<Row extends Spending>(app: FastifyInstance, source: Source<Row>) {
  const { path, rowsOf, shown, statusOf, truckOf } = source;

  const selected = (request: FastifyRequest) => {
    const { category, year = '' } = isRecord(request.query) ? request.query : {};
    // The year is compared as a prefix of the ISO date: 2026 fits '2026-03-07'. A missing year
    // becomes the empty string, which every date starts with, and an empty category likewise
    // filters nothing.
    const fits = (row: Row) => (!category || row.category === category) && row.expense_date.startsWith(String(year));
    return latestFirst(rowsOf(request).filter(fits), (row) => row.expense_date);
  };

  app.get(path, async (request) =>
    page(
      selected(request).map((row) => shown(row, request)),
      request.query,
    ),
  );

  // Fastify prefers a fixed path segment to a parameter, so 'summary' is not taken for a `:ulid`.
  // `by_month_cents` has twelve places with January at index 0. Without a year in the query, the
  // same month of different years is added up in one place.
  app.get(`${path}/summary`, async (request) => {
    const rows = selected(request);
    // Goes through `statusOf` because the two kinds of expenses tell their status differently.
    const withStatus = (status: string) => centsOf(rows.filter((row) => statusOf(row) === status));
    return {
      data: {
        total_cents: centsOf(rows),
        count: rows.length,
        pending_cents: withStatus('pending'),
        approved_cents: withStatus('approved'),
        rejected_cents: withStatus('rejected'),
        by_month_cents: Array.from({ length: 12 }, (_, index) =>
          centsOf(rows.filter((row) => monthOf(row.expense_date) === index + 1)),
        ),
      },
    };
  });

  app.get<OfOne>(`${path}/:ulid`, async (request) => ({
    data: shown(found(rowsOf(request), request.params.ulid), request),
  }));

  app.get<OfOne>(`${path}/:ulid/receipt`, async (request, reply) =>
    sendReceipt(reply, found(rowsOf(request), request.params.ulid)),
  );

  app.get<OfOne>(`${path}/:ulid/pdf`, async (request, reply) => {
    // The row itself isn't needed. The lookup is there to refuse a record that is not among the
    // caller's own before the shared PDF goes out.
    found(rowsOf(request), request.params.ulid);
    return reply.sendFile('files/statement.pdf');
  });

  app.post(`${path}/extract-receipt`, async (request) => {
    const truck = truckOf(request);
    // The file's content is not used: each reading answers 412.86 dollars of diesel, dated
    // yesterday. Only the date, the truck and the extraction id can differ between calls.
    fileOf(request.form);
    const fields = {
      amount_cents: 41_286,
      expense_date: demoDateShift(today(), -1),
      vendor: 'Red Barn Travel Plaza',
      notes: '108.4 gal diesel',
      category: 'fuel',
      truck,
    };
    return { recognized: true, fields, extraction_ulid: randomUUID() };
  });
}

export function sendReceipt(reply: FastifyReply, { receipt }: Pick<Spending, 'receipt'>) {
  // A record without a receipt answers as not found. Otherwise 'sample' stands for the shared
  // picture, and anything else is a file that was received.
  if (!receipt) throw notFound();
  return receipt === 'sample' ? reply.sendFile('files/receipt.jpg') : sendFile(reply, receipt);
}
