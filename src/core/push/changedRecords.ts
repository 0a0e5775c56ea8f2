import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { refreshRecords } from '@/core/api/refreshRecords';

const MY_LISTINGS = ['market', 'my-listings'];

/** What the server has changed when it sends a notification of one of these types. */
const TABLE: [types: string[], ...records: QueryKey[]][] = [
  [['load_assigned', 'load_updated', 'trip_reminder'], ['loads']],
  [['team_chat_message'], ['chats']],
  [['market_chat_message'], ['chats'], ['market-chats']],
  [['listing_lead', 'job_contact_message'], ['market-chats']],
  [['statement_ready'], ['settlements']],
  [['expense_approved', 'expense_rejected'], ['expenses']],
  [['dvir_defect'], ['dvirs']],
  [['application_update'], ['jobs'], ['application', 'onboardings']],
  [['new_job_match'], ['jobs']],
  [['connection_request', 'connection_accepted'], ['connections']],
  [['recommendation_received'], ['network'], ['resume']],
  [['facility_review'], ['facilities']],
  [['cdl_expiry', 'medical_expiry', 'document_expiry', 'document_expiring', 'personal_document_expiry'], ['wallet']],
  [['equipment_document_expiring', 'company_equipment_document_expiry'], ['wallet'], ['equipment'], ['office']],
  [['drug_test_ordered'], ['drug-tests']],
  [['advance_approved', 'advance_rejected', 'company_announcement', 'company_document_expiry'], ['office']],
  [['approval_requested', 'truck_idle', 'load_exception', 'detention_claim', 'accident_reported'], ['office']],
  [
    ['pm_due', 'odometer_request'],
    ['driver', 'equipment'],
  ],
  [['service_due'], ['service-schedule'], ['equipment']],
  [['marketplace_lead'], ['market', 'my-leads']],
  [['marketplace_listing_published', 'marketplace_listing_rejected'], MY_LISTINGS],
  [['listing_moderation', 'listing_expiry', 'promotion_ended'], MY_LISTINGS],
  [['saved_item_update'], ['market', 'favorites'], ['market', 'job-favorites']],
];

/** Reads again what a notification is about, where a screen or a badge holds it. */
export function refreshChangedRecords(client: QueryClient, type = ''): void {
  const records = TABLE.flatMap(([types, ...keys]) => (types.includes(type) ? keys : []));
  void refreshRecords(client, ...records);
}
