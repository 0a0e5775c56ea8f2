/*
 * Checks what unsaved text protects: the records read on its own screen when the server takes them
 * back, and its own tab when the time zone changes. Both tests set two screens side by side, type
 * into one, and then empty the field again to see that the protection ends with the text.
 */
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, TextInput } from 'react-native';
import { apiFetch } from '@/core/api/client';
import { fakeNetwork } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import { useUnsavedWork } from '@/core/form/unsavedWork';
import { BottomSheet } from '@/kit';
import { crossInto, startIn } from '@/kit/format/clock.testing';
import { timeZoneName } from '@/platform/device/device';
import { fakeForeground } from './foreground.testing';
import { ScreenBoundary } from './ScreenBoundary';
import { TabScene } from './TabScene';

const network = fakeNetwork();
const goTo = fakeForeground();

/**
 * Counts as unsaved work for as long as it holds any text.
 */
function Field({ name }: { name: string }) {
  const [text, setText] = useState('');
  useUnsavedWork(text !== '');
  return <TextInput testID={name} value={text} onChangeText={setText} />;
}

/**
 * Disappears once its query has no data left. The key holds only the record's name, so two screens
 * that show the same record share one query.
 */
function Shown({ record }: { record: string }) {
  const { data } = useQuery({ queryKey: ['loads', record], queryFn: () => apiFetch<string>(`/api/v1/${record}`) });
  return data ? <Text>{data}</Text> : null;
}

/** The time zone in which it was drawn first. */
function Zone({ name }: { name: string }) {
  // The initial state is read only on mounting, so another zone here proves that the tab was made
  // anew.
  const [zone] = useState(timeZoneName);
  return <Text testID={`${name}-zone`}>{zone}</Text>;
}

test('what is typed in a sheet keeps the records of its own screen from being taken back, and no others', async () => {
  const records = ['list', 'load', 'other'];
  // Each record can be read once; the next read finds it gone.
  for (const record of records) network.answer(`GET /api/v1/${record}`, { body: record }, { status: 404 });
  const client = createQueryClient();
  // "list" is on both screens, so a record counts as shown if it is found at least once.
  const shown = () => records.filter((record) => screen.queryAllByText(record).length > 0);
  render(
    <QueryClientProvider client={client}>
      <ScreenBoundary>
        <Shown record="list" />
        <Shown record="other" />
      </ScreenBoundary>
      <ScreenBoundary>
        <Shown record="list" />
        <Shown record="load" />
        <BottomSheet visible onClose={() => {}}>
          <Field name="note" />
        </BottomSheet>
      </ScreenBoundary>
    </QueryClientProvider>,
  );
  await screen.findByText('other');
  expect(shown()).toEqual(records);
  fireEvent.changeText(screen.getByTestId('note'), 'Late');
  // All three are now answered with 404. The note's screen reads "list" and "load", which stay;
  // "other" is read only on the screen without text, and goes.
  await act(() => client.refetchQueries());
  await waitFor(() => expect(shown()).toEqual(['list', 'load']));
  // With the note emptied nothing holds the two records any more, and they go without another
  // read.
  fireEvent.changeText(screen.getByTestId('note'), '');
  await waitFor(() => expect(shown()).toEqual([]));
  client.clear();
});

test('beyond a time-zone border a tab waits for what is typed in it, and for nothing else', async () => {
  startIn('America/Chicago');
  // `isFirst` has the content drawn at once instead of after a first pass with the header alone.
  const tab = (name: string) => (
    <TabScene title={name} isFirst>
      <Zone name={name} />
      <Field name={name} />
    </TabScene>
  );
  render(
    <QueryClientProvider client={createQueryClient()}>
      {tab('market')}
      {tab('office')}
    </QueryClientProvider>,
  );
  fireEvent.changeText(screen.getByTestId('office'), 'Private');
  crossInto('America/Denver');
  // The zone is looked up again when the app's state changes, so crossing the border shows only
  // after this.
  await goTo('active');
  expect(screen.getByTestId('market-zone')).toHaveTextContent('America/Denver');
  expect(screen.getByTestId('office-zone')).toHaveTextContent('America/Chicago');
  // Had the tab been made anew, its field would be empty.
  expect(screen.getByTestId('office')).toHaveDisplayValue('Private');
  // The tab follows as soon as the text is gone; the app needn't come to the front again.
  fireEvent.changeText(screen.getByTestId('office'), '');
  expect(screen.getByTestId('office-zone')).toHaveTextContent('America/Denver');
});
