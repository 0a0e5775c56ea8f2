/*
 * Runs the employment screen inside the signed-in app against a fake network. Answers are queued
 * per method and address before the step that needs them, and the tests then read the screen and
 * the requests that were sent.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';

const network = fakeNetwork();
const EMPLOYMENTS = '/api/v1/personal/employments';
/**
 * Both required fields show this same sentence, so the test counts its copies to tell how many
 * fields still complain.
 */
const REQUIRED = 'Company and start date are required.';

const type = (field: string, text: string) => fireEvent.changeText(screen.getByTestId(`employment-${field}`), text);
const press = (name: string) => fireEvent.press(screen.getByTestId(`employment-${name}`));

test('a list that could not be read is not an empty one; an entry is checked, refused, and added', async () => {
  // The first read fails with 429 and the empty list waits for a later read, so the empty text
  // must not appear yet.
  network.answer(`GET ${EMPLOYMENTS}`, { status: 429 }, { body: { data: [] } });
  await startSignedIn(network, { address: '/employment' });
  await screen.findByText('Retry');
  expect(screen.queryByText('No employment history yet')).toBeNull();

  // Two spaces count as no company, which together with the untouched start date makes two
  // messages.
  type('company', '  ');
  press('add');
  expect(screen.getAllByText(REQUIRED)).toHaveLength(2);
  // Typing a name removes one message at once, without another press of the button.
  type('company', ' Mesa ');
  expect(screen.getAllByText(REQUIRED)).toHaveLength(1);
  // February 30 has the right form but doesn't exist, so the entry is stopped before any POST.
  type('from', '02/30/2023');
  press('add');
  screen.getByText('That month has no such day.');
  expect(network.sentTo(`POST ${EMPLOYMENTS}`)).toEqual([]);

  // The first POST is refused with a message for from_on, the second is accepted.
  network.answer(
    `POST ${EMPLOYMENTS}`,
    { status: 422, body: { errors: { from_on: ['Too early.'] } } },
    { body: { data: {} } },
  );
  type('from', '02/28/2023');
  press('more');
  // A lone space in the end date must pass the check and be sent as null.
  type('to', ' ');
  type('position', ' OTR ');
  type('reason', 'Moved');
  press('add');
  await screen.findByText('Too early.');
  press('add');
  // The link is back and the company is empty, which shows that a new, collapsed form has replaced
  // the old one.
  await screen.findByTestId('employment-more');
  expect(screen.getByTestId('employment-company')).toHaveProp('value', '');
  // Index 1 is the second POST, sent with nothing retyped after the refusal. Names are trimmed and
  // 02/28/2023 has become 2023-02-28.
  expect(network.sentTo(`POST ${EMPLOYMENTS}`)[1]?.json).toEqual({
    company: 'Mesa',
    position: 'OTR',
    driver_type: null,
    from_on: '2023-02-28',
    to_on: null,
    reason_for_leaving: 'Moved',
  });
});

test('only a self-reported entry can be deleted, after a question', async () => {
  const verified = { ulid: 'A', company: 'Mesa', position: 'OTR', from_on: '2020-01-02', to_on: null, verified: true };
  const own = { ...verified, ulid: 'B', company: 'Fox', verified: false };
  // The second list lacks entry B, as the server's would after the delete.
  network.answer(`GET ${EMPLOYMENTS}`, { body: { data: [own, verified] } }, { body: { data: [verified] } });
  network.answer(`DELETE ${EMPLOYMENTS}/B`, { status: 204 });
  await startSignedIn(network, { address: '/employment' });
  // The texts of a row are joined without spaces, hence "MesaVerifiedOTR".
  expect(await screen.findByTestId('employment-A')).toHaveTextContent('MesaVerifiedOTR · Jan 2, 2020 — Present');
  expect(screen.queryByTestId('employment-delete-A')).toBeNull();
  press('delete-B');
  await screen.findByText('Remove this entry?');
  fireEvent.press(screen.getByText('Delete'));
  await waitFor(() => expect(screen.queryByTestId('employment-B')).toBeNull());
});
