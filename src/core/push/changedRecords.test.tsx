/*
 * Starts the signed-in app on a screen, hands it a received notification and counts the requests
 * that follow, to prove that the data on screen is read again. Each table row pairs an API path
 * with the types that must refetch it. The first type's route opens the screen; all types of the
 * row are then sent to that same running app, one after another.
 */
import { act, waitFor } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import { fakeNetwork } from '@/core/api/network.testing';
import { driver, startSignedIn } from '@/core/shell/app.testing';
import { kv } from '@/platform/storage/kv';
import { linkFromData } from './notificationRoutes';
import { ROUTED_TYPES } from './typeTable';

const network = fakeNetwork();

/** The types whose screen shows the answer to a path. */
const table: [path: string, types: string][] = [
  ['driver/loads/R1', 'load_assigned load_updated trip_reminder'],
  ['driver/chats', 'team_chat_message'],
  ['driver/settlements/R1', 'statement_ready'],
  ['driver/expenses', 'expense_approved expense_rejected'],
  ['driver/dvirs', 'dvir_defect'],
  ['personal/jobs', 'application_update'],
  ['driver/connections', 'connection_request connection_accepted'],
  ['personal/resume', 'recommendation_received'],
  ['community/facilities/R1', 'facility_review'],
  ['personal/jobs/R1', 'new_job_match'],
  ['personal/trucks/U1', 'equipment_document_expiring'],
  ['personal/wallet', 'cdl_expiry medical_expiry document_expiry document_expiring personal_document_expiry'],
  ['driver/drug-tests', 'drug_test_ordered'],
  ['office/approvals', 'approval_requested'],
  ['driver/advances', 'advance_approved advance_rejected'],
  ['driver/announcements', 'company_announcement'],
  ['office/dashboard', 'truck_idle load_exception detention_claim accident_reported company_document_expiry'],
  ['personal/trucks', 'company_equipment_document_expiry'],
  ['driver/equipment', 'pm_due odometer_request'],
  ['personal/service-schedules', 'service_due'],
  ['marketplace/my/leads', 'marketplace_lead'],
  [
    'marketplace/my/listings',
    'marketplace_listing_published marketplace_listing_rejected listing_moderation listing_expiry promotion_ended',
  ],
  ['marketplace/chats/R1/messages', 'listing_lead job_contact_message market_chat_message'],
  ['marketplace/favorites', 'saved_item_update'],
];

test('every type that opens a screen is in the table', () => {
  // Sorting both sides takes order out of the comparison, while a type that is missing or listed
  // twice still makes the lengths differ.
  expect(table.flatMap(([, types]) => types.split(' ')).sort()).toEqual([...ROUTED_TYPES].sort());
});

test.each(table)('what shows %s reads it again for %s', async (path, types) => {
  const memberships = driver.data.memberships.map((member) => ({ ...member, roles: ['driver', 'owner'] }));
  const about = { ulid: 'R1', equipable_ulid: 'U1' };
  const [first = ''] = types.split(' ');
  // The view is stored before the start, so that the app comes up in it: `office/approvals` gives
  // 'office', `personal/wallet` gives 'driver'.
  kv.set('tarvelo.view', path.startsWith('office/') ? 'office' : 'driver');
  const address = linkFromData({ type: first, ...about }) ?? '';
  await startSignedIn(network, { address, me: { data: { ...driver.data, memberships } } });
  const sent = () => network.sentTo(`GET /api/v1/${path}`).length;
  await waitFor(() => expect(sent()).toBeGreaterThan(0));
  for (const type of types.split(' ')) {
    // Taken anew for each type, as every earlier one has raised the total by one.
    const before = sent();
    const notification = {
      request: { content: { data: { type, ...about } } },
    } as unknown as Notifications.Notification;
    // The last call to the mocked function holds the newest listener; calling it stands for a push
    // that arrives while the app is open.
    await act(async () => jest.mocked(Notifications.addNotificationReceivedListener).mock.lastCall?.[0](notification));
    // With the type in the pair, a failure tells which entry of the row went unanswered.
    await waitFor(() => expect([type, sent()]).toEqual([type, before + 1]));
  }
  kv.remove('tarvelo.view');
});
