/** A phone that shows notifications and gets none from a server, for every test; a test changes single answers. */
const access = { granted: true, canAskAgain: true };
/**
 * All listeners share this one, whose removal does nothing.
 */
const subscription = { remove: () => {} };

export const AndroidImportance = { HIGH: 4 };
export const SchedulableTriggerInputTypes = { DATE: 'date', TIME_INTERVAL: 'timeInterval' };

/**
 * Asking and requesting give the same object, so permission is there from the start.
 */
export const getPermissionsAsync = jest.fn(async () => access);
export const requestPermissionsAsync = jest.fn(async () => access);
export const setNotificationChannelAsync = jest.fn(async () => null);
/**
 * Rejects, so code that wants a push token has to cope without one.
 */
export const getExpoPushTokenAsync = jest.fn(async () => {
  throw new Error('No remote notifications');
});
export const scheduleNotificationAsync = jest.fn(async () => '');
export const cancelScheduledNotificationAsync = jest.fn(async () => {});
/**
 * Stays empty after something was scheduled, as nothing is remembered here. A test looks at the
 * calls of the mocks instead.
 */
export const getAllScheduledNotificationsAsync = jest.fn(async () => []);
export const setNotificationHandler = jest.fn();
export const addNotificationReceivedListener = jest.fn(() => subscription);
export const addNotificationResponseReceivedListener = jest.fn(() => subscription);
/**
 * No notification has opened the app.
 */
export const getLastNotificationResponse = jest.fn(() => null);
export const dismissAllNotificationsAsync = jest.fn(async () => {});
