import { create, get } from 'react-native-passkeys';
import { isVisitingOtherApp } from '../device/otherApp';
import { createPasskey, getPasskey, passkeysSupported } from './passkeys';

const challenge = 'challenge';
const user = { id: 'ann', name: 'ann', displayName: 'Ann' };

test.each([
  ['creating', create, () => createPasskey({ challenge, user, rp: { name: 'Tarvelo' }, pubKeyCredParams: [] })],
  ['proving', get, () => getPasskey({ challenge })],
])('%s tells a closed prompt from a failure, and does not lock the app', async (_, prompt, ask) => {
  const native = prompt as jest.Mock;
  expect(await ask()).toMatchObject({ id: 'passkey' });
  native.mockImplementationOnce(async () => {
    throw new Error(isVisitingOtherApp() ? 'UserCancelled' : 'The app would lock.');
  });
  expect(await ask()).toBeNull();
  native.mockRejectedValueOnce(new Error('NotConfigured'));
  await expect(ask()).rejects.toThrow('NotConfigured');
});

test('a build without the native module has no passkeys', async () => {
  expect(await passkeysSupported()).toBe(true);
  const missing = jest.replaceProperty(globalThis.expo.modules, 'ReactNativePasskeys', undefined);
  expect(await passkeysSupported()).toBe(false);
  missing.restore();
});
