/** @jest-environment node */
import { thisYear } from '@/demo/dates';
import { setDate } from './testing/setDate';
import { formOf, startServer } from './testing/startServer';

/**
 * Started at the real date, before any test moves the clock, so the new year comes while it runs.
 */
const api = startServer();
const next = thisYear + 1;
/**
 * A function, so that each upload gets a File of its own.
 */
const photo = () => new File(['photo'], 'photo.jpg', { type: 'image/jpeg' });
/**
 * Expires on 5 January. With the clock on the 2nd that makes the 3 days_left expected below.
 */
const paper = { type: 'title', equipable_type: 'truck', equipable: 'ET1', expires_at: `${next}-01-05` };
const trailer = {
  kind: 'equipment_sale',
  category_id: 3,
  title: 'Dry van',
  city: 'Waco',
  state: 'TX',
  allow_calls: true,
};

afterAll(() => api.server.close());
afterEach(() => jest.useRealTimers());

// A row gives the end of the title, who asks, the request, what goes with it and the part of the
// answer that must match. In `years`, key 0 checks the first entry of the list alone.
test.each<[what: string, who: string, request: string, sent: object, answer: object]>([
  ['it has its tax year', 'driver', `GET driver/1099?year=${next}`, {}, { is_current: true }],
  ['its pay can be chosen', 'driver', 'GET driver/settlements', {}, { years: { 0: next } }],
  ['the figures are its own', 'owner', 'GET personal/insights', {}, { year: next }],
  [
    'a paper’s days are counted from today',
    'owner',
    'GET personal/cab?equipable_type=truck&equipable=ET1',
    {},
    { data: { slots: expect.arrayContaining([expect.objectContaining({ type: 'title', days_left: 3 })]) } },
  ],
  ['the readings of a month begin anew', 'owner', 'GET personal/ai/quota', {}, { remaining: 10 }],
  [
    'a receipt is read as of yesterday',
    'driver',
    'POST driver/expenses/extract-receipt',
    { form: formOf({ file: photo() }) },
    { fields: { expense_date: `${next}-01-01` } },
  ],
  [
    'a trailer of the year after it can be sold',
    'owner',
    'POST marketplace/my/listings',
    { json: { ...trailer, year: next + 1 } },
    { data: { year: next + 1 } },
  ],
])('when a new year begins while the server runs, %s', async (_what, who, request, sent, answer) => {
  // Signing in and both uploads come before the clock moves: the paper has to be there already,
  // and the reading has to fall in the old month for the quota of 10 to show a fresh start.
  const [token, owner] = [await api.signIn(who), await api.signIn('owner')];
  const form = formOf({ ...paper, file: photo() });
  await api.call('POST /api/v1/personal/documents', { token: owner, form });
  const pages = formOf({ 'files[]': photo() });
  await api.call('POST /api/v1/personal/statements/extract', { token: owner, form: pages });
  // Months count from 0, so this is 2 January at noon, local time.
  setDate(new Date(next, 0, 2, 12));
  // Puts the common prefix in after the method: GET driver/settlements becomes GET
  // /api/v1/driver/settlements.
  const { body } = await api.call(request.replace(' ', ' /api/v1/'), { token, ...sent });
  expect(body).toMatchObject(answer);
});
