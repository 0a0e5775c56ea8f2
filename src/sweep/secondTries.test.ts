import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
import { beginAnew } from '@/core/api/repeatKeys';
import { failureText } from '@/core/form/failures';
import { markReimbursed } from '@/features/books/lumpers/queries';
import { createTaxPackage, deleteAwayDays, upsertAwayDays } from '@/features/books/own/api';
import { createJobAlert, revealJobPhone } from '@/features/careers/jobs/api';
import { setRecommendationVisibility } from '@/features/careers/network/mutations';
import { sendMessage } from '@/features/chats/team/api';
import { createComment } from '@/features/community/forum/api';
import { archiveTruck } from '@/features/equipment/api';
import { runLoadCheck, uploadPersonalCheck } from '@/features/loads/ratecon/api';
import { reportMarketListing } from '@/features/market/api';
import { uploadListingPhoto } from '@/features/market/sellerApi';
import { emailSettlement, fetchSettlement } from '@/features/money/settlements/api';
import { requestAdvance } from '@/features/office/api';
import { t } from '@/i18n/i18n';
import { documentFolder, writeBytes } from '@/platform/files/files';
import { shareDocument } from '@/wallet/api';

const network = fakeNetwork();

const HERE = t('common.unconfirmedBody');
const LOOK_FIRST = t('common.unconfirmedAnew');
const ONLY_READ = t('common.networkError');

let chosen = 0;

/** Each time it is chosen a picture is another file. */
async function choosePicture() {
  const uri = `${documentFolder}${++chosen}.jpg`;
  await writeBytes(uri, new Uint8Array([1]));
  return { uri, name: 'paper.jpg', mimeType: 'image/jpeg' as const };
}

let isOn = false;

/** What a button does whose record has been read again since: the opposite. */
const turned = () => {
  isOn = !isOn;
  return isOn;
};

beforeEach(() => setToken('token-1'));
afterEach(() => clearAuthStorage());

test.each<[string, () => Promise<unknown>, string]>([
  ['a settlement that is e-mailed', () => emailSettlement('S1'), HERE],
  ['an advance', () => requestAdvance(30_000, null), HERE],
  ['a chat message', () => sendMessage('C1', { body: 'At the gate' }), HERE],
  ['a comment', () => createComment('P1', 'Thanks'), HERE],
  ['a saved search', () => createJobAlert({ digest: 'instant' }), HERE],
  ['a listing’s report', () => reportMarketListing('L1'), HERE],
  ['a tax package', () => createTaxPackage(2025), HERE],
  ['a rate confirmation that is chosen again', async () => uploadPersonalCheck(await choosePicture()), LOOK_FIRST],
  ['a listing’s photo', async () => uploadListingPhoto('L1', await choosePicture()), LOOK_FIRST],
  ['a load’s check', () => runLoadCheck('L1', 'D1'), LOOK_FIRST],
  ['a lumper that was paid back', () => markReimbursed({ ulid: 'E1', reimbursed: turned() }), LOOK_FIRST],
  ['a truck out of use', () => archiveTruck('T1', turned()), LOOK_FIRST],
  ['a recommendation', () => setRecommendationVisibility({ ulid: 'R1', hidden: turned() }), LOOK_FIRST],
  [
    'a day away',
    () =>
      turned() ? upsertAwayDays({ days: [{ date: '2026-03-07', full_day: true }] }) : deleteAwayDays(['2026-03-07']),
    LOOK_FIRST,
  ],
  ['a licence’s link', () => shareDocument('D1'), ONLY_READ],
  ['a company’s phone', () => revealJobPhone('J1'), ONLY_READ],
  ['a read', () => fetchSettlement('S1'), ONLY_READ],
])('after a lost answer nobody is told to do what would count twice: %s', async (_, send, expected) => {
  network.setOnline(false);
  const said = () =>
    send().then(
      () => '',
      (failure) => failureText(failure, t),
    );
  /** How often the server has counted it. */
  const count = () =>
    new Set(
      network.requests.map(({ headers, method, json }) => headers['idempotency-key'] ?? method + JSON.stringify(json)),
    ).size;

  expect(await said()).toBe(expected);
  await said();
  if (expected !== ONLY_READ) expect(count()).toBe(expected === HERE ? 1 : 2);

  // Whoever leaves while it is being sent has to enter it anew.
  const late = said();
  beginAnew();
  expect(await late).toBe(expected === HERE ? LOOK_FIRST : expected);
});
