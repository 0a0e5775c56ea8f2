import { settings } from '@/platform/settings';

/** Whether this build answers every request from the sample records. */
export const isDemo = (): boolean => settings.demo;

/** Whether the demo forgets that the first-run onboarding was seen; read only when `isDemo` is on. */
export const isDemoPersonal = (): boolean => settings.demoPersonal;
