export type DeviceInfo = {
  /** The name that the user gave the phone. */
  name: string | null;
  manufacturer: string | null;
  modelName: string | null;
  isPhysical: boolean;
  appVersion: string;
  buildNumber: string | null;
};
