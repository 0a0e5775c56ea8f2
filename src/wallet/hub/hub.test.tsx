/*
 * Opens the real app at the hub on a faked network and checks what a driver sees and hears there.
 * `openHub` sets the answers, signs in and waits for the required papers; `papers` then reads the
 * spoken labels of a group, which carry both type and state. The cases cover the choice of papers,
 * a very long list, an empty wallet, a double tap and a failed read.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { clearLocalUserData } from '@/core/session/localUserData';
import { startSignedIn } from '@/core/shell/app.testing';
import type { WalletDocument } from '../records';

const network = fakeNetwork();

afterEach(clearLocalUserData);

const truck = { type: 'truck', ulid: 'T1' };

/**
 * The answers must be in place before the app starts, since the hub reads them on opening. The
 * card waited for is drawn only once the wallet has been read.
 */
async function openHub(data: WalletDocument[]) {
  network.answer('GET /api/v1/personal/wallet', { body: { data } });
  network.answer('GET /api/v1/personal/emergency-contacts', { body: { data: [] } });
  const app = await startSignedIn(network, { address: '/documents' });
  await screen.findByTestId('docs-required');
  return app;
}

/** What a screen reader says of each paper. */
const papers = (group: string) =>
  within(screen.getByTestId(group))
    .getAllByLabelText(/, /)
    .map(({ props }) => props.accessibilityLabel);

// The truck's insurance doesn't count as the driver's, so that one is missing. Two licences fill
// one place, and of two medical cards the one valid until 2090 is shown rather than the expired
// one.
test('what a driver must have, whatever the trucks have', async () => {
  const app = await openHub([
    { ulid: 'U1', type: 'insurance', equipable: truck, expires_at: '2090-01-01' },
    { ulid: 'C1', type: 'cdl', expires_at: '2020-01-01' },
    { ulid: 'C2', type: 'cdl', expires_at: '2020-01-01' },
    { ulid: 'M1', type: 'medical_card', expires_at: '2020-01-01', source: 'dqf' },
    { ulid: 'M2', type: 'medical_card', expires_at: '2090-01-01' },
    { ulid: 'O1', type: 'other', original_name: 'Hazmat course.pdf' },
    { ulid: 'O2', type: 'other', source: 'dqf', expires_at: '2090-01-01' },
    { ulid: 'X1', type: 'registration' },
  ]);
  expect(screen.getByTestId('docs-required-aside')).toHaveTextContent('2 of 3 added');
  expect(papers('docs-required')).toEqual(['CDL, Expired', 'Medical card, Valid', 'Insurance, Missing']);
  expect(screen.getByTestId('docs-other')).toHaveTextContent('Other documents');
  // The required card is the header of the same list, so its three papers come first and are cut
  // off. The second licence, the truck's insurance and the registration don't turn up among the
  // rest.
  expect(papers('docs-list').slice(3)).toEqual(['Other, Hazmat course.pdf', 'Other, Valid']);
  // Without an expiry date there is no status to show.
  expect(screen.queryByTestId('docs-row-O1-status')).toBeNull();
  expect(screen.getByTestId('docs-row-O2-dqf')).toHaveTextContent('DQF');
  expect(screen.queryByTestId('hub-employment')).toBeNull();

  fireEvent.press(screen.getByTestId('docs-missing-insurance'));
  await screen.findByText('New document');
  expect(app.getPathnameWithParams()).toBe('/wallet/new?type=insurance');
});

// The bound of 40 is loose on purpose: it tells a windowed list from one that draws all 400,
// whatever the exact window.
test('of hundreds of papers only those near the screen are drawn', async () => {
  await openHub(Array.from({ length: 400 }, (_, place) => ({ ulid: `U${place}`, type: 'other' })));
  await screen.findByTestId('docs-row-U0');
  expect(screen.getAllByTestId(/^docs-row-U\d+$/).length).toBeLessThan(40);
});

test('an empty wallet begins with the licence', async () => {
  await openHub([]);
  screen.getByText('0 of 3 added');
  screen.getByText(/Your CDL is the anchor/);
  expect(papers('docs-required')).toEqual(['CDL, Missing', 'Medical card, Missing', 'Insurance, Missing']);
  // The contacts come with a request of their own, which may be answered after the wallet's.
  await waitFor(() => expect(screen.getByTestId('hub-emergency')).toHaveTextContent(/0 of 2/));
});

test('a hasty double tap shows a paper once', async () => {
  await openHub([{ ulid: 'C1', type: 'cdl' }]);
  const show = screen.getByTestId('docs-show-C1');
  // Both presses fall into one `act`, so the second comes before the screen has been drawn anew.
  act(() => {
    fireEvent.press(show);
    fireEvent.press(show);
  });
  fireEvent.press(await screen.findByTestId('viewer-close'));
  // One close has to be enough. Hidden elements are searched too, since a second viewer might be
  // left where ordinary queries don't look.
  await waitFor(() => expect(screen.queryByTestId('viewer-close', { includeHiddenElements: true })).toBeNull());
});

test('papers that could not be read are not missing', async () => {
  network.answer('GET /api/v1/personal/wallet', { status: 403 });
  await startSignedIn(network, { address: '/documents' });
  await screen.findByText('Something went wrong');
  // A failed read leaves the required card undrawn, so no paper is called missing.
  expect(screen.queryByText('Missing')).toBeNull();

  // The new answer replaces the 403, and "Retry" then has to bring the hub up without a restart.
  network.answer('GET /api/v1/personal/wallet', { body: { data: [{ ulid: 'C1', type: 'cdl' }] } });
  fireEvent.press(screen.getByText('Retry'));
  await screen.findByText('1 of 3 added');
});
