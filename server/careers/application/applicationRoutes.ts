/*
 * Serves a driver's dossier and takes an onboarding from joining a carrier to a signature. Apart
 * from the signing page, requests need a signed-in user, and a body is checked before anything
 * changes. An onboarding is joined, filled with sections and papers, submitted, signed on its page
 * and then refreshed. Submitting requires a complete dossier, but not finished sections or papers.
 * The page and the API share one `Onboarding` object: the page sets `hasSignature`, and a refresh
 * turns that into the status `signed`.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { signedIn } from '../../account/signedIn';
import type { RouteContext } from '../../account/state';
import { oneOf, readFields, text } from '../../http/fields';
import { kept } from '../../http/kept';
import { filesNamed, textsOf } from '../../http/received';
import { invalid, notFound, refused } from '../../http/refusal';
import { found } from '../../http/rows';
import { originOf } from '../../http/sampleAnswer';
import { answersIn, problemsIn, problemsInRows, refuseIfAny } from './answers';
import { applicantOf, startOnboarding } from './applicants';
import { dossierRecord, missingIn, readSections } from './dossier';
import { type Onboarding, onboardingRecord } from './onboarding';
import { CARRIERS, DRIVER_TYPES, FORMS, PAPERS, readersOf, TAX_STATUSES } from './paperwork';

const DOSSIER = '/api/v1/personal/dossier';
const ONBOARDINGS = '/api/v1/personal/onboardings';

type Step = { Params: { ulid: string; key?: string } };

/** By the key in the page's address, which nobody can guess: the page is opened without a token. */
const signingPages = kept(() => new Map<string, Onboarding>());

