import { outsideAddress } from '@/core/links/outsideAddress';

/** What a notification says about itself, as far as it leads somewhere. */
export type PushPayload = {
  type?: string | undefined;
  /** The load, statement, facility, job or marketplace chat that it is about. */
  ulid?: string | undefined;
  equipable_ulid?: string | undefined;
  /** "truck" or "trailer". */
  equipable_type?: string | undefined;
  /** "tarvelo://" and a path of the app; goes before the type. */
  link?: string | undefined;
};

type RouteOf = (payload: PushPayload) => string | null;

const SCHEME = 'tarvelo://';

const screen =
  (path: string): RouteOf =>
  () =>
    path;

/** The record's own screen, or what stands in when the notification names none. */
const recordOf =
  (folder: string, otherwise: string | null): RouteOf =>
  ({ ulid }) =>
    ulid ? `${folder}/${encodeURIComponent(ulid)}` : otherwise;

const unit: RouteOf = ({ equipable_ulid: ulid }) => (ulid ? `/equipment/${encodeURIComponent(ulid)}` : null);

const unitService: RouteOf = ({ equipable_ulid: ulid, equipable_type }) =>
  ulid
    ? `/equipment/service?ulid=${encodeURIComponent(ulid)}&type=${equipable_type === 'trailer' ? 'trailer' : 'truck'}`
    : '/equipment';

const TABLE: [types: string[], route: RouteOf][] = [
  [['load_assigned', 'load_updated', 'trip_reminder'], recordOf('/loads', '/loads')],
  [['team_chat_message'], screen('/chats')],
  [['statement_ready'], recordOf('/statements', null)],
  [['expense_approved', 'expense_rejected'], screen('/expenses')],
  [['dvir_defect'], screen('/dvir')],
  [['application_update'], screen('/jobs')],
  [['connection_request', 'connection_accepted'], screen('/connections')],
  [['recommendation_received'], screen('/resume')],
  [['facility_review'], recordOf('/facilities', null)],
  [['new_job_match'], recordOf('/jobs', '/jobs')],
  [['equipment_document_expiring'], unit],
  [['cdl_expiry', 'medical_expiry', 'document_expiry', 'document_expiring'], screen('/documents')],
  [['drug_test_ordered'], screen('/drug-tests')],
  [['approval_requested'], screen('/(tabs)/activity')],
  [['advance_approved', 'advance_rejected'], screen('/advance')],
  [['company_announcement'], screen('/announcements')],
  [
    ['truck_idle', 'load_exception', 'detention_claim', 'accident_reported', 'company_document_expiry'],
    screen('/(tabs)/home'),
  ],
  [['company_equipment_document_expiry'], screen('/equipment')],
  [['pm_due', 'odometer_request'], screen('/company-truck')],
  [['service_due'], unitService],
  [['personal_document_expiry'], screen('/wallet')],
  [['marketplace_lead'], screen('/market/leads')],
  [
    [
      'marketplace_listing_published',
      'marketplace_listing_rejected',
      'listing_moderation',
      'listing_expiry',
      'promotion_ended',
    ],
    screen('/market/my'),
  ],
  [['listing_lead', 'job_contact_message', 'market_chat_message'], recordOf('/chats/market', '/chats')],
  [['saved_item_update'], screen('/market/favorites')],
];

const ROUTES = new Map(TABLE.flatMap(([types, route]) => types.map((type) => [type, route] as const)));

/** Every type that leads somewhere without a link of its own. */
export const ROUTED_TYPES = [...ROUTES.keys()];

export function routeFromLink(link: string | null | undefined): string | null {
  if (!link?.startsWith(SCHEME)) return null;
  const path = link.slice(SCHEME.length).replace(/^\/+/, '');
  return path ? outsideAddress(path) : null;
}

/** The screen that a notification leads to, or null when it opens nothing. */
export function linkFromData(payload: PushPayload | null | undefined): string | null {
  if (!payload) return null;
  return routeFromLink(payload.link) ?? ROUTES.get(payload.type ?? '')?.(payload) ?? null;
}

/** The payload of whatever came with a notification; what is no text counts as missing. */
export function payloadOf(data: Record<string, unknown> | null | undefined): PushPayload {
  const text = (field: keyof PushPayload) => {
    const value = data?.[field];
    return typeof value === 'string' ? value : undefined;
  };
  return {
    type: text('type'),
    ulid: text('ulid'),
    equipable_ulid: text('equipable_ulid'),
    equipable_type: text('equipable_type'),
    link: text('link'),
  };
}
