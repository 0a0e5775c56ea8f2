import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as ImagePicker from 'expo-image-picker';
import { recoverPhotos } from '@/core/form/recoveredPhotos';

export const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));

export const type = (testID: string, text: string) => fireEvent.changeText(screen.getByTestId(testID), text);

/** Waits for a dialog with this text, and presses its button. */
export async function answerDialog(text: string | RegExp, button = 'OK') {
  await screen.findByText(text);
  fireEvent.press(screen.getAllByText(button).reverse()[0] ?? screen.getByText(button));
}

/** A sent form's parts in their order, a file by its name. */
export function partsOf(form: FormData | null | undefined): string[] {
  const parts: string[] = [];
  form?.forEach((value, name) => void parts.push(`${name}=${typeof value === 'string' ? value : value.name}`));
  return parts;
}

/** Opens the camera, behind which the system ends the app; the photo waits for the next start. Mock the picker. */
export async function endAppBehindCamera(app: { unmount: () => void }, button: string, uri: string) {
  const granted = { granted: true } as ImagePicker.PermissionResponse;
  const camera = jest.mocked(ImagePicker.launchCameraAsync);
  jest.mocked(ImagePicker.requestCameraPermissionsAsync).mockResolvedValue(granted);
  camera.mockClear().mockReturnValueOnce(new Promise(() => {}));
  press(button);
  await waitFor(() => expect(camera).toHaveBeenCalled());
  app.unmount();
  const assets = [{ uri, width: 80, height: 60 }];
  jest.mocked(ImagePicker.getPendingResultAsync).mockResolvedValueOnce({ canceled: false, assets });
  recoverPhotos();
}
