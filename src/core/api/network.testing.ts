/**
 * A network for tests, in place of the global fetch. At the top of a test file: `const network = fakeNetwork();`
 * In a test: `network.answer('GET /api/v1/me', { body: me })`; `network.requests` holds what the app has sent.
 */

type SentRequest = {
  method: string;
  /** Without the server's name and the query. */
  path: string;
  /** With its question mark, or nothing. */
  query: string;
  /** By names in small letters. */
  headers: Record<string, string>;
  json: unknown;
  form: FormData | null;
};

type Reply = { status?: number; body?: unknown; text?: string; headers?: Record<string, string> };

/** A reply, one that is worked out from the request, no connection, or a server that never answers. */
export type NetworkAnswer = Reply | ((request: SentRequest) => Reply | Promise<Reply>) | 'offline' | 'silent';

export type FakeNetwork = {
  /** Each answer serves one request to the route ("POST /api/v1/loads"), the last one all that follow. */
  answer: (route: string, ...answers: [NetworkAnswer, ...NetworkAnswer[]]) => void;
  /** Without signal no request gets through, whatever was set as its answer. */
  setOnline: (online: boolean) => void;
  requests: SentRequest[];
  /** The requests to one route, in their order. */
  sentTo: (route: string) => SentRequest[];
};

/** An `answer` that stays on its way until the test gives it. */
export function lateAnswer() {
  let give: (reply: Reply) => void = () => {};
  const reply = new Promise<Reply>((resolve) => {
    give = resolve;
  });
  return { answer: () => reply, give };
}

const routeOf = ({ method, path }: SentRequest) => `${method} ${path}`;

function readRequest(address: string, { method = 'GET', headers, body }: RequestInit): SentRequest {
  const { pathname, search } = new URL(address);
  return {
    method,
    path: pathname,
    query: search,
    headers: Object.fromEntries(new Headers(headers)),
    json: typeof body === 'string' ? JSON.parse(body) : undefined,
    form: body instanceof FormData ? body : null,
  };
}

const aborted = (signal: AbortSignal | null | undefined) =>
  new Promise<never>((_, reject) => {
    const fail = () => reject(new DOMException('The operation was aborted.', 'AbortError'));
    if (signal?.aborted) fail();
    signal?.addEventListener('abort', fail);
  });

function respond({ status = 200, body, text, headers = {} }: Reply): Response {
  const content = text ?? (body === undefined ? null : JSON.stringify(body));
  return new Response(content, { status, headers });
}

export function fakeNetwork(): FakeNetwork {
  const answers = new Map<string, NetworkAnswer[]>();
  const requests: SentRequest[] = [];
  const realFetch = globalThis.fetch;
  let online = true;

  const nextAnswer = (request: SentRequest): NetworkAnswer => {
    const route = routeOf(request);
    const left = answers.get(route);
    const answer = left && left.length > 1 ? left.shift() : left?.[0];
    return answer ?? { status: 404, body: { message: `The test has no answer for ${route}.` } };
  };

  const reply = async (request: SentRequest): Promise<Response> => {
    const answer = online ? nextAnswer(request) : 'offline';
    if (answer === 'offline') throw new TypeError('Network request failed');
    if (answer === 'silent') return new Promise(() => {});
    return respond(typeof answer === 'function' ? await answer(request) : answer);
  };

  beforeEach(() => {
    answers.clear();
    requests.length = 0;
    online = true;
    globalThis.fetch = async (address, options = {}) => {
      const request = readRequest(String(address), options);
      requests.push(request);
      return Promise.race([reply(request), aborted(options.signal)]);
    };
  });

  afterEach(() => {
    globalThis.fetch = realFetch;
  });

  return {
    answer: (route, ...given) => void answers.set(route, given),
    setOnline: (value) => {
      online = value;
    },
    requests,
    sentTo: (route) => requests.filter((request) => routeOf(request) === route),
  };
}
