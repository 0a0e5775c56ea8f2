/*
 * Unmounts a form while its first file is still being prepared, and checks that neither the
 * request nor the form's promise goes ahead.
 */
import { renderHook } from '@testing-library/react-native';
import type { PreparedFile } from './prepare';
import { usePreparedFiles } from './usePreparedFiles';

test('files that are discarded while they are made ready are never sent, and their form hears no more of it', async () => {
  let finish = (_: PreparedFile) => {};
  const prepare = () =>
    new Promise<PreparedFile>((resolve) => {
      finish = resolve;
    });
  const [send, tell] = [jest.fn(), jest.fn()];
  const { result, unmount } = renderHook(() => usePreparedFiles(prepare));
  void result.current.sendWith([{ uri: '1' }, { uri: '2' }], send).then(tell, tell);
  // `remove` is called only after the running attempt has settled, so waiting for it shows that
  // the attempt has returned without sending.
  const removed = new Promise<void>((resolve) => result.current.takeBack(async () => resolve()));
  unmount();
  finish({ uri: 'copy', name: '1.jpg', mimeType: 'image/jpeg' });
  await removed;
  expect([send.mock.calls, tell.mock.calls]).toEqual([[], []]);
});
