/*
 * Serves the job board to a signed-in person: searching postings, reaching the company behind one,
 * applying, and saving searches as alerts. A request that names a job goes through visit, which
 * finds the caller and the job; those that contact a company go on through asCandidate, which
 * turns away the company's own staff and counts the contact. Applications and alerts live in
 * jobSearchOf, one record per person within the server's state. The handlers change those arrays
 * in place, newest first, so later reads show the change.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isRecord } from '@/core/api/json';
import { DQF_DOCUMENT_TYPES } from '@/core/catalog/enums';
import { dayAt } from '@/demo/dates';
import type { Person } from '../../account/people';
import { signedIn } from '../../account/signedIn';
import type { RouteContext } from '../../account/state';
import { messageSeller } from '../../chats/marketChats';
import { clearable, oneOf, readFields, text } from '../../http/fields';
import { keptForEach } from '../../http/kept';
import { limit } from '../../http/limit';
import { page } from '../../http/page';
import { invalid, notFound, refused } from '../../http/refusal';
import type { OfOne } from '../../http/rows';
import { sendSample } from '../../http/sampleAnswer';
import { sellerNamed } from '../../market/companies';
import { findJob, JOBS, type Job } from '../../market/jobs';
import { buyerOf } from '../../market/market';
import { countryOf } from '../../market/places';
import { companyNameOf, contactOf, postingOf } from './postings';

const PERSONAL = '/api/v1/personal';
const MOST_ALERTS = 5;
const CONTACTS_PER_MINUTE = 10;

type Alert = { ulid: string; states: string[]; driver_type: string | null; digest: string };

const applicationTo = (job: Job, ulid: string, status: string, created_at: string) => ({
  ulid,
  job_ulid: job.ulid,
  job_title: job.title,
  company_name: companyNameOf(job),
  status,
  created_at,
});

/**
 * Job ulid to status, in the order the list shows them. jobSearchOf turns the position into id and
 * age: the first entry becomes DA1 with day offset -1, the second DA2 with -4, then -7 and -10.
 */
const SAMPLE_APPLICATIONS = { DJ2: 'viewed', DJ7: 'shortlisted', DJ4: 'hired', DJ11: 'rejected' };
const SAMPLE_ALERTS: Alert[] = [
  { ulid: 'DAL1', states: ['TX', 'OK'], driver_type: 'company_driver', digest: 'instant' },
  { ulid: 'DAL2', states: [], driver_type: 'owner_operator', digest: 'daily' },
];

/**
 * One account gets the samples, and everybody else starts with empty lists. SAMPLE_ALERTS is
 * spread into a new array because the routes unshift and splice the kept one; sharing the constant
 * would carry one state's changes into another.
 */
const jobSearchOf = keptForEach(({ email }: Person) => {
  const hasSamples = email === 'driver@tarvelo.example';
  return {
    applications: Object.entries(hasSamples ? SAMPLE_APPLICATIONS : {}).flatMap(([ulid, status], index) => {
      const job = findJob(ulid);
      return job ? [applicationTo(job, `DA${index + 1}`, status, dayAt(-1 - index * 3, 10))] : [];
    }),
    alerts: hasSamples ? [...SAMPLE_ALERTS] : [],
  };
});

/** The list under a name in a body, each entry of it checked. */
function listIn(body: unknown, name: string, isValid: (entry: string) => unknown, complaint: string): string[] {
  // A body that is no record, or a missing, null or otherwise falsy value, counts as an empty
  // list, so the field may be left out.
  const list = (isRecord(body) && body[name]) || [];
  if (!Array.isArray(list)) throw invalid({ [name]: [complaint] });
  const wrong = list.findIndex((entry) => !isValid(entry));
  // Names the first bad entry by its position: states of TX and ZZ give the key states.1.
  if (wrong >= 0) throw invalid({ [`${name}.${wrong}`]: [complaint] });
  return list;
}

