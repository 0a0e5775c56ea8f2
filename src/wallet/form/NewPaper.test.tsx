/*
 * Opens the form by its address as a signed-in user and counts how often the name of the paper's
 * type stands on the screen.
 */
import { screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';

const network = fakeNetwork();
const OF_TRUCK = 'equipable=ET1&equipableType=truck';

test.each([
  [`${OF_TRUCK}&type=physical_damage`, 'Physical damage insurance', 1],
  ['type=medical_card', 'Medical card', 1],
  // The fields for the title and the category say it already.
  ['type=other', 'Other', 0],
  [OF_TRUCK, 'Registration', 1],
])('the form opened with %s names the paper', async (parameters, name, times) => {
  await startSignedIn(network, { address: `/wallet/new?${parameters}` });
  await screen.findByText('New document');
  // `queryAllByText` gives an empty list where `getAllByText` would throw, so zero can be expected
  // too.
  expect(screen.queryAllByText(name)).toHaveLength(times);
});
