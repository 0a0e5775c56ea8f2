/*
 * Prepares the unit page for tests. It registers the fake server's answers, starts the signed-in
 * app at the truck's address and waits for the fixed costs to show. The answers come before the
 * start, because the page reads them while it opens.
 */
import { screen } from '@testing-library/react-native';
import type { FakeNetwork } from '@/core/api/network.testing';
import { clearAccountData } from '@/core/session/accountData';
import { startSignedIn } from '@/core/shell/app.testing';
import type { Cost } from '../costs/costRecords';
import { truck } from '../units.testing';

export const TRUCK = '/api/v1/personal/trucks/ET1';
export const COSTS = '/api/v1/personal/costs';

afterEach(() => clearAccountData());

/** Opens the page of the truck ET1 with its costs unfolded. The server keeps what is written to the truck. */
export async function openTruck(network: FakeNetwork, { unit = truck(), costs = [] as Cost[] } = {}) {
  network.answer(`GET ${TRUCK}`, () => ({ body: { data: unit } }));
  // Changes the same object that the GET answer hands out, so a later read returns the written
  // fields, and a unit passed in by the test changes too.
  network.answer(`PUT ${TRUCK}`, ({ json }) => ({ body: { data: Object.assign(unit, json) } }));
  network.answer(`GET ${COSTS}`, { body: { data: costs } });
  network.answer(`GET ${COSTS}/summary`, { body: { units: [] } });
  const app = await startSignedIn(network, { address: '/equipment/ET1?section=depreciation' });
  await screen.findByTestId('costs-fixed');
  return app;
}

export const writesOn = ({ requests }: FakeNetwork) =>
  requests.filter(({ method, path }) => method !== 'GET' && path.includes('/personal/'));