/** The job board: postings, the ways to their companies, applications and saved searches. */
export function jobRoutes(app: FastifyInstance, { state }: RouteContext) {
  const jobSearchFor = (request: FastifyRequest) => jobSearchOf(state, signedIn(state, request));
  const posting = (job: Job, person: Person) => postingOf(job, person, buyerOf(state, person).jobFavorites);

  function visit(request: FastifyRequest<OfOne>) {
    const person = signedIn(state, request);
    const job = findJob(request.params.ulid);
    if (!job) throw notFound();
    return { person, job };
  }

  function asCandidate(request: FastifyRequest<OfOne>) {
    const { person, job } = visit(request);
    // The own-job check stands before the limit, so an attempt refused here uses up none of the
    // allowance. The limit's key holds the person and not the job or the route, so phone, message
    // and application draw on one count across all jobs.
    if (contactOf(job, person).own) throw refused('own_job', 'This job belongs to your company.');
    limit(state, `job ${person.id}`, CONTACTS_PER_MINUTE);
    return { person, job };
  }

  app.get<{ Querystring: Record<string, unknown> }>(`${PERSONAL}/jobs`, async (request, reply) => {
    const person = signedIn(state, request);
    const { state: code, driver_type } = request.query;
    // An absent or empty parameter leaves its condition out. The state code is uppercased first,
    // so tx finds jobs listed under TX, while driver_type must match exactly.
    const fitting = JOBS.filter(
      (job) =>
        (!code || job.states.includes(String(code).toUpperCase())) && (!driver_type || job.driver_type === driver_type),
    );
    const postings = fitting.map((job) => posting(job, person));
    return sendSample(request, reply, page(postings, request.query));
  });

  app.get<OfOne>(`${PERSONAL}/jobs/:ulid`, async (request, reply) => {
    const { person, job } = visit(request);
    return sendSample(request, reply, { data: posting(job, person) });
  });

  app.post<OfOne>(`${PERSONAL}/jobs/:ulid/phone`, async (request) => {
    const { person, job } = asCandidate(request);
    return { phone: contactOf(job, person).phone ? sellerNamed(companyNameOf(job)).phone : null };
  });

  app.post<OfOne>(`${PERSONAL}/jobs/:ulid/message`, async (request, reply) => {
    const { person, job } = asCandidate(request);
    const { message } = readFields(request.body, { message: text({ max: 2000, pattern: /\S/ }) });
    const { ulid, title, cover_url } = job;
    const seller = { id: null, name: companyNameOf(job) };
    const conversation_ulid = messageSeller(state, person, { kind: 'job', ulid, title, cover_url, seller }, message);
    return reply.code(201).send({ data: { conversation_ulid } });
  });

  app.post<OfOne>(`${PERSONAL}/jobs/:ulid/apply`, async (request, reply) => {
    const { job } = asCandidate(request);
    readFields(request.body, { message: clearable(text({ max: 2000 })) });
    const isKnown = (type: string) => DQF_DOCUMENT_TYPES.some((known) => known === type);
    listIn(request.body, 'shared_document_types', isKnown, 'This is no type of document.');
    const { applications } = jobSearchFor(request);
    // One application per person and job, whatever its status: a sample application that was
    // rejected blocks a new one too.
    if (applications.some(({ job_ulid }) => job_ulid === job.ulid)) {
      throw invalid({ job: ['You have already applied to this job.'] });
    }
    const application = applicationTo(job, randomUUID(), 'submitted', new Date().toISOString());
    applications.unshift(application);
    return reply.code(201).send(application);
  });

  app.get(`${PERSONAL}/applications`, async (request) => page(jobSearchFor(request).applications, request.query));

  app.get(`${PERSONAL}/job-alerts`, async (request) => ({ data: jobSearchFor(request).alerts }));

  app.post(`${PERSONAL}/job-alerts`, async (request, reply) => {
    const { alerts } = jobSearchFor(request);
    const { driver_type = null, digest } = readFields(request.body, {
      driver_type: clearable(oneOf('company_driver', 'owner_operator', 'lease_operator')),
      digest: oneOf('instant', 'daily'),
    });
    const states = listIn(request.body, 'states', countryOf, 'Enter the two letters of a state.');
    // Checked after the fields and before anything is stored. The two sample alerts count as well,
    // so that account can add three before the next is refused.
    if (alerts.length >= MOST_ALERTS) throw invalid({ alerts: [`You can save up to ${MOST_ALERTS} searches.`] });
    const alert = { ulid: randomUUID(), states, driver_type, digest };
    alerts.unshift(alert);
    return reply.code(201).send({ data: alert });
  });

  app.delete<OfOne>(`${PERSONAL}/job-alerts/:ulid`, async (request, reply) => {
    const { alerts } = jobSearchFor(request);
    const index = alerts.findIndex(({ ulid }) => ulid === request.params.ulid);
    // The search covers the caller's own alerts, so somebody else's ulid answers as not found.
    // Without this check, splice would take -1 as the last alert and remove that one.
    if (index < 0) throw notFound();
    alerts.splice(index, 1);
    return reply.code(204).send();
  });
}
