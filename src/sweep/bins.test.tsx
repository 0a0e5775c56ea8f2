/*
 * Checks that a quick double tap on a remove button takes one row and not two. When a row goes,
 * the next one moves up under the finger, and the second tap would land on its bin. Each case of
 * the table mounts a list with four rows, either alone with its rows in state or inside the
 * running app, and then the same three taps are played on it. The fake clock sets the time between
 * them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement, type ReactNode, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { fakeNetwork } from '@/core/api/network.testing';
import { openAs, wait } from '@/features/books/books.testing';
import { StatementLines } from '@/features/books/statements/StatementLines';
import { Group } from '@/features/careers/application/form/Group';
import { Invoices } from '@/features/equipment/maintenance/Invoices';
import { PhotoGridEditor } from '@/features/market/selling/steps/PhotoGridEditor';
import { PartiesStep } from '@/features/road/accident/PartiesStep';
import { NEW_DRAFT } from '@/features/road/accident/records';
import type { AccidentForm } from '@/features/road/accident/useAccidentReport';
import { Thumbnails } from '@/kit';
import { offlineQueue } from '@/outbox/offlineQueue';
import { batchOf } from '@/uploader/batch';
import { DocumentPreviewList } from '@/uploader/DocumentPreviewList';
import { entriesOf, without } from '@/uploader/entries';
import { PagePreviewModal } from '@/uploader/PagePreviewModal';

jest.mock('expo-image-picker');
// The pauses between taps are measured on this clock, so the test doesn't depend on how fast the
// machine is.
jest.useFakeTimers();

const network = fakeNetwork();
const nothing = () => {};
const pictures = (count: number) =>
  Array.from({ length: count }, (_, at) => ({ uri: `file:///${at}.jpg`, width: 4, height: 3 }));

/**
 * Here change takes a function from the old rows to the new ones, never a plain list, so a removal
 * works on the latest rows.
 */
type KeptProps<Row> = {
  rows: Row[];
  draw: (rows: Row[], change: (next: (rows: Row[]) => Row[]) => void) => ReactElement;
};

/**
 * The pair from useState is spread into the two arguments of draw: the rows and their setter. A
 * removal thus draws the list again, as it would in a real form.
 */
const Kept = <Row,>({ rows, draw }: KeptProps<Row>) => draw(...useState(rows));

/** Draws a list that a form would keep. */
const kept =
  <Row,>(rows: Row[], draw: KeptProps<Row>['draw']) =>
  async () =>
    void render(<Kept rows={rows} draw={draw} />, { wrapper: SafeArea });

/**
 * SafeAreaProvider holds its children back until it knows the insets, and nothing measures them in
 * a test. Without these numbers the lists wouldn't be drawn.
 */
const metrics = { frame: { x: 0, y: 0, width: 412, height: 915 }, insets: { top: 24, left: 0, right: 0, bottom: 0 } };
const SafeArea = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={metrics}>{children}</SafeAreaProvider>
);

const witness = (id: number) => ({ id, name: '', phone: '', note: '' });
/**
 * Four of these add up to the net of "4" that the statement case passes in. That net stays fixed
 * while rows are removed.
 */
const line = (id: number) => ({ id, amount: '1', line: { kind: 'load', label: `Load ${id}`, amount_cents: 100 } });
const group = { key: 'jobs', title: 'Job', fields: [] };

