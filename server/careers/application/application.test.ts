/*
 * Calls the dossier and onboarding routes as a driver and checks what they refuse, keep and give
 * back. Each test starts its own server through `asDriver`. Within a test the order of calls
 * counts, since later ones read what earlier ones saved.
 */
import { formOf, startServer } from '../../testing/startServer';

const DOSSIER = '/api/v1/personal/dossier';
const OB1 = '/api/v1/personal/onboardings/OB1';

async function asDriver() {
  const { call, signIn } = startServer();
  const token = await signIn('driver');
  return { call, signIn, token, send: (request: string, json?: unknown) => call(request, { token, json }) };
}

test('a refused section names its rows and kinds, and changes nothing', async () => {
  const { send } = await asDriver();
  const before = (await send(`GET ${DOSSIER}`)).body;
  const [employer] = before.data.employers;
  const { body } = await send(`PUT ${DOSSIER}`, {
    employers: [employer, { ...employer, from: '2020-13' }],
    experience: { dbl: { miles: 'far' } },
  });
  // Errors follow the order of the dossier's sections, not of the body: `employers` is sent first,
  // yet `experience` is reported first. Row 0 passes, so the bad month carries index 1.
  expect(Object.keys(body.errors)).toEqual(['experience.dbl.miles', 'employers.1.from']);
  expect((await send(`GET ${DOSSIER}`)).body).toEqual(before);
});

test('the SSN on file stays when none is sent, and only its end is ever given back', async () => {
  const { send } = await asDriver();
  const { data } = (await send(`GET ${DOSSIER}`)).body;
  // `data` carries `ssn_last4` but no `ssn`; the digits on file are enough to pass.
  expect((await send(`PUT ${DOSSIER}`, data)).body.data.ssn_last4).toBe('4821');
  const saved = (await send(`PUT ${DOSSIER}`, { ...data, ssn: '512-44-9073' })).body;
  expect(saved.data).toEqual({ ...data, ssn_last4: '9073' });
});

test("an onboarding takes a draft unchecked, refuses what is incomplete, and is nobody else's", async () => {
  const { call, signIn, token, send } = await asDriver();
  const save = (draft: boolean) => send(`PUT ${OB1}/sections/references`, { references: [{ name: 'Lena' }], draft });
  expect((await save(true)).status).toBe(200);
  expect(Object.keys((await save(false)).body.errors)).toEqual(['references.0.phone']);

  const form = formOf({ type: 'cdl_copy', 'files[]': new File(['x'], 'front.jpg', { type: 'image/jpeg' }) });
  const upload = await call(`POST ${OB1}/files/cdl`, { token, form });
  // Two sides are wanted and one is sent, and the expiry date is missing; the license number may
  // be left out.
  expect(Object.keys(upload.body.errors)).toEqual(['files', 'expires_at']);

  const choices = { applying_as: 'company_driver', employment_type: 'contractor_1099', certify: false };
  const submission = await send(`POST ${OB1}/application`, choices);
  expect(Object.keys(submission.body.errors)).toEqual(['certify', 'addresses', 'dna']);
  // The refused submission left the onboarding a draft, so there is nothing to sign.
  expect((await send(`POST ${OB1}/sign`)).status).toBe(422);
  expect((await call(`GET ${OB1}`, { token: await signIn('boss') })).status).toBe(404);
});
