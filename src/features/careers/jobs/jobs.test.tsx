/*
 * Runs the signed-in app against a fake network and checks postings, applications and the board by
 * what stands on the screen, what was sent and what was stored. A test sets the first answers,
 * starts the app at an address, mostly through openJob, and then presses buttons. The storage and
 * the fake link opener are shared between tests, so afterEach puts them back.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as Linking from 'expo-linking';
import { router } from 'expo-router';
import { setToken } from '@/core/api/credentials';
import { fakeNetwork, lateAnswer } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { startSignedIn } from '@/core/shell/app.testing';
import { kv } from '@/platform/storage/kv';
import type { JobContact } from './records';
import { loadSharePrefs, saveSharePrefs } from './sharePrefs';

// openURL alone is replaced, so the app still gets the rest of the real module; the fake answers
// true, as if the phone had opened the link.
jest.mock('expo-linking', () => ({ ...jest.requireActual('expo-linking'), openURL: jest.fn(async () => true) }));

const network = fakeNetwork();
const P = '/api/v1/personal';
const OWN_JOB = 'This job belongs to your company.';
const openURL = jest.mocked(Linking.openURL);
/**
 * Awaiting act lets the work that a press sets off reach the screen before the next line looks at
 * it.
 */
const tap = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

async function openJob(contact?: JobContact, address = '/jobs/J1') {
  network.answer(`GET ${P}/jobs/J1`, { body: { ulid: 'J1', title: 'Night linehaul', contact } });
  const app = await startSignedIn(network, { address });
  await screen.findByText('Night linehaul');
  return app;
}

afterEach(() => {
  jest.restoreAllMocks();
  // mockClear forgets the calls but keeps the fake's answer; a call left over from one test would
  // fail the next one that expects none.
  openURL.mockClear();
  kv.remove('tarvelo.apply_share_prefs');
});

describe('a posting', () => {
  const stateOf = (testID: string) => {
    const button = screen.queryByTestId(testID);
    // A missing button and a disabled one are told apart, because a posting may hide a button or
    // show it switched off.
    return button ? (button.props.accessibilityState?.disabled ? 'off' : 'on') : 'hidden';
  };

  test.each<[JobContact | undefined, string]>([
    [undefined, 'on on on'],
    [{ phone: false }, 'on hidden on'],
    [{ own: true, phone: false }, 'off off off'],
    [{ external: true }, 'hidden hidden on'],
    [{ external: true, own: true }, 'hidden hidden off'],
  ])('with the contact %j has Message, Show phone and Apply: %s', async (contact, states) => {
    await openJob(contact);
    expect(['job-message', 'job-phone', 'job-apply'].map(stateOf).join(' ')).toBe(states);
  });

  test('that is reposted is applied for on its own site', async () => {
    const app = await openJob({ external: true, apply_url: 'https://jobs.example/1' });
    await tap('job-apply');
    expect(openURL).toHaveBeenCalledWith('https://jobs.example/1');
    expect(app.getPathname()).toBe('/jobs/J1');
  });

  test('opens nothing but a web page', async () => {
    await openJob({ external: true, apply_url: 'tel:900' });
    await tap('job-apply');
    // The dialog has to be there, or press would find no OK; so the driver is told and not left
    // with a dead button.
    await press('OK');
    expect(openURL).not.toHaveBeenCalled();
  });

  test('dials the digits of its phone, and keeps a message that could not be sent', async () => {
    network.answer(`POST ${P}/jobs/J1/phone`, { body: { phone: '+1 (214) 555-0100' } });
    network.answer(`POST ${P}/jobs/J1/message`, { status: 429 });
    await openJob();
    await tap('job-phone');
    await press('Call');
    expect(openURL).toHaveBeenCalledWith('tel:+12145550100');

    await tap('job-message');
    fireEvent.changeText(screen.getByTestId('job-message-input'), 'Still open?');
    await tap('job-message-send');
    await screen.findByText('Too many requests — try again in a bit');
    await press('OK');
    await tap('job-message');
    // The failure closed the sheet, so the text found here is the draft that useJobContact kept.
    expect(screen.getByTestId('job-message-input').props.value).toBe('Still open?');
  });
});

