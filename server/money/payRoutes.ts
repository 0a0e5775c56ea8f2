import type { FastifyInstance, FastifyRequest } from 'fastify';
import { demoDateShift, demoWeekStart } from '@/demo/dates';
import { hasRecords, type Person } from '../account/people';
import { companyOf, signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { settingsOf } from '../books/personalSettingRoutes';
import { optional, readFields, whole } from '../http/fields';
import { keptForEach } from '../http/kept';
import { limit } from '../http/limit';
import { forbidden } from '../http/refusal';
import { found, type OfOne } from '../http/rows';
import { earningsOf } from './earnings';
import { perMile, sampleStatement } from './sampleStatements';
import { payYear, settlementYear, taxSummary } from './years';

/** The sample driver is a contractor of long standing; other drivers are employees who began six weeks ago. */
const isContractor = hasRecords;

const statementsOf = keptForEach((person: Person) =>
  Array.from({ length: isContractor(person) ? 70 : 6 }, (_, ago) => sampleStatement(ago)),
);

/** What the carrier pays a company driver, and everybody's running week. */
export function payRoutes(app: FastifyInstance, { state, print }: RouteContext) {
  function payFor(request: FastifyRequest) {
    const person = signedIn(state, request);
    if (!companyOf(person, request)?.roles.includes('driver')) throw forbidden('You don’t drive for this company.');
    const { year } = readFields(request.query, { year: optional(whole({ min: 2000 })) });
    return { person, pay: payYear(statementsOf(state, person), year) };
  }
  const statementFor = (request: FastifyRequest<OfOne>) => found(payFor(request).pay.all, request.params.ulid);

  app.get('/api/v1/driver/settlements', async (request) => settlementYear(payFor(request).pay));

  app.get<OfOne>('/api/v1/driver/settlements/:ulid', async (request) => statementFor(request));

  app.get<OfOne>('/api/v1/driver/settlements/:ulid/pdf', async (request, reply) => {
    statementFor(request);
    return reply.sendFile('files/statement.pdf');
  });

  app.post<OfOne>('/api/v1/driver/settlements/:ulid/email', async (request) => {
    const { number } = statementFor(request);
    const { id, email } = signedIn(state, request);
    limit(state, `statement mail ${id}`, 3);
    print(`E-mail to ${email}: statement ${number}`);
    return { sent_to: email };
  });

  app.get('/api/v1/driver/earnings', async (request) => {
    const { person, pay } = payFor(request);
    return earningsOf(pay, isContractor(person));
  });

  app.get('/api/v1/driver/1099', async (request) => {
    const { person, pay } = payFor(request);
    return taxSummary(pay, person, isContractor(person));
  });

  app.get('/api/v1/personal/insights/current-week', async (request) => {
    const person = signedIn(state, request);
    const goal = settingsOf(state, person).weekly_goal_cents || null;
    const [gross, miles, trips] = hasRecords(person) ? [234_000, 912, 2] : [0, 0, 0];
    return {
      week_start: demoWeekStart(),
      week_end: demoDateShift(demoWeekStart(), 6),
      gross_cents: gross,
      goal_cents: goal,
      progress_pct: goal && Math.floor((100 * gross) / goal),
      days_left: 7 - new Date().getDay(),
      total_miles: miles,
      rpm_cents: perMile(gross, miles),
      trips,
    };
  });
}
