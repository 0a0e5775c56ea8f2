/** @jest-environment node */
import { startServer } from '../testing/startServer';

/**
 * Both tests share this server. The second one changes a contact, but of another person than the
 * first one reads.
 */
const { call, signIn, server } = startServer();

afterAll(() => server.close());

test('an agreement belongs to the company that is worked for', async () => {
  const token = await signIn('two');
  const companies = (await call('GET /api/v1/me', { token })).body.data.memberships;
  const asked = companies.map(({ company }: { company: { ulid: string } }) =>
    call('GET /api/v1/driver/personal', { token, headers: { 'X-Company-Id': company.ulid } }),
  );
  // Promise.all keeps the order of the memberships, Northline before Bluebird, whichever answer
  // arrives first.
  const [northline, bluebird] = await Promise.all(asked);
  expect(northline.body.personal.sections).not.toEqual([]);
  expect(bluebird.body).toEqual({ personal: null });
});

test('the carrier’s file, the wallet and the application say the same of a driver', async () => {
  const token = await signIn('driver');
  const read = async (path: string) => (await call(`GET /api/v1/${path}`, { token })).body;
  const contacts = '/api/v1/personal/emergency-contacts';
  const [first] = (await read('personal/emergency-contacts')).data;
  await call(`PUT ${contacts}/${first.ulid}`, {
    token,
    json: { ...first, email: 'luis@home.example', phone: '(312) 555-0177' },
  });
  const { sections } = (await read('driver/personal')).personal;
  const valuesOf = (fields: { value: string }[]) => fields.map(({ value }) => value);
  // The number was changed through the contacts route, so finding it here shows that the agreement
  // reads the live contacts. The second section holds them, one row of name and phone each.
  expect(valuesOf(sections[1].rows[0])).toEqual([first.name, '(312) 555-0177']);

  const [licence] = (await read('personal/wallet')).data;
  const { licenses } = (await read('personal/dossier')).data;
  expect(licenses).toMatchObject([{ number: valuesOf(sections[0].fields)[2], expires: licence.expires_at }]);
  // Compares the day alone: an expiry of 2027-03-14 gives 14 on both sides. It would differ if the
  // printed date had slipped by a day through a time zone.
  expect(new Date(valuesOf(sections[0].fields)[5] ?? '').getDate()).toBe(Number(licence.expires_at.slice(8)));
});
