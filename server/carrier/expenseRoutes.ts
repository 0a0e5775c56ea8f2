/*
 * Records what a driver has paid, with an optional receipt, in a list kept per person. The form's
 * text parts and its file are read separately and stored as one expense, newest first. The receipt
 * stays out of the JSON answers: shown swaps it for has_receipt, and a route of its own sends the
 * file.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { companyOf, signedIn } from '../accounts/signedIn';
import type { RouteContext } from '../accounts/state';
import { day, isRecord, number, oneOf, optional, readFields, text, whole } from '../http/fields';
import { keptForEach } from '../http/kept';
import { page } from '../http/page';
import { filesNamed, type ReceivedFile, sendFile, textsOf } from '../http/received';
import { notFound } from '../http/refusal';

/**
 * Names the fields that this code reads. The stored objects carry more, such as the amount and the
 * status, and shown passes those on with the rest.
 */
type Expense = {
  ulid: string;
  category: string;
  expense_date: string;
  receipt: ReceivedFile | undefined;
};

const expensesOf = keptForEach((): Expense[] => []);

const shown = ({ receipt, ...expense }: Expense) => ({ ...expense, has_receipt: receipt !== undefined });

/** What a company driver has paid for the carrier. */
export function expenseRoutes(app: FastifyInstance, { state }: RouteContext) {
  app.get('/api/v1/driver/expenses', async (request) => {
    const expenses = expensesOf(state, signedIn(state, request));
    const { category, year } = isRecord(request.query) ? request.query : {};
    // The year is matched as the start of the date: 2030 keeps dates that begin with 2030, and
    // without a year the empty text keeps them all.
    const listed = expenses.filter(
      (expense) => (!category || expense.category === category) && expense.expense_date.startsWith(String(year ?? '')),
    );
    return page(listed.map(shown), request.query);
  });

  app.post('/api/v1/driver/expenses', async (request, reply) => {
    const person = signedIn(state, request);
    // Comes before the form is read, so if it throws, nothing is stored.
    companyOf(person, request);
    const fields = readFields(textsOf(request.form), {
      category: text(),
      amount_cents: whole({ min: 1 }),
      expense_date: day,
      currency: optional(text({ min: 3, max: 3 })),
      load: optional(text()),
      truck: optional(text()),
      vendor: optional(text()),
      notes: optional(text({ max: 5000 })),
      reference_number: optional(text()),
      payment_method: optional(text()),
      location_address: optional(text()),
      location_lat: optional(number({ min: -90, max: 90 })),
      location_lng: optional(number({ min: -180, max: 180 })),
      extraction_ulid: optional(text()),
      deductible_from_driver: optional(oneOf('0', '1')),
    });
    // Takes the first file whose field is named exactly receipt; without one the value is
    // undefined and has_receipt is false.
    const receipt = filesNamed(request.form, /^receipt$/)[0]?.file;
    const expense = {
      ulid: randomUUID(),
      status: 'pending',
      ...fields,
      currency: fields.currency ?? 'USD',
      reject_reason: null,
      receipt,
    };
    expensesOf(state, person).unshift(expense);
    return reply.code(201).send({ data: shown(expense) });
  });

  app.get<{ Params: { ulid: string } }>('/api/v1/driver/expenses/:ulid/receipt', async (request, reply) => {
    const expenses = expensesOf(state, signedIn(state, request));
    const receipt = expenses.find(({ ulid }) => ulid === request.params.ulid)?.receipt;
    // An unknown expense and one without a receipt give the same answer.
    if (!receipt) throw notFound();
    return sendFile(reply, receipt);
  });
}
