/*
 * Checks that both the check and the fetch of an update answer true when either flag is set, a
 * newer bundle or a rollback, and false when neither is.
 */
import * as Updates from 'expo-updates';
import { updates } from './updates';

jest.mock('expo-updates');

test.each([
  ['newer code', true, false, true],
  ['the order to go back to the code of the build', false, true, true],
  ['nothing', false, false, false],
])('a server that has %s is followed: %s', async (_, isNew, isRollBackToEmbedded, followed) => {
  jest.mocked(Updates.checkForUpdateAsync).mockResolvedValue({ isAvailable: isNew, isRollBackToEmbedded } as never);
  jest.mocked(Updates.fetchUpdateAsync).mockResolvedValue({ isNew, isRollBackToEmbedded } as never);
  expect([await updates.check(), await updates.fetch()]).toEqual([followed, followed]);
});
