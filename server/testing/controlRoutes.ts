/*
 * Opens the test control over HTTP: requests can be listed, the bytes of their files fetched,
 * faults set or cleared, and everything reset. Incoming faults pass through `readFault`, which
 * turns loose JSON into a `Fault` before the control takes it.
 */
import type { FastifyInstance } from 'fastify';
import { isRecord } from '@/core/api/json';
import { flag, optional, readFields, text, whole } from '../http/fields';
import { invalid, notFound } from '../http/refusal';
import { describe, type Fault, type TestControl } from './control';

function readFault(body: unknown): Fault {
  const given = isRecord(body) ? body : {};
  const { path, ...checked } = readFields<Pick<Fault, 'path' | 'method' | 'times' | 'delayMs' | 'status' | 'raw'>>(
    body,
    {
      path: text(),
      method: optional(text()),
      times: optional(whole({ min: 1 })),
      delayMs: optional(whole()),
      status: optional(whole({ min: 200 })),
      raw: optional((value) => String(value)),
    },
  );
  const fault: Fault = { path, ...checked };
  // Tested by presence and not by value, so an explicit null is kept as a body and goes out as the
  // JSON text null.
  if ('body' in given) fault.body = given.body;
  if (given.drop !== undefined) fault.drop = given.drop === 'answer' ? 'answer' : flag(given.drop);
  if (isRecord(given.headers)) {
    // Header values become strings, so a test may send the number 7 and get '7'.
    fault.headers = Object.fromEntries(Object.entries(given.headers).map(([name, value]) => [name, String(value)]));
  }
  return fault;
}

/** The addresses by which a test in another process reaches the control. */
export function controlRoutes(app: FastifyInstance, control: TestControl, reset: () => void) {
  app.post('/__test/reset', async (_, reply) => {
    control.reset();
    // The control clears its own requests and faults; the callback is for what lies outside it.
    reset();
    return reply.code(204).send();
  });
  app.get<{ Querystring: { path?: string } }>('/__test/requests', async ({ query }) => ({
    data: control.find(query.path).map(describe),
  }));
  app.get<{ Params: { number: string; part: string } }>(
    '/__test/requests/:number/parts/:part',
    async (request, reply) => {
      // A number that is out of range or not numeric finds no entry and ends in a 404, as does a
      // text part.
      const part = control.requests[Number(request.params.number) - 1]?.parts[Number(request.params.part)];
      if (!part || !('file' in part)) throw notFound();
      return reply.type('application/octet-stream').send(part.file.bytes);
    },
  );
  app.post('/__test/faults', async (request, reply) => {
    const faults = Array.isArray(request.body) ? request.body : [request.body];
    if (faults.length === 0) throw invalid({ path: ['Name at least one fault.'] });
    // `map` reads the whole list before the first fault is added, so one bad fault means that none
    // of them is set.
    for (const fault of faults.map(readFault)) control.addFault(fault);
    return reply.code(204).send();
  });
  app.delete('/__test/faults', async (_, reply) => {
    control.clearFaults();
    return reply.code(204).send();
  });
}
