/*
 * Checks the order in which a phone gets its name: the trimmed one given, then maker and model,
 * then a fixed text.
 */
import { device } from '@/platform/device/device';
import { getDeviceName } from './account';

test.each([
  [' Dana’s phone ', 'Acme', 'One', 'Dana’s phone'],
  ['  ', 'Acme', 'One', 'Acme One'],
  [null, 'Acme', '', 'Acme'],
  [null, null, null, 'Driver device'],
])('a phone named %j, made by %j as %j, is "%s"', (name, manufacturer, modelName, expected) => {
  Object.assign(device, { name, manufacturer, modelName });
  expect(getDeviceName()).toBe(expected);
});
