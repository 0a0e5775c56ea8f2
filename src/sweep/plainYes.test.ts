/*
 * Checks that a write counts as done when the server answers 201, even if the body holds nothing
 * useful. `fetch` is replaced for each body in turn, and a write passes simply by not rejecting.
 * The real `fetch` and the signed-out state are restored after each test.
 */
import { clearAuthStorage, setToken } from '@/core/api/credentials';
import { deleteAvatar, resendCode, updateProfile } from '@/core/session/account';
import { createEmployment } from '@/features/careers/employment/employments';
import { sendMessage } from '@/features/chats/team/api';
import { keptReview } from '@/features/community/reviews/keptReviews';
import { submitReview } from '@/features/community/reviews/sending';
import { archiveTruck } from '@/features/equipment/api';
import { sendAnnouncement } from '@/features/office/api';
import { updateEmergencyContact } from '@/wallet/emergencyContacts';

const broker = { type: 'broker', id: '704118', name: 'Halden' } as const;
const contact = { name: 'Ann', phone: '', email: '', relationship: null, notes: null, is_primary: false };
const job = {
  company: 'Halden',
  position: null,
  driver_type: null,
  from_on: '',
  to_on: null,
  reason_for_leaving: null,
};

const realFetch = globalThis.fetch;
beforeEach(() => setToken('token-1'));
afterEach(async () => {
  globalThis.fetch = realFetch;
  await clearAuthStorage();
});

/**
 * These are functions so that nothing is sent before the test has replaced `fetch`.
 */
const WRITES: Record<string, () => Promise<unknown>> = {
  'an announcement': () => sendAnnouncement({ category: 'road', title: 'Ice', body: 'Slow down', urgent: true }),
  'a chat message': () => sendMessage('C1', { body: 'At the gate' }),
  'a job': () => createEmployment(job),
  'a contact': () => updateEmergencyContact('E1', contact),
  'a truck out of use': () => archiveTruck('T1', true),
  'a profile': () => updateProfile({ nickname: 'Ann' }),
  'a profile without its photo': () => deleteAvatar(),
  'another code, which ends the first': () => resendCode(),
  'a review, which would otherwise be sent again at each look': async () => {
    // Sending a review may end without an error and still keep it for later, so the kept copy is
    // looked up as well.
    await submitReview(broker, { rating: 2 });
    if (keptReview(broker)) throw new Error('It still waits.');
  },
};

test.each(Object.entries(WRITES))(
  'what the server has taken doesn’t count as lost because it says no more: %s',
  async (_, write) => {
    // The first body is not JSON at all; the second is, but has an empty list where a record might
    // be expected.
    for (const body of ['Created', '{"data":[]}']) {
      // Builds a new response for each call, because a body can be read only once.
      globalThis.fetch = async () => new Response(body, { status: 201 });
      await write();
    }
  },
);
