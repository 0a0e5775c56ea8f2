import { type Href, router } from 'expo-router';
import type { Manner } from './audio/audioTypes';
import { createListeners } from './listeners';
import type { Place } from './places';
import type { ContactsAccess } from './sharing/contactTypes';

type SimulatedNotification = { title?: string; body?: string; data?: Record<string, unknown> };

type ScheduledNotification = SimulatedNotification & { id: string; at: string; channel: string | null };

/**
 * What a browser lacks and a phone has. The browser twins ask this one object, which stands in the page as
 * `window.tarvelo`: a test or a curious person reads what the app did and sets what the phone would answer.
 * Values put there before the app starts are kept.
 */
type Simulator = {
  contacts: { name: string; phones: string[]; image?: string }[];
  contactsAccess: ContactsAccess;
  /** How the next visit to the bank's sign-in ends. */
  bankLinkAnswer: 'linked' | 'left' | 'fails';
  /** Addresses of the pages that the next scan gives; none is a cancelled scan, null a phone without a scanner. */
  scannerPages: string[] | null;
  /** Enrolled kinds; none is a phone without biometrics. */
  biometricKinds: ('face' | 'fingerprint' | 'iris')[];
  biometricAnswer: boolean;
  cameraAllowed: boolean;
  libraryAllowed: boolean;
  /** What reverse geocoding answers, whatever the position. */
  place: Place | null;
  notificationAccess: 'granted' | 'undecided' | 'refused';
  /** Null is a device that cannot get remote notifications. */
  pushToken: string | null;
  channels: Record<string, string>;
  scheduledNotifications: ScheduledNotification[];
  /** What stands in the phone's tray. */
  shownNotifications: SimulatedNotification[];
  /** The tap that opened the app; the app takes it once. */
  launchNotification: SimulatedNotification | null;
  receiveNotification(notification: SimulatedNotification): void;
  tapNotification(notification: SimulatedNotification): void;
  iconNumber: number;
  captureBlockedBy: string[];
  /** Null is the system's own brightness. */
  brightness: number | null;
  /** Opens the screen of this address, and it alone, like a link that starts the app, but without a new start. */
  openLink(path: string): void;
  openedAddresses: string[];
  sharedTexts: string[];
  sharedFiles: { uri: string; mimeType: string }[];
  haptics: string[];
  /** What the app gave to the browser's speech, and how often it told it to stop. */
  spoken: ({ text: string } & Manner)[];
  speechStops: number;
};

declare global {
  interface Window {
    tarvelo?: Partial<Simulator>;
  }
}

const notifications = createListeners<[kind: 'received' | 'tapped', notification: SimulatedNotification]>();

export const onSimulatedNotification = notifications.subscribe;

export const simulator: Simulator = {
  contacts: [
    { name: 'Andre Fontaine', phones: ['+1 (901) 555-0128'] },
    { name: 'Owen Marsh', phones: ['(214) 555-0177'] },
    { name: 'Rosa Delgado', phones: ['(817) 555-0106', '(817) 555-0191'] },
  ],
  contactsAccess: 'undetermined',
  bankLinkAnswer: 'linked',
  scannerPages: null,
  biometricKinds: [],
  biometricAnswer: true,
  cameraAllowed: true,
  libraryAllowed: true,
  place: null,
  notificationAccess: 'undecided',
  pushToken: null,
  channels: {},
  scheduledNotifications: [],
  shownNotifications: [],
  launchNotification: null,
  receiveNotification: (notification) => notifications.notify('received', notification),
  tapNotification: (notification) => notifications.notify('tapped', notification),
  iconNumber: 0,
  captureBlockedBy: [],
  brightness: null,
  openLink: (path) => {
    if (router.canDismiss()) router.dismissAll();
    router.replace(path as Href);
  },
  openedAddresses: [],
  sharedTexts: [],
  sharedFiles: [],
  haptics: [],
  spoken: [],
  speechStops: 0,
  ...(typeof window === 'undefined' ? {} : window.tarvelo),
};

if (typeof window !== 'undefined') window.tarvelo = simulator;
