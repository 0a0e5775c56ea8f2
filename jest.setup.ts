import { secureStore } from '@/platform/storage/secrets.testing';

jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));
// The router's test library puts this mock in the place of `react-native-reanimated`, of which it lacks half.
jest.mock('react-native-reanimated/mock', () => jest.requireActual('react-native-reanimated'));
// Nothing has a size in a test, and a list draws only the rows that it has room for.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const size = (height: number) => () => ({ x: 0, y: 0, width: 412, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: size(900),
    measureFirstChildLayout: size(900),
    measureItemLayout: size(90),
  };
});

// The preset leaves Node's own form in place, which turns a file of the phone into "[object Object]". The sample back
// end does run on Node.
if (!expect.getState().testPath?.startsWith(`${__dirname}/server/`)) {
  const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');
  globalThis.FormData = installFormDataPatch(jest.requireActual('react-native/Libraries/Network/FormData').default);
}

Object.assign(globalThis.expo.modules, {
  ExpoSecureStore: secureStore,
  // The app looks for these before it loads their packages, whose stand-ins are in `src/__mocks__`.
  ReactNativePasskeys: {},
  ReactNativePlaidLinkSdk: {},
});

// Nobody listens there: a test that forgets its network fails.
process.env.EXPO_PUBLIC_API_URL = 'https://api.tarvelo.test';

// The phone's engine has none. A package that looks for it finds that out while it loads.
Reflect.deleteProperty(Intl, 'Locale');