describe('an application', () => {
  const APPLY = `POST ${P}/jobs/J1/apply`;

  test('is sent once, without types that have no box, and counts as sent on a full phone', async () => {
    // passport is stored but has no box in the form, so just psp and mvr may be sent, in that
    // order.
    saveSharePrefs(['psp', 'passport', 'mvr']);
    network.answer(APPLY, { body: {} });
    await openJob(undefined, '/jobs/apply?ulid=J1');
    // The spy is set after the app has started, so the writes that follow the tap are the ones
    // that fail.
    jest.spyOn(kv, 'set').mockImplementation(() => {
      throw new Error('The disk is full.');
    });
    const send = screen.getByText('Apply — one tap');
    // Both presses fall into one act, before React has drawn the button again, so a guard that
    // waits for a new render would let the second one through.
    await act(async () => [fireEvent.press(send), fireEvent.press(send)]);
    await screen.findByText('Application sent');
    await press('Done');
    expect(network.sentTo(APPLY).map(({ json }) => json)).toEqual([
      { message: null, shared_document_types: ['psp', 'mvr'] },
    ]);
  });

  test('stands among my applications when the signal goes right after it', async () => {
    network.answer(APPLY, { body: {} });
    network.answer(`GET ${P}/jobs`, { body: {} });
    // With the applications offline, the row found below can come from nothing but the phone
    // itself.
    network.answer(`GET ${P}/applications`, 'offline');
    await openJob(undefined, '/jobs/apply?ulid=J1');
    await tap('apply-submit');
    await screen.findByText('Application sent');
    await act(async () => router.replace('/jobs'));
    await press('Done');
    await press('My applications');
    expect(await screen.findByTestId(/^application-local-/)).toHaveTextContent(/Night linehaul.*Submitted/);
  });

  test('that is answered after somebody else has signed in stores nothing for them', async () => {
    const late = lateAnswer();
    network.answer(APPLY, late.answer);
    await openJob(undefined, '/jobs/apply?ulid=J1');
    await tap('apply-submit');
    // The token changes while the request is still waiting, so late.give answers the earlier
    // driver's request, and neither prefs nor the sent screen may come of it.
    await setToken('token-2');
    await act(async () => late.give({ body: {} }));
    expect(loadSharePrefs()).toBeNull();
    expect(screen.queryByText('Done')).toBeNull();
  });

  test('that is refused tells why and stores nothing; a complaint about the note stands under it', async () => {
    const refusal = (errors: object) => ({ status: 422, body: { errors } });
    // The answers are used in turn: the first tap is refused because of the job, in a dialog, and
    // the second because of the note.
    network.answer(APPLY, refusal({ job: ['This job has closed.'] }), refusal({ message: ['Too long.'] }));
    await openJob(undefined, '/jobs/apply?ulid=J1');
    await tap('apply-submit');
    await screen.findByText('This job has closed.');
    await press('OK');
    await tap('apply-submit');
    await screen.findByText('Too long.');
    expect(screen.queryByText('Couldn’t apply')).toBeNull();
    expect(loadSharePrefs()).toBeNull();
  });

  test("leaves its documents for the same person's next sign-in, and for nobody else", async () => {
    saveSharePrefs(['psp']);
    // The reason decides: the choice is still there after 'sign-out' and gone after
    // 'other-account'.
    await clearAccountData('sign-out');
    expect(loadSharePrefs()).toEqual(['psp']);
    await clearAccountData('other-account');
    expect(loadSharePrefs()).toBeNull();
  });
});

test.each<[string, JobContact, string, string, string]>([
  ['a sixth search', {}, '/jobs', 'jobs-save-search', 'You can save up to 5 searches.'],
  ['a second application', {}, '/jobs/apply?ulid=J1', 'apply-submit', 'You’ve already applied to this job.'],
  ['an application to one’s own company', { own: true }, '/jobs/apply?ulid=J1', 'apply-submit', OWN_JOB],
  ['a call to one’s own company', {}, '/jobs/J1', 'job-phone', OWN_JOB],
])('%s that is refused without a word gets the usual reason', async (_, contact, address, button, reason) => {
  network.answer(`GET ${P}/jobs`, { body: { data: [{ ulid: 'J1', title: 'Night linehaul' }] } });
  for (const route of ['job-alerts', 'jobs/J1/apply', 'jobs/J1/phone']) {
    // With no errors in the body, the sentence on the screen has to come from the app itself. A
    // row of the table meets one of these three refusals.
    network.answer(`POST ${P}/${route}`, { status: 422, body: {} });
  }
  // The board at /jobs lists the same title, so the wait inside openJob works for that row too.
  await openJob(contact, address);
  await tap(button);
  await screen.findByText(reason);
  await press('OK');
});

test('the board says when a search is not saved, and when alerts could not be read or deleted', async () => {
  network.answer(`GET ${P}/jobs`, { body: {} });
  // The server's own reason has to win over the app's usual sentence about 5 searches.
  network.answer(`POST ${P}/job-alerts`, {
    status: 422,
    body: { errors: { alerts: ['Pause an older alert first.'] } },
  });
  const alerts = [{ ulid: 'A1', states: [], digest: 'weekly' }];
  // The first read fails, and the second one, after Retry, brings the alert.
  network.answer(`GET ${P}/job-alerts`, { status: 400 }, { body: { data: alerts } });
  network.answer(`DELETE ${P}/job-alerts/A1`, 'offline');
  await startSignedIn(network, { address: '/jobs' });
  await screen.findByText('No jobs match your filters');
  await tap('jobs-save-search');
  await screen.findByText('Pause an older alert first.');
  expect(network.sentTo(`POST ${P}/job-alerts`)[0]?.json).toEqual({ digest: 'instant' });
  await press('OK');

  await press('Alerts');
  fireEvent.press(await screen.findByText('Retry'));
  await screen.findByText('Any state');
  await tap('alert-delete-A1');
  await screen.findByText('Not confirmed');
  await press('OK');
  // The delete was not confirmed, so the alert stays in the list and its bin has to work again for
  // another try.
  await waitFor(() => expect(screen.getByTestId('alert-delete-A1')).toBeEnabled());
});
