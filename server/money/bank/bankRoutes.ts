/*
 * Serves a person's linked bank accounts and imported transactions. Linking takes two calls: the
 * first hands out a link token while a recent verification holds, the second exchanges it and uses
 * up both. The verification comes from the step-up state, which the code and passkey routes fill.
 * Transactions can be filed once each, and those filed as expenses are also entered in the
 * person's own books.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { signedIn } from '../../account/signedIn';
import type { RouteContext } from '../../account/state';
import { addOwnExpense } from '../../books/ownBooks';
import { oneOf, optional, readFields, text } from '../../http/fields';
import { invalid, refused } from '../../http/refusal';
import { found, type OfOne } from '../../http/rows';
import { bankingOf, linkAccount } from './banking';
import { stepUpOf } from './stepUp';

const PATH = '/api/v1/personal/bank';
/**
 * The status a transaction gets for each action that the categorize route accepts; the two lists
 * have to match.
 */
const STATUS_AFTER = { expense: 'categorized', personal: 'personal_nonbusiness', income: 'income', ignore: 'ignored' };

/** Linked accounts and their transactions. No real bank is asked: a public token is the link token behind "public-". */
export function bankRoutes(app: FastifyInstance, { state }: RouteContext) {
  const bankingFor = (request: FastifyRequest) => bankingOf(state, signedIn(state, request));
  const stepUpFor = (request: FastifyRequest) => stepUpOf(state, signedIn(state, request));

  app.get(`${PATH}/link-token`, async (request) => {
    const stepUp = stepUpFor(request);
    // verifiedUntil starts at 0 and returns to 0 after a link, so both cases end here.
    if (stepUp.verifiedUntil < Date.now()) throw refused('bank_verification_required', 'Confirm it’s you first.', 403);
    // Replaces any earlier token, so just the latest can be exchanged. The verification isn't used
    // up yet, and a person who breaks off can ask again.
    stepUp.linkToken = `link-${randomUUID()}`;
    return { link_token: stepUp.linkToken };
  });

  app.post(`${PATH}/exchange`, async (request, reply) => {
    const stepUp = stepUpFor(request);
    const { public_token } = readFields(request.body, { public_token: text() });
    // The first check matters: with linkToken null, the text "public-null" would otherwise match.
    if (!stepUp.linkToken || public_token !== `public-${stepUp.linkToken}`) {
      throw invalid({ public_token: ['The link has expired. Please connect again.'] });
    }
    // One verification is good for one link, so token and time window go together.
    Object.assign(stepUp, { linkToken: null, verifiedUntil: 0 });
    const banking = bankingFor(request);
    // A lapsed account is revived before a new one is added. With accounts BA1 (ok) and BA2
    // (reauth), the exchange sets BA2 to ok and there are still two; the next one adds BA3.
    const lapsed = banking.accounts.find(({ status }) => status === 'reauth');
    if (lapsed) lapsed.status = 'ok';
    else linkAccount(banking);
    return reply.code(204).send();
  });

  app.get(`${PATH}/accounts`, async (request) => ({ data: bankingFor(request).accounts }));

  app.post<OfOne>(`${PATH}/accounts/:ulid/sync`, async (request, reply) => {
    const { status } = found(bankingFor(request).accounts, request.params.ulid);
    if (status === 'reauth') throw refused('bank_reauth_required', 'Reconnect this account first.');
    return reply.code(204).send();
  });

  app.delete<OfOne>(`${PATH}/accounts/:ulid`, async (request, reply) => {
    const { accounts } = bankingFor(request);
    // indexOf compares by identity, so found has to return the row itself: for a copy it would
    // give -1, and splice would remove the last account. Transactions and the links counter stay
    // as they are.
    accounts.splice(accounts.indexOf(found(accounts, request.params.ulid)), 1);
    return reply.code(204).send();
  });

  app.get(`${PATH}/transactions`, async (request) => {
    const { transactions } = bankingFor(request);
    const { status } = readFields(request.query, { status: optional(text()) });
    // Without a status all rows are returned; an unknown one gives an empty list, not an error.
    return { data: transactions.filter((row) => !status || row.status === status), next_cursor: null };
  });

  app.post<OfOne>(`${PATH}/transactions/:ulid/categorize`, async (request) => {
    const transaction = found(bankingFor(request).transactions, request.params.ulid);
    const { action } = readFields(request.body, { action: oneOf('expense', 'personal', 'income', 'ignore') });
    // Keeps a repeated request from entering the same expense in the books twice.
    if (transaction.status !== 'pending') throw refused('already_filed', 'This transaction is filed already.');
    if (action === 'expense') {
      // Read just for expenses, and before anything is written, so a bad category leaves the
      // transaction pending.
      const { category } = readFields(request.body, { category: text({ pattern: /^[a-z_]+$/ }) });
      const { amount_cents, date, merchant } = transaction;
      addOwnExpense(state, signedIn(state, request), { category, amount_cents, expense_date: date, vendor: merchant });
      transaction.suggested_category = category;
    }
    // Set after the booking, so if that throws the transaction can still be filed.
    transaction.status = STATUS_AFTER[action];
    return { data: transaction };
  });
}
