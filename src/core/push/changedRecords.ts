import type { QueryClient } from '@tanstack/react-query';

/** What the server has changed when it sends a notification of this type. */
const RECORDS = new Map([
  ['team_chat_message', ['chats']],
  ['market_chat_message', ['chats', 'market-chats']],
  ['listing_lead', ['market-chats']],
  ['job_contact_message', ['market-chats']],
  ['company_announcement', ['office']],
  ['approval_requested', ['office']],
  ['advance_approved', ['office']],
  ['advance_rejected', ['office']],
  ['load_assigned', ['loads']],
  ['load_updated', ['loads']],
  ['trip_reminder', ['loads']],
]);

/** Reads again what a notification is about, where a screen or a badge holds it. */
export function refreshChangedRecords(client: QueryClient, type = ''): void {
  for (const key of RECORDS.get(type) ?? []) void client.invalidateQueries({ queryKey: [key] });
}
