/*
 * Runs the vault screen against a fake network and checks which statements it lists, first for all
 * employers and then for one.
 */
import { act, screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { openScreen } from '@/features/loads/screens.testing';
import { entries } from '@/outbox/entries.testing';
import { offlineQueue } from '@/outbox/offlineQueue';
import { press } from '../books.testing';
import { StatementVault } from './StatementVault';

const network = fakeNetwork();
const PATH = '/api/v1/personal/statements';

test('the vault lists the latest eight, of all employers or of one, with a statement that still waits', async () => {
  // Nine statements in mixed order. With the queued one in front, days 9 down to 3 fill the other
  // seven places, so the last card is Jan 3.
  const data = [3, 9, 1, 5, 7, 2, 8, 4, 6].map((day) => ({
    ulid: `S${day}`,
    period_start: `2026-01-0${day}`,
    period_end: '2026-01-31',
    employer_name: day < 3 ? 'A & B' : 'Heron',
    net_cents: 100,
    files: [{ url: 'https://files.test/1.pdf' }],
  }));
  network.answer(`GET ${PATH}`, { body: { data } });
  // The name must arrive percent-encoded. A bare & would split the query, the answer would stay
  // 800, and $2.00 would not appear.
  network.answer(`GET ${PATH}/summary`, ({ query }) => ({
    body: { selection: { gross_cents: query === '?last=8&employer=A%20%26%20B' ? 200 : 800 } },
  }));
  network.answer('GET /api/v1/personal/inbox', { body: { needs_action: 13, data: [] } });
  await openScreen(network, 'vault', StatementVault, '');
  await screen.findByText('$8.00');
  await screen.findByText('13');
  act(() => void entries.personal_statement(offlineQueue));
  const cards = screen.getAllByTestId('vault-card');
  expect(cards).toHaveLength(8);
  expect(cards[0]).toHaveTextContent(/Northline/);
  expect(cards[0]).toBeDisabled();
  expect(cards[7]).toHaveTextContent(/Jan 3, 2026/);

  press('A & B');
  await screen.findByText('$2.00');
  // Days 1 and 2 were outside the first eight, so the employer filter must come before the cut.
  expect(screen.getAllByTestId('vault-card')).toHaveLength(2);
});