const signingPage = (content: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Sample signing page</title>
<body style="font: 16px system-ui, sans-serif; max-width: 24rem; margin: 3rem auto; padding: 0 1rem">${content}</body>
</html>`;

/**
 * Takes the code out of a link: `…/apply/c/copper-ridge?ref=1` gives `copper-ridge`, as the match
 * stops at the first character that is not a letter, digit, underscore or hyphen. `Object.hasOwn`
 * keeps inherited names such as `constructor` from passing as carriers.
 */
function carrierIn(given: unknown): Onboarding['carrier'] {
  const { link } = readFields(given, { link: text({ max: 2000 }) });
  const code = /\/apply\/c\/([\w-]+)/.exec(link)?.[1] ?? '';
  if (!Object.hasOwn(CARRIERS, code)) throw invalid({ link: ['No carrier has this application link.'] });
  return code as Onboarding['carrier'];
}

/** The driver's dossier, and the onboardings that carriers run with it. */
export function applicationRoutes(app: FastifyInstance, { state }: RouteContext) {
  const applicant = (request: FastifyRequest) => applicantOf(state, signedIn(state, request));
  const driverType = oneOf(...Object.keys(DRIVER_TYPES));

  // Searches the applicant's own list, so the `ulid` of somebody else's onboarding is answered as
  // not found.
  function onboardingOf(request: FastifyRequest<Step>): Onboarding {
    return found(applicant(request).onboardings, request.params.ulid);
  }

  app.get(DOSSIER, async (request) => dossierRecord(applicant(request).dossier));

  app.put(DOSSIER, async (request) => {
    const { dossier } = applicant(request);
    const { problems, changes } = readSections(answersIn(request.body), dossier);
    // Must stand before `Object.assign`, because `changes` is filled even with values that have
    // problems.
    refuseIfAny(problems);
    return dossierRecord(Object.assign(dossier, changes));
  });

  app.get(ONBOARDINGS, async (request) => ({ data: applicant(request).onboardings.map(onboardingRecord) }));

  app.get(`${ONBOARDINGS}/join`, async (request) => {
    // Called for its refusal alone: the answer is the same for everybody who is signed in.
    signedIn(state, request);
    const types = Object.entries(DRIVER_TYPES).map(([value, label]) => ({ value, label }));
    return { company: CARRIERS[carrierIn(request.query)], types };
  });

  app.post(`${ONBOARDINGS}/join`, async (request, reply) => {
    const { onboardings } = applicant(request);
    const carrier = carrierIn(request.body);
    const { type } = readFields(request.body, { type: driverType });
    return reply.code(201).send(onboardingRecord(startOnboarding(onboardings, carrier, type)));
  });

  app.get<Step>(`${ONBOARDINGS}/:ulid`, async (request) => onboardingRecord(onboardingOf(request)));

  app.put<Step>(`${ONBOARDINGS}/:ulid/sections/:key`, async (request) => {
    const onboarding = onboardingOf(request);
    const form = FORMS.find(({ key }) => key === request.params.key);
    if (!form) throw notFound();
    const { key, repeat } = form;
    // `draft` is taken out so that it is not stored among the form's values.
    const { draft, ...values } = answersIn(request.body);
    const readers = readersOf(form.fields);
    // A draft is stored as it came. Otherwise a form with `repeat` is checked row by row under its
    // own key, as in `references.0.phone`, and one without it field by field.
    if (!draft)
      refuseIfAny(repeat ? problemsInRows(values, key, readers, repeat.min, repeat.max) : problemsIn(values, readers));
    // Replaces the earlier values as a whole, so a field left out is gone, and a draft saved over
    // a finished section reopens it.
    onboarding.forms[key] = { values, isDone: !draft };
    return onboardingRecord(onboarding);
  });

  app.post<Step>(`${ONBOARDINGS}/:ulid/files/:key`, async (request, reply) => {
    const onboarding = onboardingOf(request);
    const paper = PAPERS.find(({ key }) => key === request.params.key);
    if (!paper) throw notFound();
    const readers = readersOf([
      ...paper.dates.map((input) => ({ ...input, type: 'date' as const })),
      ...paper.texts.map((input) => ({ ...input, type: 'text' as const })),
    ]);
    const hasSides = paper.mode === 'sides';
    // A paper with sides needs two files named `files[]`, another needs one. Spreading `false`
    // below adds nothing, so `files` is among the problems only when there are too few.
    const isTooFew = filesNamed(request.form, /^files\[\]$/).length < (hasSides ? 2 : 1);
    refuseIfAny({
      ...(isTooFew && { files: [hasSides ? 'Add both the front and the back.' : 'Add at least one page.'] }),
      ...problemsIn(textsOf(request.form), { type: oneOf(...paper.types), ...readers }),
    });
    onboarding.papers[paper.key] = 'review';
    return reply.code(201).send(onboardingRecord(onboarding));
  });

  app.post<Step>(`${ONBOARDINGS}/:ulid/application`, async (request) => {
    const onboarding = onboardingOf(request);
    const body = answersIn(request.body);
    // Gathers the problems of the body, the certification and the dossier before refusing, so the
    // driver sees them together. Only a literal `true` certifies, not the string.
    refuseIfAny({
      ...problemsIn(body, { applying_as: driverType, employment_type: oneOf(...Object.keys(TAX_STATUSES)) }),
      ...(body.certify !== true && { certify: ['Certify the application to send it.'] }),
      ...missingIn(applicant(request).dossier),
    });
    // An earlier signature was for the application as it was then.
    Object.assign(onboarding, { status: 'submitted', applyingAs: body.applying_as, hasSignature: false });
    return onboardingRecord(onboarding);
  });

  app.post<Step>(`${ONBOARDINGS}/:ulid/sign`, async (request) => {
    const onboarding = onboardingOf(request);
    if (onboarding.status !== 'submitted') throw refused('nothing_to_sign', 'There is nothing to sign now.');
    const key = randomUUID();
    // Stores the onboarding itself and not a copy, so that the refresh route sees a signature made
    // on the page.
    signingPages(state).set(key, onboarding);
    return { url: `${originOf(request)}/signing/${key}` };
  });

  app.get<{ Params: { key: string }; Querystring: { signed?: string } }>('/signing/:key', async (request, reply) => {
    const onboarding = signingPages(state).get(request.params.key);
    if (!onboarding) throw notFound();
    // The page's form has no method or action, so its button sends a GET to this same address with
    // `signed=1`. The flag is set before `content` is chosen, so that request is already answered
    // with the `Signed` page.
    if (request.query.signed) onboarding.hasSignature = true;
    const content = onboarding.hasSignature
      ? '<h1>Signed</h1><p>You can close this page.</p>'
      : `<h1>Your application to ${CARRIERS[onboarding.carrier].name}</h1>
<p>This sample page stands in for a signing service.</p>
<form><button name="signed" value="1" style="font: inherit; padding: .75rem 2rem">Sign</button></form>`;
    return reply.type('text/html').send(signingPage(content));
  });

  app.post<Step>(`${ONBOARDINGS}/:ulid/refresh`, async (request) => {
    const onboarding = onboardingOf(request);
    // Without a signature a refresh changes nothing. Submitting again clears the flag, so an
    // earlier signature cannot bring the status back to `signed`.
    if (onboarding.hasSignature) onboarding.status = 'signed';
    return onboardingRecord(onboarding);
  });
}
