/*
 * Shows the office what waits for a decision and takes the decisions on expenses and advances.
 * Reading the queue is open to the whole office, deciding only to DECIDERS. A decision changes the
 * stored record first and then notifies the driver, so a refused decision sends nothing. The
 * dashboard uses the same queue for its count.
 */
import type { FastifyInstance } from 'fastify';
import type { OfficeApprovals } from '@/features/office/records';
import { findPerson, type RouteContext, type State } from '../account/state';
import { companyExpensesOf, decideExpense } from '../books/companyExpenses';
import { sendReceipt } from '../books/spending';
import { clearable, flag, readFields, text } from '../http/fields';
import { invalid } from '../http/refusal';
import { found, type OfOne } from '../http/rows';
import { notify } from '../notifications/notices';
import { allAdvances } from './advances';
import { DECIDERS, hasRole, OFFICE, signedInAs } from './staff';

const isPending = ({ status }: { status: string }) => status === 'pending';

/**
 * The entries are the stored objects, not copies; the decision route depends on this when it
 * writes to one.
 */
const advancesIn = (state: State, company: string) =>
  allAdvances(state).filter((advance) => advance.company === company);

/**
 * Fields are picked one by one, so whatever else a record holds stays out of the answer. The right
 * to decide is left out because it depends on who asks, and the route adds it.
 */
export const waitingIn = (state: State, company: string): Omit<OfficeApprovals, 'can_decide'> => ({
  expenses: companyExpensesOf(state, company)
    .filter(isPending)
    .map(({ ulid, category, amount_cents, driver, expense_date, vendor, load_number, truck, notes, has_receipt }) => ({
      ulid,
      category,
      amount_cents,
      driver,
      expense_date,
      vendor,
      load_number,
      truck,
      notes,
      has_receipt,
    })),
  advances: advancesIn(state, company)
    .filter(isPending)
    .map(({ ulid, driverId, amount_cents, reason }) => ({
      ulid,
      amount_cents,
      reason,
      driver: findPerson(state, driverId)?.name ?? 'Former driver',
    })),
});

/**
 * Used by both decision routes, so expenses and advances accept the same body.
 */
const readDecision = (body: unknown) => readFields(body, { approve: flag, note: clearable(text({ max: 1000 })) });

/** The queue of the office, and its decisions, of which the driver is told. */
export function approvalRoutes(app: FastifyInstance, { state }: RouteContext) {
  function tell(driverId: number, kind: 'expense' | 'advance', { approve, note }: ReturnType<typeof readDecision>) {
    const driver = findPerson(state, driverId);
    const title = `Your ${kind} was ${approve ? 'approved' : 'declined'}`;
    // The type says 'rejected' where the title says 'declined': a refused advance gives
    // 'advance_rejected' and "Your advance was declined". Without a note the body falls back to a
    // fixed text. If the driver can no longer be found, the decision stands and nobody is told.
    if (driver) notify(state, driver, `${kind}_${approve ? 'approved' : 'rejected'}`, title, note ?? 'Tap to see it.');
  }

  app.get('/api/v1/office/approvals', async (request) => {
    const { person, company } = signedInAs(OFFICE, state, request);
    // Lets the app show a dispatcher the queue without the means to decide; the decision routes
    // check the role again themselves.
    return { can_decide: hasRole(person, company, DECIDERS), ...waitingIn(state, company) };
  });

  app.get<OfOne>('/api/v1/office/expenses/:ulid/receipt', async (request, reply) => {
    const { company } = signedInAs(OFFICE, state, request);
    // The search covers all expenses of the company, not just pending ones, so a receipt can still
    // be opened after the decision.
    return sendReceipt(reply, found(companyExpensesOf(state, company), request.params.ulid));
  });

  app.post<OfOne>('/api/v1/office/expenses/:ulid/decision', async (request) => {
    const { company } = signedInAs(DECIDERS, state, request);
    const decision = readDecision(request.body);
    // If this throws, the driver is not notified, because tell comes after it.
    const { ulid, status, driverId } = decideExpense(state, company, request.params.ulid, decision);
    tell(driverId, 'expense', decision);
    return { data: { ulid, status } };
  });

  app.post<OfOne>('/api/v1/office/advances/:ulid/decision', async (request) => {
    const { company } = signedInAs(DECIDERS, state, request);
    const decision = readDecision(request.body);
    // Only this company's advances are searched, so the ulid of another company's advance gives
    // 404.
    const advance = found(advancesIn(state, company), request.params.ulid);
    // A decision is final: a second one is refused before the status or note is touched, and the
    // driver is not told twice.
    if (!isPending(advance)) throw invalid({ approve: ['This advance has been decided already.'] });
    // Takes effect at once for everything that reads the list: the advance leaves the queue, and
    // an approved one counts among those to be paid back.
    advance.status = decision.approve ? 'approved' : 'rejected';
    advance.decision_note = decision.note ?? null;
    tell(advance.driverId, 'advance', decision);
    return { data: { ulid: advance.ulid, status: advance.status } };
  });
}
