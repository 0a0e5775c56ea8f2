import { createHash } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Part } from '../http/form';

/** What a test asks of the next requests to an address; a `*` at the end of the path takes every longer one. */
export type Fault = {
  path: string;
  method?: string;
  /** How many requests it meets; one when left out. */
  times?: number;
  delayMs?: number;
  status?: number;
  body?: unknown;
  headers?: Record<string, string>;
  /** Cut the connection: before the request is carried out, or after it, so that only the answer is lost. */
  drop?: boolean | 'answer';
  /** Sent as it is, whatever the app expects. */
  raw?: string;
};

export type RecordedRequest = {
  number: number;
  method: string;
  path: string;
  query: string;
  headers: FastifyRequest['headers'];
  json?: unknown;
  parts: Part[];
};

const pathOf = (request: FastifyRequest) => request.url.split('?')[0] ?? '';

const matches = (pattern: string, path: string) =>
  pattern.endsWith('*') ? path.startsWith(pattern.slice(0, -1)) : path === pattern;

/** The test's hand on the back end: what came in, in order, and what is to go wrong next. */
export class TestControl {
  requests: RecordedRequest[] = [];
  #faults: (Fault & { left: number })[] = [];
  #lostAnswers = new WeakSet<FastifyRequest>();

  addFault(fault: Fault) {
    this.#faults.push({ ...fault, left: fault.times ?? 1 });
  }

  clearFaults() {
    this.#faults = [];
  }

  reset() {
    this.requests = [];
    this.clearFaults();
  }

  find = (pattern?: string) => this.requests.filter(({ path }) => !pattern || matches(pattern, path));

  record(request: FastifyRequest) {
    this.requests.push({
      number: this.requests.length + 1,
      method: request.method,
      path: pathOf(request),
      query: request.url.split('?')[1] ?? '',
      headers: request.headers,
      ...(request.form.length === 0 && request.body != null && { json: request.body }),
      parts: request.form,
    });
  }

  /** Lets the next fault for this address happen. Gives true when the request has been answered by it. */
  async meet(request: FastifyRequest, reply: FastifyReply): Promise<boolean> {
    const fault = this.#faults.find(
      ({ left, path, method }) =>
        left > 0 && matches(path, pathOf(request)) && (!method || method.toUpperCase() === request.method),
    );
    if (!fault) return false;
    fault.left -= 1;
    if (fault.delayMs) await wait(fault.delayMs);
    reply.headers(fault.headers ?? {});
    if (fault.drop === 'answer') this.#lostAnswers.add(request);
    else if (fault.drop) this.cut(reply);
    else if (fault.status !== undefined || fault.raw !== undefined || fault.body !== undefined) {
      if (!reply.hasHeader('Content-Type')) reply.type('application/json');
      await reply.code(fault.status ?? 200).send(fault.raw ?? JSON.stringify(fault.body) ?? '');
    } else return false;
    return fault.drop !== 'answer';
  }

  losesAnswer = (request: FastifyRequest) => this.#lostAnswers.has(request);

  cut(reply: FastifyReply) {
    reply.hijack();
    reply.raw.destroy();
  }
}

/** A recorded request as JSON: files by size and digest, their bytes under an address of their own. */
export const describe = ({ parts, ...request }: RecordedRequest) => ({
  ...request,
  parts: parts.map((part, index) => {
    if ('value' in part) return part;
    const { name: filename, type, bytes } = part.file;
    const sha256 = createHash('sha256').update(bytes).digest('hex');
    return { name: part.name, filename, type, size: bytes.length, sha256, bytes: bytesPath(request.number, index) };
  }),
});

const bytesPath = (number: number, part: number) => `/__test/requests/${number}/parts/${part}`;
