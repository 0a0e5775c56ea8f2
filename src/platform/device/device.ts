import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import * as Device from 'expo-device';
import { getCalendars, getLocales } from 'expo-localization';
import type { DeviceInfo } from './deviceInfo';

export const device: DeviceInfo = {
  name: Device.deviceName,
  manufacturer: Device.manufacturer,
  modelName: Device.modelName,
  isPhysical: Device.isDevice,
  appVersion: nativeApplicationVersion ?? '1.0.0',
  buildNumber: nativeBuildVersion,
};

/** Language codes ("en", "es") in the user's order; "" stands for one without a code. */
export const deviceLanguages = (): string[] => getLocales().map(({ languageCode }) => languageCode ?? '');

/** The phone's time zone of now ("America/Chicago"); null when the system doesn't tell. To ask `Intl` takes longer. */
export const timeZoneName = (): string | null => getCalendars()[0]?.timeZone ?? null;
