/*
 * Serves an owner-operator's pay statements, which arrive in two ways. A form brings typed totals
 * with their pages; a JSON body brings totals, lines and a reference to an earlier reading or to
 * an e-mail. For a reading, `/extract` comes first: it keeps the pages under a new id, and the
 * save must send that id back as `upload`. Saving can also add the loads found in the lines to the
 * same books that the other routes read. The kept readings double as the count for the monthly
 * quota.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isRecord } from '@/core/api/json';
import { sampleDraft } from '@/demo/fixtures/inbox';
import { fileOrigin } from '@/demo/origin';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { clearable, day, number, oneOf, optional, readFields, text, whole } from '../http/fields';
import { keptForEach } from '../http/kept';
import { page } from '../http/page';
import { filesNamed, keepFile, textsOf } from '../http/received';
import { invalid, refused } from '../http/refusal';
import { latestFirst, sumOf } from '../http/rows';
import { sendSample } from '../http/sampleAnswer';
import { today } from '../http/today';
import { findEmail, inboxOf, isOpen } from './inbox';
import { booksOf, takeFirst } from './ownBooks';
import type { OwnLoad, OwnStatement } from './records';

const PATH = '/api/v1/personal/statements';
const MONTHLY_READINGS = 10;

/** Each reading's day and pages, by the reference that the save brings back. */
const readingsOf = keptForEach(() => new Map<string, Pick<OwnStatement, 'files'> & { read_on: string }>());

/**
 * Serves both the form's texts and the JSON body. Gross and deductions may be missing and then
 * become null, so a stored statement has both keys either way.
 */
function readTotals(body: unknown) {
  const totals = readFields(body, {
    period_start: day,
    period_end: day,
    employer_name: text(),
    net_cents: whole(),
    gross_cents: optional(whole()),
    deductions_cents: optional(whole()),
  });
  return { ...totals, gross_cents: totals.gross_cents ?? null, deductions_cents: totals.deductions_cents ?? null };
}

/** Checks all lines, and makes a load of each that is one and doesn't stand in the books yet. */
function newLoadsIn(lines: unknown, totals: ReturnType<typeof readTotals>, loads: OwnLoad[]): OwnLoad[] {
  // A JSON save must send a list even when it has no lines: an empty one passes, a missing one is
  // refused.
  if (!Array.isArray(lines)) throw invalid({ lines: ['The lines field must be a list.'] });
  const { period_start, period_end, employer_name } = totals;
  // `filter` returns a new array, so taking matches out of `known` can't remove loads from the
  // books themselves. Only delivered loads can match a line.
  const known = latestFirst(loads, (load) => load.load_date).filter(({ status }) => status === 'delivered');
  return lines
    .map((line) =>
      readFields(line, {
        kind: oneOf('load', 'deduction', 'addition'),
        amount_cents: whole(),
        pickup_date: clearable(day),
        delivery_date: clearable(day),
        miles: clearable(number({ min: 0 })),
        origin: clearable(text()),
        destination: clearable(text()),
      }),
    )
    .filter(({ kind }) => kind === 'load')
    .filter(({ amount_cents, delivery_date, pickup_date }) => {
      // A line without a delivery date is taken as delivered on the last day of the period.
      const delivered = delivery_date ?? period_end;
      // Same pay and a load date between pickup and delivery, inside the period, make it the same
      // load. For 150000 cents picked up on 2026-03-02 and delivered on 2026-03-04, a load of that
      // rate dated the 2nd, 3rd or 4th matches. Without a pickup date the lower bound is the
      // delivery day too, so only that day matches. The dates are ISO strings, which sort like the
      // days they name.
      const isSame = ({ rate_cents, load_date }: OwnLoad) =>
        rate_cents === amount_cents &&
        load_date >= period_start &&
        load_date >= (pickup_date ?? delivered) &&
        load_date <= delivered;
      return !takeFirst(known, isSame);
    })
    .map((line) => ({
      ulid: randomUUID(),
      load_date: line.delivery_date ?? period_end,
      origin: line.origin ?? null,
      destination: line.destination ?? null,
      broker_or_carrier: employer_name,
      rate_cents: line.amount_cents,
      total_miles: line.miles?.toString() ?? null,
      deadhead_miles: null,
      status: 'delivered',
      notes: null,
    }));
}

