export type NotificationData = Record<string, unknown>;

export type NotificationAccess = {
  granted: boolean;
  /** Whether the system still shows its question. */
  canAsk: boolean;
};

export type NotificationChannel = {
  id: string;
  name: string;
  /** Pauses and buzzes in turn, in milliseconds; the system's own pattern otherwise. */
  vibration?: number[];
};

export type LocalNotification = {
  /** Scheduling again under the same identifier replaces the earlier one. */
  id?: string;
  title: string;
  body: string;
  data?: NotificationData;
  channel?: string;
  when: { at: Date } | { afterSeconds: number };
};
