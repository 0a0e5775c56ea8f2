import { routes } from './routes';

/** The sample answer to a request, or nothing when no row knows it. */
export function demoRespond(path: string, method = 'GET', body?: unknown): unknown {
  const row = routes.find(({ re, method: only }) => (only === undefined || only === method) && re.test(path));
  return typeof row?.data === 'function' ? row.data(path, body) : row?.data;
}
