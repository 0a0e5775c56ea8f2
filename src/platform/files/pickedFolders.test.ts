/*
 * Guards against a renamed video folder that the lists for the phone or the browser don't follow.
 */
import { newVideoAddress } from '../pictures/pickedVideo';
import { pickedFolders as onPhone } from './pickedFolders';
import { pickedFolders as inBrowser } from './pickedFolders.web';

test('a sign-out finds picked videos on the phone and in the browser', () => {
  const [folder] = newVideoAddress().split('/').slice(-3);
  // Listed addresses end in a slash, so the folder's name is the last part but one.
  for (const folders of [onPhone, inBrowser]) expect(folders.map((uri) => uri.split('/').at(-2))).toContain(folder);
});
