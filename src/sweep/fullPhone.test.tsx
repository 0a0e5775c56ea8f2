/*
 * Checks that components which promise something is saved take that promise back once a write to
 * the phone's storage has thrown, and give it again after a retry that works. Each row brings its
 * text and its element, and one body renders it offline, breaks `kv.set`, queues a status and
 * reads the screen three times. The queue is shared by all rows, so it is emptied after each.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Outcome } from '@/features/academy/player/Outcome';
import { SentReport } from '@/features/road/accident/SentReport';
import { offlineQueue } from '@/outbox/offlineQueue';
import { signedIn } from '@/outbox/signedIn';
import { kv } from '@/platform/storage/kv';
import { batchOf } from '@/uploader/batch';
import { DocumentPreviewList } from '@/uploader/DocumentPreviewList';
import { DocumentUploadFooter } from '@/uploader/DocumentUploadFooter';

const nothing = () => {};
const metrics = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

/**
 * The counts are set by hand over an empty batch, so one file waits for the network although
 * `entries` stays empty.
 */
const batch = { ...batchOf([], [], false), total: 1, waitingForNetwork: true };
const upload = { batch, docType: null, loadNumber: null, isLocked: false, hasType: true, fileCount: 0 };

afterEach(() => {
  // The mocks go first, so that a row that failed halfway doesn't empty the queue while `kv.set`
  // still throws.
  jest.restoreAllMocks();
  act(() => offlineQueue.removeAll());
});

test.each<[string, string | RegExp, ReactElement]>([
  [
    'an accident report',
    'Report saved on this phone',
    <SentReport key="1" itemId="1" onCorrect={nothing} onDone={nothing} />,
  ],
  ['a finished lesson', /^No connection — saved/, <Outcome key="2" outcome={{ status: 'queued' }} />],
  [
    'an upload',
    /^1 file is saved/,
    <DocumentPreviewList key="3" {...upload} entries={[]} onOpen={nothing} onDelete={nothing} onClearAll={nothing} />,
  ],
  [
    'an upload without signal',
    /your files are saved/,
    <DocumentUploadFooter key="4" {...upload} phase="sending" onUpload={nothing} onRetry={nothing} onLeave={nothing} />,
  ],
])('%s is called saved only while the phone has room for it', (_, saved, page) => {
  signedIn.set({ account: '1', company: null });
  offlineQueue.setOnline(false);
  render(<SafeAreaProvider initialMetrics={metrics}>{page}</SafeAreaProvider>);
  // Gives the pair [promise shown, full phone shown]; exactly one of them may be true at each
  // step.
  const isSaid = () => [saved, /phone is full|can’t be saved/].map((text) => screen.queryAllByText(text).length > 0);
  expect(isSaid()).toEqual([true, false]);
  const full = jest.spyOn(kv, 'set').mockImplementation(() => {
    throw new Error('full');
  });
  // Any queued action will do, as it only has to run into the throwing `kv.set`.
  act(() => void offlineQueue.enqueueStatus({ loadUlid: 'CL1', action: 'delivered' }));
  expect(isSaid()).toEqual([false, true]);
  // Comes before the retry, which would otherwise fail like the first write.
  full.mockRestore();
  act(() => offlineQueue.tryAgain());
  expect(isSaid()).toEqual([true, false]);
});
