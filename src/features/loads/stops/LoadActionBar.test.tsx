/*
 * Checks which buttons the bar shows, and in what order, with a step due and without one, and that
 * pressing the attach button calls the handler once.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import type { Load } from '../records';
import { openScreen } from '../screens.testing';
import { LoadActionBar } from './LoadActionBar';

const network = fakeNetwork();
const load: Load = {
  ulid: 'A',
  load_number: 'N-A',
  status: 'dispatched',
  next_action: 'arrive_stop_1',
  documents: [],
  stops: [{ sequence: 1, type: 'pickup', location_name: 'Dock 1' }],
};

test.each([
  ['before the swipe', load, ['attach-button', 'next-action']],
  ['alone where no step is due', { ...load, status: 'delivered' }, ['attach-button']],
])('papers can be attached %s', async (_where, shown, buttons) => {
  const attach = jest.fn();
  await openScreen(network, 'bar', () => <LoadActionBar load={shown} onAttach={attach} />, '');
  // Matches come in the order of the tree, so the list also proves that the attach button stands
  // before the swipe.
  expect(screen.getAllByRole('button').map((button) => button.props.testID)).toEqual(buttons);
  fireEvent.press(screen.getByRole('button', { name: 'Attach' }));
  expect(attach).toHaveBeenCalledTimes(1);
});
