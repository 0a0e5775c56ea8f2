/*
 * Tests that the api functions refuse answers without a whole check, and that only reading a
 * load's check may give null.
 */
import { fakeNetwork } from '@/core/api/network.testing';
import { fetchLoadCheck, fetchPersonalCheck, runLoadCheck } from './api';

const network = fakeNetwork();
const LOAD_CHECK = '/api/v1/driver/loads/L1/documents/D1/ratecon-check';

// As not all entries are arrays, Jest passes each one whole: the first case is a list with a
// record in it. The last has a check, but without findings or facts.
test.each([[{ message: 'Hello' }], { message: 'Hello' }, { check: { level: 'clear' } }])(
  'an answer that holds %j is no check',
  async (data) => {
    for (const route of ['GET /api/v1/personal/ratecon-checks/R1', `GET ${LOAD_CHECK}`, `POST ${LOAD_CHECK}`]) {
      network.answer(route, { body: { data } });
    }
    await expect(fetchPersonalCheck('R1')).rejects.toMatchObject({ kind: 'server' });
    await expect(fetchLoadCheck('L1', 'D1')).rejects.toMatchObject({ kind: 'server' });
    await expect(runLoadCheck('L1', 'D1')).rejects.toMatchObject({ kind: 'server' });
  },
);

test('a document may not have been checked yet', async () => {
  network.answer(`GET ${LOAD_CHECK}`, { body: { data: null } });
  expect(await fetchLoadCheck('L1', 'D1')).toBeNull();
});
