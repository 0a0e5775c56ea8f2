/*
 * Checks that the list of loads, the record of one load and the outbox agree on the driver's next
 * step. An arrival is queued and turned down; then the list reports its time while the load's own
 * record can't be read. The outbox has to drop the arrival, and the step has to move on to the
 * departure.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { AppText } from '@/kit';
import { offlineQueue } from '@/outbox/offlineQueue';
import { useLoad, useLoadsList } from '../queries';
import { openScreen } from '../screens.testing';
import { nextStep } from '../stops/nextStep';

const network = fakeNetwork();
const STATUS = 'POST /api/v1/driver/loads/A/status';

/**
 * The list's result isn't used here, but mounting its query is what brings the list in, the only
 * place where the arrival time appears.
 */
function NextStep() {
  useLoadsList();
  const { data } = useLoad('A');
  const step = data && nextStep(data);
  return <AppText testID="step">{step ? `${step.verb} ${step.stop}` : ''}</AppText>;
}

// The columns are the server's answer, the state the arrival is left in, and the step shown
// meanwhile. A pending arrival counts as done; a refused one is asked for again.
test.each([
  // A gateway's word: by then the server has the arrival, from the first attempt or from the office.
  [{ status: 403 }, 'pending', 'depart 1'],
  [{ status: 403, body: { message: 'Not now.' } }, 'refused', 'arrive 1'],
])('an arrival that only the list of loads knows is not asked for again on its load: %j', async (no, state, before) => {
  const load = { ulid: 'A', load_number: 'N-A', status: 'dispatched' };
  const stops = [
    { sequence: 1, type: 'pickup' },
    { sequence: 2, type: 'delivery' },
  ];
  const list = (origin: object) => ({ body: { data: [{ ...load, origin }], next_cursor: null } });
  network.answer('GET /api/v1/driver/loads', list({ sequence: 1 }));
  network.answer('GET /api/v1/driver/loads/A', { body: { ...load, next_action: 'arrive_stop_1', stops } });
  network.answer(STATUS, no);
  const { queryClient } = await openScreen(network, 'load', NextStep, '');
  const shows = (step: string) => waitFor(() => expect(screen.getByTestId('step')).toHaveTextContent(step));
  await shows('arrive 1');
  act(() => offlineQueue.setOnline(true));
  act(() => void offlineQueue.enqueueStatus({ loadUlid: 'A', action: 'arrived', stopSequence: 1 }));
  await waitFor(() => expect(offlineQueue.getItems()).toMatchObject([{ state, lastError: expect.anything() }]));
  await shows(before);

  // `STATUS` still answers 403, so the arrival can leave the queue only because of the list.
  network.answer('GET /api/v1/driver/loads/A', 'offline');
  network.answer('GET /api/v1/driver/loads', list({ sequence: 1, arrived_at: '2026-03-02T08:00:00Z' }));
  act(() => void queryClient.refetchQueries({ queryKey: ['loads'] }));
  await waitFor(() => expect(offlineQueue.getItems()).toEqual([]));
  await shows('depart 1');
});
