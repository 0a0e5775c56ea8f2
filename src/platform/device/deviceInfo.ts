export type DeviceInfo = {
  /** The name that the user gave the phone. */
  name: string | null;
  manufacturer: string | null;
  modelName: string | null;
  isPhysical: boolean;
  appVersion: string;
  buildNumber: string | null;
};

/** The phone's time zone ("America/Chicago"); null when the system doesn't tell. */
export function timeZoneName(): string | null {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().timeZone || null;
  } catch {
    return null;
  }
}
