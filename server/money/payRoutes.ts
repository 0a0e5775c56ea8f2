/*
 * Serves the driver's statements, earnings and tax form, and the running week for whoever is
 * signed in. The driver's routes go through payFor, which checks the role, issues the statements
 * that are due into a kept list and cuts the year asked for. So a plain GET can add statements,
 * and later requests build on the same list.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { hasRecords } from '../account/people';
import { membershipFor, signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { approvedFor } from '../books/companyExpenses';
import { settingsOf } from '../books/personalSettingRoutes';
import { keptForEachCompany } from '../equipment/employment';
import { optional, readFields, whole } from '../http/fields';
import { limit } from '../http/limit';
import { forbidden } from '../http/refusal';
import { found, type OfOne } from '../http/rows';
import { totalsOf } from '../loads/loadMetrics';
import { loadsFor } from '../loads/loads';
import { advancedTo } from '../office/advances';
import { earningsOf } from './earnings';
import { type IssuedStatement, issueStatements, statementNow } from './statements';
import { payYear, settlementYear, taxSummary } from './years';

/** The sample driver is a contractor; other drivers are employees. */
const isContractor = hasRecords;

/** Newest first. */
const issuedTo = keptForEachCompany((): IssuedStatement[] => []);

/** What the carrier pays a company driver, and everybody's running week. */
export function payRoutes(app: FastifyInstance, { state, print }: RouteContext) {
  function payFor(request: FastifyRequest) {
    const person = signedIn(state, request);
    const membership = membershipFor(person, request);
    // Comes before the issuing, so a request without the driver role adds no statements.
    if (!membership?.roles.includes('driver')) throw forbidden('You don’t drive for this company.');
    const { year } = readFields(request.query, { year: optional(whole({ min: 2000 })) });
    const issued = issuedTo(state, request);
    const { ulid } = membership.company;
    // Changes `issued` in place. The year is cut from it afterwards, so a week that has just ended
    // is in the answer.
    issueStatements(
      issued,
      loadsFor(state, request),
      approvedFor(state, ulid, person),
      advancedTo(state, ulid, person),
    );
    return { person, pay: payYear(issued.map(statementNow), year) };
  }
  // Looks through all years, not just the chosen one, so a ulid needs no year with it.
  const statementFor = (request: FastifyRequest<OfOne>) => found(payFor(request).pay.all, request.params.ulid);

  app.get('/api/v1/driver/settlements', async (request) => settlementYear(payFor(request).pay));

  app.get<OfOne>('/api/v1/driver/settlements/:ulid', async (request) => statementFor(request));

  app.get<OfOne>('/api/v1/driver/settlements/:ulid/pdf', async (request, reply) => {
    // Called for its refusals: without the role or with an unknown ulid it throws before a file is
    // sent.
    statementFor(request);
    return reply.sendFile('files/statement.pdf');
  });

  app.post<OfOne>('/api/v1/driver/settlements/:ulid/email', async (request) => {
    const { number } = statementFor(request);
    const { id, email } = signedIn(state, request);
    // Counted by person, not by statement, and after the lookup, so a wrong ulid doesn't use up a
    // mail.
    limit(state, `statement mail ${id}`, 3);
    print(`E-mail to ${email}: statement ${number}`);
    return { sent_to: email };
  });

  app.get('/api/v1/driver/earnings', async (request) => {
    const { person, pay } = payFor(request);
    return earningsOf(pay, totalsOf(loadsFor(state, request)), isContractor(person));
  });

  app.get('/api/v1/driver/1099', async (request) => {
    const { person, pay } = payFor(request);
    return taxSummary(pay, person, isContractor(person));
  });

  app.get('/api/v1/personal/insights/current-week', async (request) => {
    // No driver role is asked for here, so an owner gets a running week too.
    const person = signedIn(state, request);
    // A goal of 0 becomes null, and progress_pct is then null as well instead of a division by
    // zero. Otherwise it is rounded down: 199,999 of 200,000 gives 99.
    const goal = settingsOf(state, person).weekly_goal_cents || null;
    const { from, to, gross_cents, miles, rpm_cents, trips } = totalsOf(loadsFor(state, request));
    // days_left counts today: getDay is 0 on Sunday, which gives 7, and 6 on Saturday, which gives
    // 1.
    return {
      week_start: from,
      week_end: to,
      gross_cents,
      total_miles: miles,
      rpm_cents,
      trips,
      goal_cents: goal,
      progress_pct: goal && Math.floor((100 * gross_cents) / goal),
      days_left: 7 - new Date().getDay(),
    };
  });
}
