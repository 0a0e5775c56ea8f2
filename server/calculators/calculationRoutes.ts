/*
 * Serves saved calculations: listing, showing, creating, copying, converting, comparing and
 * deleting them. Each handler starts from the signed-in person's own list, so somebody else's ulid
 * is simply not found. New records from the three creating routes go through `add`, which gives
 * the id and puts them at the front. Results are not stored: `answerOf` works them out from the
 * inputs for each answer.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { signedIn } from '../account/signedIn';
import type { RouteContext } from '../account/state';
import { day, oneOf, readFields, text, whole } from '../http/fields';
import { invalid, notFound, refused } from '../http/refusal';
import { found, type OfOne } from '../http/rows';
import { answerOf, calculationsOf, type Saved, TEMPLATES, varianceOf } from './calculations';

const CALCULATIONS = '/api/v1/personal/calculations';
const ONE = `${CALCULATIONS}/:ulid`;

/**
 * `kinds` limits what the body may call itself: a new calculation may be either kind, while a
 * conversion accepts 'actual' only.
 */
function readCalculation(body: unknown, ...kinds: Saved['kind'][]) {
  const { name, kind, ...inputs } = readFields(body, {
    name: text(),
    kind: oneOf(...kinds),
    start: day,
    end: day,
    gross_cents: whole(),
    loaded_miles: whole(),
    empty_miles: whole(),
    working_days: whole(),
  });
  // ISO dates compare correctly as strings. A period of one day, with equal dates, is allowed.
  if (inputs.end < inputs.start) throw invalid({ end: ['The end date is before the start date.'] });
  return { name, kind, inputs };
}

/** An owner-operator's saved forecasts and actuals. */
export function calculationRoutes(app: FastifyInstance, { state }: RouteContext) {
  const listOf = (request: FastifyRequest) => calculationsOf(state, signedIn(state, request));
  const find = (request: FastifyRequest<OfOne>) => found(listOf(request), request.params.ulid);
  const add = (request: FastifyRequest, reply: FastifyReply, fields: Omit<Saved, 'ulid'>) => {
    // The new ulid comes after the spread because a copied calculation brings its original's id
    // along.
    const saved = { ...fields, ulid: randomUUID() };
    listOf(request).unshift(saved);
    return reply.code(201).send({ data: answerOf(saved) });
  };

  app.get('/api/v1/personal/calculation-templates', async (request) => {
    signedIn(state, request);
    return { data: TEMPLATES };
  });

  app.get(CALCULATIONS, async (request) => ({ data: listOf(request).map(answerOf) }));
  app.get<OfOne>(ONE, async (request) => ({ data: answerOf(find(request)) }));

  app.get<OfOne>(`${ONE}/variance`, async (request) => {
    const { source, inputs } = find(request);
    if (!source) throw notFound('This calculation was not made from a forecast.');
    // The forecast goes first; swapping the two would turn the sign of each difference.
    return { data: varianceOf(source.inputs, inputs) };
  });

  app.get<OfOne>(`${ONE}/export/pdf`, async (request, reply) => {
    find(request);
    return reply.sendFile('files/statement.pdf');
  });

  app.post(CALCULATIONS, async (request, reply) => {
    // Asks for the sign-in before the body is read, so that it comes ahead of any complaint about
    // the fields.
    signedIn(state, request);
    return add(request, reply, readCalculation(request.body, 'forecast', 'actual'));
  });

  app.post<OfOne>(`${ONE}/duplicate`, async (request, reply) => {
    const original = find(request);
    // Kind and source are copied too, so the copy of a converted actual can still be compared with
    // its forecast.
    return add(request, reply, { ...original, name: `${original.name} (copy)` });
  });

  app.post<OfOne>(`${ONE}/convert-to-actual`, async (request, reply) => {
    const { ulid, kind, inputs } = find(request);
    // Checked before the body is read: an actual is refused whatever was sent with it.
    if (kind !== 'forecast') throw refused('not_a_forecast', 'Only a forecast can be converted.');
    return add(request, reply, { ...readCalculation(request.body, 'actual'), source: { ulid, inputs } });
  });

  app.delete<OfOne>(ONE, async (request, reply) => {
    const calculations = listOf(request);
    // `find` refuses an unknown ulid before `splice` runs. Without that, `indexOf` would give -1
    // and `splice(-1, 1)` would remove the last calculation.
    calculations.splice(calculations.indexOf(find(request)), 1);
    return reply.code(204).send();
  });
}
