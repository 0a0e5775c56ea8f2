/*
 * Gives the browser's answers to the questions about the device, with null where this code has no
 * value to offer.
 */
import Constants from 'expo-constants';
import type { DeviceInfo } from './deviceInfo';

export const device: DeviceInfo = {
  name: null,
  manufacturer: null,
  modelName: null,
  isPhysical: true,
  appVersion: Constants.expoConfig?.version ?? '1.0.0',
  buildNumber: null,
};

/**
 * Keeps the order and any repeats: ['en-US', 'en'] gives ['en', 'en'].
 */
export const deviceLanguages = (): string[] => navigator.languages.map((tag) => tag.split('-')[0] ?? '');

export const timeZoneName = (): string | null => new Intl.DateTimeFormat().resolvedOptions().timeZone || null;
