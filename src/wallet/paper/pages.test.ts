import type { WalletDocument } from '../records';
import { pagesOf, pagesUploadedWith } from './pages';

const truck = { type: 'truck', ulid: 'T1' };
const items: WalletDocument[] = [
  { ulid: 'front', type: 'cdl', expires_at: '2030-01-01' },
  { ulid: 'back', type: 'cdl', expires_at: '2030-01-01' },
  { ulid: 'older', type: 'cdl', expires_at: '2026-01-01' },
  { ulid: 'carrier', type: 'cdl', expires_at: '2030-01-01', source: 'dqf' },
  { ulid: 'own', type: 'insurance' },
  { ulid: 'unit', type: 'insurance', equipable: truck },
  { ulid: 'permit-1', type: 'permit', equipable: truck },
  { ulid: 'permit-2', type: 'permit', equipable: truck },
];

test.each([
  ['back', ['front', 'back', 'older', 'carrier'], ['front', 'back']],
  ['older', ['front', 'back', 'older', 'carrier'], ['older']],
  ['own', ['own'], ['own']],
  ['permit-2', ['permit-1', 'permit-2'], ['permit-2']],
  ['nowhere', [], []],
])('%s is shown with %j and deleted with %j', (ulid, shown, deleted) => {
  const pages = pagesOf(items, ulid);
  const page = pages.find((item) => item.ulid === ulid);
  expect(pages.map((item) => item.ulid)).toEqual(shown);
  expect((page ? pagesUploadedWith(page, pages) : []).map((item) => item.ulid)).toEqual(deleted);
});
