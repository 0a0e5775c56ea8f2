/*
 * Renders the updater with an update ready and walks the app through foreground states, counting
 * how often it reloads.
 */
import { act, render } from '@testing-library/react-native';
import { holdUnsavedWork } from '@/core/api/heldWork';
import { fakeForeground } from '@/core/shell/foreground.testing';
import { fromOtherApp } from '@/platform/device/otherApp';
import { updates } from '@/platform/device/updates';
import { OtaUpdater } from './OtaUpdater';

const goTo = fakeForeground();

test('new code is run at a return, but neither from the camera nor while a form holds unsaved work', async () => {
  updates.isEnabled = true;
  jest.spyOn(updates, 'check').mockResolvedValue(true);
  jest.spyOn(updates, 'fetch').mockResolvedValue(true);
  const reload = jest.spyOn(updates, 'reload').mockResolvedValue();
  const saveForm = holdUnsavedWork();
  render(<OtaUpdater />);
  // Lets the first check finish while the form is still held, so the downloaded code waits instead
  // of being run at once.
  await act(async () => {});

  await goTo('background');
  await goTo('active');
  saveForm();
  let takePicture = () => {};
  const camera = fromOtherApp(
    () =>
      new Promise<void>((resolve) => {
        takePicture = resolve;
      }),
  );
  // The updater notes a visit when the state leaves "active", so the camera must be open before
  // this step.
  await goTo('inactive');
  await goTo('background');
  takePicture();
  await camera;
  await goTo('active');
  expect(reload).not.toHaveBeenCalled();

  await goTo('background');
  await goTo('active');
  expect(reload).toHaveBeenCalledTimes(1);
});
