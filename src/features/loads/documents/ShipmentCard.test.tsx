/*
 * Draws the shipment card inside a test router and checks where its rows lead, how sent and
 * waiting files are counted, and which stop fills the shipment's fields. A test first calls open,
 * which keeps the running app, and only then pressed, which reads the address from that app.
 */
import { router } from 'expo-router';
import { act, fireEvent, screen, within } from 'expo-router/testing-library';
import { fakeNetwork } from '@/core/api/network.testing';
import { offlineQueue } from '@/outbox/offlineQueue';
import type { Load, LoadDocument } from '../records';
import { openScreen } from '../screens.testing';
import { ShipmentCard } from './ShipmentCard';

const network = fakeNetwork();
/**
 * The least that a load needs; the tests spread it and add what they are about.
 */
const bare: Load = { ulid: 'L1', load_number: 'L-7', stops: [], documents: [] };

let app: Awaited<ReturnType<typeof openScreen>>['app'];

async function open(load: Load) {
  ({ app } = await openScreen(network, 'card', () => <ShipmentCard load={load} />, ''));
}

/**
 * Looks within one row, since the same words can stand in several.
 */
const rowsOf = (id: string) => within(screen.getByTestId(id));

/** Where a row leads. */
async function pressed(id: string): Promise<string> {
  await act(async () => fireEvent.press(screen.getByTestId(id)));
  // Decoded, so that the expected addresses can be written as plain text.
  const address = decodeURIComponent(app.getPathnameWithParams());
  // Goes back only if the press led away, so that the next press finds the card again. A row that
  // can't be pressed yields "/card".
  if (address !== '/card') act(() => router.back());
  return address;
}

test('a load without papers leads to where they are added', async () => {
  await open(bare);
  // The four are the BOL, the two photo rows and the other documents; the lumper and rate
  // confirmation rows have words of their own.
  expect(screen.getAllByText('0 files attached')).toHaveLength(4);
  rowsOf('row-rate-confirmation').getByText('Waiting for dispatch');
  expect(screen.queryByTestId('row-ratecon-check')).toBeNull();
  const load = 'loadUlid=L1&loadNumber=L-7';
  expect(await pressed('row-bol')).toBe(`/upload?${load}&defaultType=bol&lockType=1`);
  expect(await pressed('row-pictures')).toBe(`/loads/photos?${load}&bucket=delivery`);
  expect(await pressed('row-documents')).toBe(`/upload?${load}&defaultType=scale_ticket`);
  expect(await pressed('row-rate-confirmation')).toBe('/card');
});

test('files that wait to be sent show beside those that have arrived', async () => {
  const document = (ulid: string, type: LoadDocument['type']) => ({ ulid, type, url: `https://x.test/${ulid}` });
  // The "pod" counts as delivery and the photo without a stage as pickup, which gives each photo
  // row one attached file.
  const documents = [document('D1', 'pod'), document('D2', 'photo'), document('D3', 'rate_confirmation')];
  await open({ ...bare, documents: [...documents, { ulid: 'D4', type: 'bol' }] });
  const file = { fileName: 'a.jpg', mimeType: 'image/jpeg' };
  // Of the three, the "seal" photo waits under pickup and the "pod" under delivery. The photo for
  // L2 must show nowhere, or a row would say 2.
  act(() => {
    offlineQueue.enqueueDocument({
      loadUlid: 'L1',
      docType: 'photo',
      photoStage: 'seal',
      fileUri: 'file:///1',
      ...file,
    });
    offlineQueue.enqueueDocument({ loadUlid: 'L2', docType: 'photo', fileUri: 'file:///2', ...file });
    offlineQueue.enqueueDocument({ loadUlid: 'L1', docType: 'pod', fileUri: 'file:///3', ...file });
  });
  for (const row of ['row-pictures-pickup', 'row-pictures']) {
    rowsOf(row).getByText('1 file attached');
    rowsOf(row).getByText('1 waiting to send');
  }
  rowsOf('row-bol').getByText('View');
  expect(await pressed('row-ratecon-check')).toBe('/loads/ratecon-check?load=L1&doc=D3&loadNumber=L-7');
});

test('the shipment is that of the first pickup', async () => {
  // The stops are given out of order on purpose: taking the first in the list would show "Second".
  await open({
    ...bare,
    weight_lbs: 38000,
    reference_numbers: ['PO-1', 'PO-2'],
    stops: [
      { sequence: 2, type: 'pickup', location_name: 'Second' },
      { sequence: 1, type: 'pickup', location_name: 'First' },
    ],
  });
  const grid = rowsOf('shipment-grid');
  for (const text of ['First', '38,000 lbs', 'PO-1, PO-2']) grid.getByText(text);
  // The two dashes are the pickup date and the commodity, which this load lacks.
  expect(grid.getAllByText('—')).toHaveLength(2);
});