// Each row gives a name, the accessibility label that is counted, and a function that mounts the
// list. A label given as a string must match in full, so 'Remove' doesn't find 'Remove photo'. The
// patterns are for labels that go on after the matched words.
test.each<[string, string | RegExp, () => Promise<void>]>([
  [
    'photos',
    'Remove',
    kept(pictures(4), (photos, change) => (
      <Thumbnails photos={photos} size={56} onRemove={(at) => change((all) => without(all, at))} testID="photo" />
    )),
  ],
  [
    'listing photos',
    'Remove photo',
    kept(pictures(4), (photos, change) => (
      <PhotoGridEditor
        photos={photos.map(({ uri }) => ({ key: uri, uri, id: null }))}
        max={9}
        onAdd={nothing}
        onMove={nothing}
        onRemove={(at) => change((all) => without(all, at))}
      />
    )),
  ],
  [
    'files to send',
    /^Delete/,
    kept(pictures(4), (images, change) => (
      <DocumentPreviewList
        entries={entriesOf('photo', images, [])}
        batch={batchOf([], [], true)}
        docType="photo"
        loadNumber={null}
        isLocked={false}
        onOpen={nothing}
        onDelete={(entry) => change((all) => (entry.kind === 'image' ? without(all, entry.index) : all))}
        onClearAll={nothing}
      />
    )),
  ],
  [
    'pages of a scan',
    /^Preview page/,
    kept(pictures(4), (pages, change) => (
      <PagePreviewModal
        openAt={0}
        pages={pages}
        isMultiPage
        onRemove={(at) => change((all) => without(all, at))}
        onRetake={nothing}
        onAddPage={nothing}
        onRotate={async () => {}}
        onMove={nothing}
        onClose={nothing}
      />
    )),
  ],
  [
    'invoices',
    'Remove',
    kept(pictures(4), (files, change) => (
      <Invoices
        files={files.map(({ uri }) => ({ uri, name: uri, mimeType: 'application/pdf', size: 1 }))}
        isAdding={false}
        onAdd={nothing}
        onRemove={(at) => change((all) => without(all, at))}
      />
    )),
  ],
  [
    'witnesses',
    'Remove witness',
    kept([1, 2, 3, 4].map(witness), (witnesses, change) => {
      const draft = { ...NEW_DRAFT, witnesses };
      // The step changes a whole draft, but just its witnesses are kept here. A change without
      // witnesses leaves the rows as they were.
      const form = { draft, change: (changes: Partial<typeof draft>) => change((all) => changes.witnesses ?? all) };
      return <PartiesStep form={form as AccidentForm} />;
    }),
  ],
  [
    'lines of a statement',
    'Remove',
    kept([1, 2, 3, 4].map(line), (lines, change) => (
      <StatementLines
        lines={lines}
        net="4"
        set={(next) => change((all) => (next as (values: object) => { lines: typeof all })({ lines: all }).lines)}
      />
    )),
  ],
  [
    'rows of an application',
    'Remove',
    kept([{}, {}, {}, {}], (rows, change) => (
      <Group
        group={group}
        rows={rows}
        errors={undefined}
        states={[]}
        update={(_, next) => change((all) => next(all) as object[])}
      />
    )),
  ],
  [
    'handover items',
    'Remove',
    async () => {
      await openAs(network, 'owner', '/equipment/handover-new?equipable=ET1&equipableType=truck', 'Save handover');
      // The form has to start without removable items, since these four presses must make exactly
      // four bins.
      for (let item = 0; item < 4; item += 1) fireEvent.press(screen.getByText('Add item'));
    },
  ],
  [
    'pending actions',
    'Remove',
    async () => {
      await openAs(network, 'driver', '/queue', 'All actions are sent.');
      // The queue lives outside React, so act is needed for the screen to catch up with the new
      // entries before they are counted.
      act(() => {
        for (const loadUlid of ['L1', 'L2', 'L3', 'L4']) offlineQueue.enqueueStatus({ loadUlid, action: 'arrived' });
      });
    },
  ],
])('%s: the second tap of a pair on a bin is not for the next row', async (name, label, open) => {
  await open();
  await wait(1000);
  // Looked up again on each call, because the rows change between taps.
  const bins = () => screen.getAllByLabelText(label);
  // In the scan preview the label counts the pages, while the button to press is a single
  // "Remove". Elsewhere the first bin is pressed, so after a removal the tap meets the row that
  // moved up. The fallback to the root just satisfies the type, as getAllByLabelText throws when
  // it finds nothing.
  const tap = () =>
    fireEvent.press(name === 'pages of a scan' ? screen.getByText('Remove') : (bins()[0] ?? screen.root));
  expect(bins()).toHaveLength(4);
  tap();
  await wait(300);
  tap();
  // Still three: the tap 300 ms after the first was ignored.
  expect(bins()).toHaveLength(3);
  await wait(300);
  tap();
  // This tap comes 600 ms after the first and counts again. A list that blocked bins for longer,
  // or for good, would fail here.
  expect(bins()).toHaveLength(2);
});
