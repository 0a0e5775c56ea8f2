/*
 * Tests the inspection form inside the signed-in app, with a fake network and a mocked image
 * picker. One test goes from a disabled button to a single request; the other ends the app behind
 * the camera and opens the same address again. Both finish with what reached the create address.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as ImagePicker from 'expo-image-picker';
import { fakeNetwork } from '@/core/api/network.testing';
import { startSignedIn } from '@/core/shell/app.testing';
import { deleteFiles, pickedFile } from '@/media/pictures.testing';
import { endAppBehindCamera, partsOf, press, type } from '../service/screens.testing';

jest.mock('expo-image-picker');

const network = fakeNetwork();
const CREATE = 'POST /api/v1/personal/pti';
const GRANTED = { granted: true } as ImagePicker.PermissionResponse;

afterEach(deleteFiles);

test('an inspection needs a date and a photo, and sends nothing that is blank', async () => {
  // A PNG on purpose: the request below names front.jpg, so the change of name on the way out is
  // covered too.
  const asset = { uri: await pickedFile('front.png', '800x600'), fileName: 'front.png', width: 800, height: 600 };
  jest.mocked(ImagePicker.requestCameraPermissionsAsync).mockResolvedValue(GRANTED);
  jest.mocked(ImagePicker.getCameraPermissionsAsync).mockResolvedValue(GRANTED);
  jest.mocked(ImagePicker.launchCameraAsync).mockResolvedValue({ canceled: false, assets: [asset] });
  network.answer(CREATE, { status: 201, body: {} });
  await startSignedIn(network, { address: '/equipment/pti-new?equipable=T1' });
  await screen.findByTestId('pti-save');
  type('pti-date', '2025-07-01');
  press('pti-camera');
  fireEvent.press(await screen.findByLabelText('Remove'));
  // The date is filled in, so the removed photo alone keeps the button disabled.
  expect(screen.getByTestId('pti-save')).toBeDisabled();

  press('pti-camera');
  await screen.findByTestId('pti-photo-0');
  press('pti-save');
  // The second press must not send again: the list expected below has one entry.
  press('pti-save');
  await waitFor(() => expect(screen.queryByTestId('pti-save')).toBeNull());
  // The blank odometer and the null notes have no part in the form.
  expect(network.sentTo(CREATE).map(({ form }) => partsOf(form))).toEqual([
    ['equipable_type=truck', 'equipable=T1', 'inspected_on=2025-07-01', 'photos[]=front.jpg'],
  ]);
});

test('when the camera ends the app, what was typed comes back with the photo, and is checked', async () => {
  const open = () => startSignedIn(network, { address: '/equipment/pti-new?equipable=T1' });
  const app = await open();
  await screen.findByTestId('pti-save');
  // Both values are wrong but filled in, so the button can be pressed and the messages come from
  // the check.
  type('pti-date', '2025-02-30');
  type('pti-odometer', '512.34');
  await endAppBehindCamera(app, 'pti-camera', await pickedFile('front.png', '80x60'));

  await open();
  await screen.findByTestId('pti-photo-0');
  press('pti-save');
  await screen.findByText('Enter a whole number.');
  expect(screen.getByText('That month has no such day.')).toBeTruthy();
  expect(network.sentTo(CREATE)).toEqual([]);
});
