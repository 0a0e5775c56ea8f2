/*
 * Opens five screens for a signed-in person while the request that feeds each one gets no answer,
 * and checks that the heading shows without a figure or state that is not known yet.
 */
import { screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';

const network = fakeNetwork();

test.each([
  ['/academy/practice', 'training/catalog', 'Quick practice', /Nothing to review/],
  ['/academy/exam', 'training/elp-test', 'ELP mock test', /^0 /],
  ['/general-settings', 'personal/settings', 'Weekly goal reminders', /^(On|Off)$/],
  ['/application', 'personal/dossier', 'Driver application (DQ-1)', /0%/],
  ['/roulette', 'community/roulette', 'Truck roulette', /^0 /],
])('%s states nothing about what is still on its way', async (address, path, heading, claim) => {
  // Set before the app starts, so that the screen's first request already meets the silence.
  network.answer(`GET /api/v1/${path}`, 'silent');
  await startSignedIn(network, { address });
  await screen.findAllByText(heading);
  expect(screen.queryByText(claim)).toBeNull();
});
