/*
 * Pins down the address that a notification payload opens. The first table goes by type alone,
 * with and without the ids of a record; the second covers payloads with a link, odd ids and types
 * that lead nowhere. A link that can be used wins over the route of the type, which is the
 * fallback.
 */
import { linkFromData } from './notificationRoutes';
import type { PushPayload } from './typeTable';

/**
 * No `equipable_type` is given, yet the `service_due` row expects `type=truck`: that is the
 * default.
 */
const about = { ulid: 'R1', equipable_ulid: 'U1' };

/** Route with the record's ids, and without. */
const table: [types: string, route: string, otherwise: string | null][] = [
  ['load_assigned load_updated trip_reminder', '/loads/R1', '/loads'],
  ['team_chat_message', '/chats', '/chats'],
  ['statement_ready', '/statements/R1', null],
  ['expense_approved expense_rejected', '/expenses', '/expenses'],
  ['dvir_defect', '/dvir', '/dvir'],
  ['application_update', '/jobs', '/jobs'],
  ['connection_request connection_accepted', '/connections', '/connections'],
  ['recommendation_received', '/resume', '/resume'],
  ['facility_review', '/facilities/R1', null],
  ['new_job_match', '/jobs/R1', '/jobs'],
  ['equipment_document_expiring', '/equipment/U1', null],
  ['cdl_expiry medical_expiry document_expiry document_expiring', '/documents', '/documents'],
  ['drug_test_ordered', '/drug-tests', '/drug-tests'],
  ['approval_requested', '/(tabs)/activity', '/(tabs)/activity'],
  ['advance_approved advance_rejected', '/advance', '/advance'],
  ['company_announcement', '/announcements', '/announcements'],
  [
    'truck_idle load_exception detention_claim accident_reported company_document_expiry',
    '/(tabs)/home',
    '/(tabs)/home',
  ],
  ['company_equipment_document_expiry', '/equipment', '/equipment'],
  ['pm_due odometer_request', '/company-truck', '/company-truck'],
  ['service_due', '/equipment/service?ulid=U1&type=truck', '/equipment'],
  ['personal_document_expiry', '/wallet', '/wallet'],
  ['marketplace_lead', '/market/leads', '/market/leads'],
  ['marketplace_listing_published marketplace_listing_rejected', '/market/my', '/market/my'],
  ['listing_moderation listing_expiry promotion_ended', '/market/my', '/market/my'],
  ['listing_lead job_contact_message market_chat_message', '/chats/market/R1', '/chats'],
  ['saved_item_update', '/market/favorites', '/market/favorites'],
];

test.each(table)('%s leads to %s, or to %s when it names no record', (types, route, otherwise) => {
  for (const type of types.split(' ')) {
    expect([type, linkFromData({ type, ...about })]).toEqual([type, route]);
    // Without ids a route either drops to its list, as '/loads/R1' to '/loads', or is null, as for
    // 'statement_ready', which has no address to offer without a record.
    expect([type, linkFromData({ type })]).toEqual([type, otherwise]);
  }
});

const links: [payload: PushPayload | null, route: string | null][] = [
  [{ type: 'load_assigned', ulid: 'L1', link: 'tarvelo://statements/S1' }, '/statements/S1'],
  [{ link: 'tarvelo:////loads/L1?tab=stops#2' }, '/loads/L1?tab=stops#2'],
  // On the way to a tab, a parameter called "state" would end the app.
  [{ link: 'tarvelo://chats?state=new&tab=market&state=old' }, '/chats?tab=market'],
  [{ link: 'tarvelo://home?%73tate=x#y' }, '/home#y'],
  [{ link: 'tarvelo://home?st\nate=x' }, '/home'],
  [{ link: 'tarvelo://market/x/.%2e/../home?state=x' }, '/home'],
  [{ link: 'tarvelo://market/feed?state=TX&price=1,5' }, '/market/feed?state=TX&price=1,5'],
  [{ link: 'tarvelo://\\[x' }, '/[x'],
  [{ type: 'load_assigned', link: 'tarvelo://' }, '/loads'],
  [{ type: 'load_assigned', link: 'https://tarvelo.example/loads/L1' }, '/loads'],
  [{ type: 'service_due', equipable_ulid: 'U1', equipable_type: 'trailer' }, '/equipment/service?ulid=U1&type=trailer'],
  // An id is one piece of the address, whatever it holds.
  [
    { type: 'service_due', equipable_ulid: 'U1&type=trailer' },
    '/equipment/service?ulid=U1%26type%3Dtrailer&type=truck',
  ],
  [{ type: 'broadcast' }, null],
  [{ type: 'constructor' }, null],
  [{}, null],
  [null, null],
];

// `toBe` tells null from undefined, so a type without a route has to give null itself.
test.each(links)('%j leads to %s', (payload, route) => expect(linkFromData(payload)).toBe(route));