/** An owner-operator's pay statements: typed in with their pages, or read first and saved with their lines. */
export function statementRoutes(app: FastifyInstance, { state }: RouteContext) {
  const booksFor = (request: FastifyRequest) => booksOf(state, signedIn(state, request));
  const readingsFor = (request: FastifyRequest) => readingsOf(state, signedIn(state, request));
  const leftFor = (request: FastifyRequest) => {
    const readings = [...readingsFor(request).values()];
    // Counts the readings whose day starts with the present 'YYYY-MM': three this month leave 7.
    // The count comes from the kept entries, so removing one after its statement is saved would
    // give the reading back.
    return MONTHLY_READINGS - readings.filter(({ read_on }) => read_on.startsWith(today().slice(0, 7))).length;
  };
  const listed = (request: FastifyRequest) => latestFirst(booksFor(request).statements, (row) => row.period_start);

  function pagesOf(request: FastifyRequest) {
    const pages = filesNamed(request.form, /^files\[\]$/);
    // Checked before the pages are kept, so a request without pages stores nothing.
    if (pages.length === 0) throw invalid({ files: ['The files field is required.'] });
    return pages.map(({ file }) => ({ url: fileOrigin + keepFile(state, file) }));
  }

  /** The files of the reading or the e-mail that the statement comes from. An e-mail counts as saved from here on. */
  function takeSource(request: FastifyRequest, { inbox, upload }: Record<string, unknown>) {
    // Exactly one of the two must be named. Both sides are equal when neither or both are there,
    // and that is refused.
    if ((inbox === undefined) === (upload === undefined)) throw invalid({ upload: ['Name an upload or an e-mail.'] });
    if (inbox === undefined) {
      // The lookup covers the signed-in person's readings only. The entry stays in the map after
      // the save, because the quota still counts it.
      const reading = readingsFor(request).get(String(upload));
      if (!reading) throw invalid({ upload: ['The pages have expired. Please read them again.'] });
      return { source: 'manual', files: reading.files };
    }
    const email = findEmail(inboxOf(state, signedIn(state, request)), inbox);
    if (!isOpen(email)) throw invalid({ inbox: ['This email has been handled already.'] });
    email.status = 'confirmed';
    return { source: 'linked', files: [{ url: `${fileOrigin}/files/statement.pdf` }] };
  }

  function acceptStatement(request: FastifyRequest) {
    // Any form part marks a typed statement, whose totals are read from the form's texts and whose
    // pages come along. No loads are made on this way.
    if (!isRecord(request.body) || request.form.length > 0) {
      return { ...readTotals(textsOf(request.form)), source: 'manual', files: pagesOf(request) };
    }
    const totals = readTotals(request.body);
    const { loads } = booksFor(request);
    const newLoads = newLoadsIn(request.body.lines, totals, loads);
    // Has to follow the checks of totals and lines, because it marks the e-mail as confirmed.
    // Earlier, a bad line would use up the e-mail without leaving a statement. It also has to
    // precede the new loads, since it can still refuse the request.
    const source = takeSource(request, request.body);
    // Only the boolean true adds the loads; the string 'true' does not. The lines are checked in
    // either case.
    if (request.body.create_loads === true) loads.unshift(...newLoads);
    return { ...totals, ...source };
  }

  app.get(PATH, async (request, reply) => sendSample(request, reply, page(listed(request), request.query)));

  app.post(PATH, async (request, reply) => {
    const { statements } = booksFor(request);
    // Everything that can refuse the body runs here, before the list is changed.
    const statement = { ulid: randomUUID(), ...acceptStatement(request) };
    statements.unshift(statement);
    return sendSample(request, reply.code(201), { data: statement });
  });

  app.get(`${PATH}/summary`, async (request) => {
    const all = listed(request);
    const asked = { year: optional(whole()), last: optional(whole({ min: 1 })), employer: optional(text()) };
    const { year = '', last = 8, employer = null } = readFields(request.query, asked);
    // The year is matched against the period's end: a period from 2025-12-28 to 2026-01-03 belongs
    // to 2026. Filtering comes before the cut, so `last` counts matching statements, 8 by default.
    // One without a gross amount adds 0 but still counts.
    const selected = all
      .filter((row) => row.period_end.startsWith(String(year)) && (!employer || row.employer_name === employer))
      .slice(0, last);
    const gross_cents = sumOf(selected, (row) => row.gross_cents ?? 0);
    return { selection: { employer, last, count: selected.length, gross_cents } };
  });

  app.get('/api/v1/personal/ai/quota', async (request) => ({
    available: true,
    remaining: leftFor(request),
    limit: MONTHLY_READINGS,
  }));

  app.post(`${PATH}/extract`, async (request) => {
    if (leftFor(request) <= 0) throw refused('ai_quota_exceeded', 'No readings are left this month.', 429);
    const upload = randomUUID();
    // `pagesOf` runs before `set` is called, so a request without pages is refused without costing
    // a reading.
    readingsFor(request).set(upload, { files: pagesOf(request), read_on: today() });
    // The draft is a sample and does not depend on the pages sent.
    return { draft: sampleDraft(), upload };
  });
}
