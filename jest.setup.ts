jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));

// The preset leaves Node's own form in place, which turns a file of the phone into "[object Object]". The sample back
// end does run on Node.
if (!expect.getState().testPath?.includes('/server/')) {
  const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');
  globalThis.FormData = installFormDataPatch(jest.requireActual('react-native/Libraries/Network/FormData').default);
}

// Nobody listens there: a test that forgets its network fails.
process.env.EXPO_PUBLIC_API_URL = 'https://api.tarvelo.test';
