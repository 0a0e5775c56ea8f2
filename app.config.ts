import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';
import { loadSettings } from './settings';

loadSettings();
const { TARVELO_UPDATES_URL: updatesUrl, TARVELO_GOOGLE_SERVICES_FILE: googleServicesFile } = process.env;
const webSite = new URL(process.env.EXPO_PUBLIC_WEB_URL ?? '');
const ICONS = './assets/images/icons';

/** What the app asks Android for. `scripts/check-manifest.mjs` holds the built manifest against this list. */
export const ANDROID_PERMISSIONS = [
  'android.permission.INTERNET',
  'android.permission.ACCESS_NETWORK_STATE',
  'android.permission.CAMERA',
  // Without it the screen-capture module ends the app at start on Android 14.
  'android.permission.DETECT_SCREEN_CAPTURE',
  'android.permission.ACCESS_COARSE_LOCATION',
  'android.permission.ACCESS_FINE_LOCATION',
  // Where a picture from the photo library was taken.
  'android.permission.ACCESS_MEDIA_LOCATION',
  'android.permission.RECORD_AUDIO',
  // A voice call chooses between loudspeaker, earpiece and a headset.
  'android.permission.MODIFY_AUDIO_SETTINGS',
  'android.permission.BLUETOOTH',
  'android.permission.BLUETOOTH_ADMIN',
  'android.permission.POST_NOTIFICATIONS',
  // Inviting friends from the address book.
  'android.permission.READ_CONTACTS',
  'android.permission.RECEIVE_BOOT_COMPLETED',
  'android.permission.SCHEDULE_EXACT_ALARM',
  'android.permission.USE_BIOMETRIC',
  'android.permission.USE_FINGERPRINT',
  'android.permission.VIBRATE',
  'android.permission.WAKE_LOCK',
];

const config: ExpoConfig = {
  name: 'Tarvelo',
  slug: 'tarvelo',
  version: '1.0.0',
  scheme: 'tarvelo',
  icon: `${ICONS}/icon.png`,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'web'],
  runtimeVersion: { policy: 'appVersion' },
  ...(updatesUrl ? { updates: { url: updatesUrl, checkAutomatically: 'NEVER' } } : {}),
  android: {
    package: 'com.tarvelo.app',
    ...(googleServicesFile ? { googleServicesFile } : {}),
    adaptiveIcon: {
      foregroundImage: `${ICONS}/adaptive-foreground.png`,
      monochromeImage: `${ICONS}/adaptive-foreground.png`,
      backgroundImage: `${ICONS}/adaptive-background.png`,
    },
    // Invite links lead to the web site: without this the phone opens them in the browser, even with the app there.
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: { scheme: 'https', host: webSite.hostname, pathPrefix: '/i/' },
      },
    ],
    permissions: ANDROID_PERMISSIONS,
    blockedPermissions: [
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VIDEO',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.WRITE_CONTACTS',
      'android.permission.WRITE_SETTINGS',
      'android.permission.ACCESS_WIFI_STATE',
      'android.permission.ACCESS_BACKGROUND_LOCATION',
      'android.permission.FOREGROUND_SERVICE',
      'android.permission.FOREGROUND_SERVICE_LOCATION',
    ],
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    // The router's own list of all screens lies above the lock, and ends the app on the phone.
    ['expo-router', { root: './src/screens', sitemap: false }],
    ['expo-splash-screen', { image: `${ICONS}/splash.png`, imageWidth: 128, backgroundColor: '#102b67' }],
    ['expo-notifications', { icon: `${ICONS}/notification.png`, color: '#0860eb', defaultChannel: 'default' }],
    // Holds the app to its light theme on a phone that is set to dark.
    'expo-system-ui',
    'expo-secure-store',
    'expo-localization',
    'expo-sqlite',
    // Playing in the background would need a foreground service.
    ['expo-audio', { enableBackgroundPlayback: false }],
    ['@livekit/react-native-expo-plugin', { android: { audioType: 'communication' } }],
    // Android 10: before it the camera needs the storage permission, which is blocked.
    ['expo-build-properties', { android: { minSdkVersion: 29 } }],
  ],
  experiments: { typedRoutes: true, reactCompiler: true },
};

export default config;
