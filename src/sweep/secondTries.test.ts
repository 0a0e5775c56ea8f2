/*
 * Sends each request twice without a connection and checks two things: what the user is told after
 * the first try, and how many separate requests the server would count. Rows with a count must
 * warn that the outcome is unknown; rows with 0 only ask for something and may speak of a plain
 * network error. `choosePicture` and `turned` make the second try differ from the first, as it
 * would in real use.
 */
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { fakeNetwork } from '@/core/api/network.testing';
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

let chosen = 0;

/** Each time it is chosen a picture is another file. */
async function choosePicture() {
  // The number goes up before it is used and is never reset, so the first file is '1.jpg' and no
  // two tries share a name.
  const uri = `${documentFolder}${++chosen}.jpg`;
  await writeBytes(uri, new Uint8Array([1]));
  return { uri, name: 'paper.jpg', mimeType: 'image/jpeg' as const };
}

/**
 * Kept outside the rows: a row that calls `turned` on both tries gets true, then false, so the
 * next such row starts from the same state.
 */
let isOn = false;

/** After a lost answer the record is read again, and the same button then does the opposite. */
const turned = () => {
  isOn = !isOn;
  return isOn;
};

beforeEach(() => setToken('token-1'));
// Signs out again, so that each row starts with the token set above and nothing else.
afterEach(() => clearAuthStorage());

/** The number says how often the server counts two tries, told apart by their keys; 0 stands for what only asks. */
test.each<[string, () => Promise<unknown>, number]>([
  ['a settlement that is e-mailed', () => emailSettlement('S1'), 1],
  ['an advance', () => requestAdvance(30_000, null), 1],
  ['a chat message', () => sendMessage('C1', { body: 'At the gate' }), 1],
  ['a comment', () => createComment('P1', 'Thanks'), 1],
  ['a saved search', () => createJobAlert({ digest: 'instant' }), 1],
  ['a listing’s report', () => reportMarketListing('L1'), 1],
  ['a tax package', () => createTaxPackage(2025), 1],
  ['a rate confirmation that is chosen again', async () => uploadPersonalCheck(await choosePicture()), 2],
  ['a listing’s photo', async () => uploadListingPhoto('L1', await choosePicture()), 2],
  ['a load’s check', () => runLoadCheck('L1', 'D1'), 2],
  ['a lumper that was paid back', () => markReimbursed({ ulid: 'E1', reimbursed: turned() }), 2],
  ['a truck out of use', () => archiveTruck('T1', turned()), 2],
  ['a recommendation', () => setRecommendationVisibility({ ulid: 'R1', hidden: turned() }), 2],
  [
    'a day away',
    () =>
      turned() ? upsertAwayDays({ days: [{ date: '2026-03-07', full_day: true }] }) : deleteAwayDays(['2026-03-07']),
    2,
  ],
  ['a licence’s link', () => shareDocument('D1'), 0],
  ['a company’s phone', () => revealJobPhone('J1'), 0],
  ['a read', () => fetchSettlement('S1'), 0],
])('after a lost answer nobody is told that another try is safe: %s', async (_, send, counted) => {
  network.setOnline(false);
  // Turns the failure into the text the user would read. A send that succeeds gives an empty text,
  // which fails the comparison below.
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

  expect(await said()).toBe(t(counted ? 'common.unconfirmedBody' : 'common.networkError'));
  // The second try is only there to be counted; its text isn't compared.
  await said();
  // Tries with the same idempotency key fall together, so a message sent twice counts as 1.
  // Without a key, method and body tell them apart: the same record sent with true and then with
  // false counts as 2. Rows with 0 are not counted, since asking twice changes nothing.
  if (counted) expect(count()).toBe(counted);
});
