/*
 * Opens six lists of the app, each with one spoilt record before a good one, and checks that the
 * good one is still drawn while the spoilt one is replaced by an error message. The whole app is
 * started each time against a fake network, so the record takes the same way to the screen as a
 * real answer.
 */
import { act, screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { kv } from '@/platform/storage/kv';
import { driver, startSignedIn } from './app.testing';

const network = fakeNetwork();

const owner = {
  data: { ...driver.data, memberships: driver.data.memberships.map((one) => ({ ...one, role: 'owner' })) },
};
/**
 * React can't draw an object as text and throws.
 */
const NO_TEXT = { no: 'text' };

// `place` wraps the two rows as the address answers them; without it they go under `data`.
test.each<[string, address: string, read: string, record: object, odd: object, place?: (rows: object[]) => object]>([
  ['chat', '/chats', 'driver/chats', { name: 'Dora', role: 'dispatcher', unread_count: 0 }, { name: null }],
  ['contact', '/wallet/emergency-contacts', 'personal/emergency-contacts', { name: 'Dora', phone: '1' }, { name: 5 }],
  ['paper', '/documents', 'personal/wallet', { type: 'other', original_name: 'Dora' }, { original_name: NO_TEXT }],
  ['carrier', '/carriers', 'personal/carriers', { name: 'Dora', status: 'active' }, { name: NO_TEXT }],
  [
    'request',
    '/activity',
    'office/approvals',
    { category: 'fuel', amount_cents: 500, driver: 'Dora', expense_date: '2026-03-01' },
    { category: 5 },
    (expenses) => ({ can_decide: true, advances: [], expenses }),
  ],
  [
    'trip of the office',
    '/loads',
    'office/dashboard',
    { load_number: 'L-1', status: 'in_transit', driver: 'Dora', next_stop: null },
    { load_number: NO_TEXT },
    (trips) => ({ can_see_money: true, trips }),
  ],
])(
  'a %s with an odd value takes no other with it',
  async (_, address, read, record, odd, place = (data) => ({ data })) => {
    kv.set('tarvelo.onboarding_seen', '1');
    // React also logs errors that a boundary catches, which would fill the test's output.
    jest.spyOn(console, 'error').mockImplementation(() => {});
    // `odd` comes last and overrides the good value in A; B stays whole.
    const records = [
      { ulid: 'A', ...record, ...odd },
      { ulid: 'B', ...record },
    ];
    network.answer(`GET /api/v1/${read}`, { body: place(records) });
    await startSignedIn(network, { address, me: owner });
    await act(() => jest.advanceTimersByTimeAsync(2000));
    // The odd request and trip still name Dora as their driver, so a count of one also shows that
    // neither is half drawn.
    expect(screen.getAllByText(/Dora/)).toHaveLength(1);
    screen.getByText('Something went wrong');
  },
);
