/*
 * Takes the tax card through a refused order, a package that fails and one that gets ready, and
 * checks what was requested and opened. The scripted answers are used up in order, so the presses
 * and waits must keep their sequence.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as Linking from 'expo-linking';
import { fakeNetwork } from '@/core/api/network.testing';
import { openAs, press, wait } from '../books.testing';

// Only openURL is replaced, so the test can read which addresses were opened.
jest.mock('expo-linking', () => ({ ...jest.requireActual('expo-linking'), openURL: jest.fn() }));

const network = fakeNetwork();
const PATH = '/api/v1/personal/tax-packages';
const thisYear = new Date().getFullYear();
const taxPackage = (ulid: string, status: string, download_url?: string) => ({
  ulid,
  year: thisYear - 1,
  status,
  download_url,
});

test('the card follows the ordered package through a failed request, and stops asking at its end', async () => {
  const opened = jest.mocked(Linking.openURL).mockResolvedValue(true);
  network.answer(`GET ${PATH}`, { body: { data: [taxPackage('P0', 'ready', 'tel:900')] } });
  // Three presses on the order button get these in turn: a refusal, P1, then P2.
  network.answer(
    `POST ${PATH}`,
    { status: 422, body: { message: 'No books.' } },
    { body: taxPackage('P1', 'pending') },
    { body: taxPackage('P2', 'pending') },
  );
  network.answer(`GET ${PATH}/P1`, { body: taxPackage('P1', 'failed') });
  // The 404 must not end the following. The card keeps the pending package, and two more requests
  // bring it to ready.
  network.answer(
    `GET ${PATH}/P2`,
    { status: 404 },
    { body: taxPackage('P2', 'processing') },
    { body: taxPackage('P2', 'ready', 'https://files.test/2.zip') },
  );
  await openAs(network, 'owner', '/personal/tax-package', 'Share');
  press('Share');
  press('OK');

  press('Generate package');
  await screen.findByText('No books.');
  press('OK');
  fireEvent.press(await screen.findByText('Generate package'));
  await waitFor(() => expect(network.sentTo(`GET ${PATH}/P1`)).toHaveLength(1));
  fireEvent.press(await screen.findByText('Generate package'));
  await waitFor(() => expect(network.sentTo(`GET ${PATH}/P2`)).toHaveLength(1));
  await wait(3000);
  screen.getByText('Generating… this can take a minute.');
  await wait(20_000);
  // P1 ended at its first answer and P2 at its third. The long wait would show any further
  // request.
  expect(['P1', 'P2'].map((ulid) => network.sentTo(`GET ${PATH}/${ulid}`).length)).toEqual([1, 3]);
  expect(network.sentTo(`POST ${PATH}`)[0]?.json).toEqual({ year: thisYear - 1 });

  press(String(thisYear));
  press(`Share · ${thisYear - 1}`);
  await wait(10);
  // The link pressed first, tel:900, is absent, so it was never handed to openURL.
  expect(opened.mock.calls).toEqual([['https://files.test/2.zip']]);
});
