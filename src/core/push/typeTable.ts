import type { QueryKey } from '@tanstack/react-query';
import {
  AlarmClock,
  Bell,
  CalendarClock,
  CheckCircle2,
  colors,
  FileText,
  GraduationCap,
  Heart,
  type LucideIcon,
  Megaphone,
  MessageCircle,
  Rocket,
  Store,
  Truck,
  Wrench,
  XCircle,
} from '@/kit';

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

type TypeRow = {
  /** The screen that it leads to. */
  route?: string | ((about: PushPayload) => string | null);
  /** What the server has changed when it sends one. */
  records?: QueryKey[];
  icon?: LucideIcon;
  tint?: string;
  /** The view in which its tab shows what it is about. */
  view?: 'office';
  /** Stays silent while its chat is open. */
  isMessage?: true;
};

/** The record's own screen, or what stands in when the notification names none. */
const recordOf =
  (folder: string, otherwise: string | null) =>
  ({ ulid }: PushPayload) =>
    ulid ? `${folder}/${encodeURIComponent(ulid)}` : otherwise;

const unit = ({ equipable_ulid: ulid }: PushPayload) => (ulid ? `/equipment/${encodeURIComponent(ulid)}` : null);

const unitService = ({ equipable_ulid: ulid, equipable_type }: PushPayload) =>
  ulid
    ? `/equipment/service?ulid=${encodeURIComponent(ulid)}&type=${equipable_type === 'trailer' ? 'trailer' : 'truck'}`
    : '/equipment';

const { accentPurple, danger, muted, success, warning } = colors;

const load: TypeRow = { route: recordOf('/loads', '/loads'), records: [['loads']], icon: Truck, tint: accentPurple };
const expense: TypeRow = { route: '/expenses', records: [['expenses']] };
const connection: TypeRow = { route: '/connections', records: [['connections']] };
const paper: TypeRow = { route: '/documents', records: [['wallet']] };
const advance: TypeRow = { route: '/advance', records: [['office']] };
const fleet: TypeRow = { route: '/(tabs)/home', records: [['office']], view: 'office' };
const companyTruck: TypeRow = { route: '/company-truck', records: [['driver', 'equipment']] };
const ownListing: TypeRow = { route: '/market/my', records: [['market', 'my-listings']] };
const marketChat: TypeRow = {
  route: recordOf('/chats/market', '/chats'),
  records: [['market-chats']],
  icon: MessageCircle,
  tint: accentPurple,
};

const TYPES = new Map(
  Object.entries<TypeRow>({
    load_assigned: load,
    load_updated: load,
    trip_reminder: { ...load, icon: AlarmClock, tint: warning },
    team_chat_message: { route: '/chats', records: [['chats']], isMessage: true },
    market_chat_message: { ...marketChat, records: [['chats'], ['market-chats']], isMessage: true },
    listing_lead: marketChat,
    job_contact_message: marketChat,
    statement_ready: {
      route: recordOf('/statements', null),
      records: [['settlements']],
      icon: FileText,
      tint: success,
    },
    expense_approved: { ...expense, icon: CheckCircle2, tint: success },
    expense_rejected: { ...expense, icon: XCircle, tint: danger },
    dvir_defect: { route: '/dvir', records: [['dvirs']], icon: Wrench, tint: danger },
    application_update: { route: '/jobs', records: [['jobs'], ['application', 'onboardings']] },
    new_job_match: { route: recordOf('/jobs', '/jobs'), records: [['jobs']] },
    connection_request: connection,
    connection_accepted: connection,
    recommendation_received: { route: '/resume', records: [['network'], ['resume']] },
    facility_review: { route: recordOf('/facilities', null), records: [['facilities']] },
    cdl_expiry: paper,
    medical_expiry: paper,
    document_expiry: paper,
    document_expiring: { ...paper, icon: CalendarClock, tint: warning },
    personal_document_expiry: { ...paper, route: '/wallet' },
    equipment_document_expiring: { route: unit, records: [['wallet'], ['equipment'], ['office']] },
    company_equipment_document_expiry: { route: '/equipment', records: [['wallet'], ['equipment'], ['office']] },
    drug_test_ordered: { route: '/drug-tests', records: [['drug-tests']] },
    advance_approved: advance,
    advance_rejected: advance,
    company_announcement: { route: '/announcements', records: [['office']] },
    approval_requested: { ...fleet, route: '/(tabs)/activity' },
    truck_idle: fleet,
    load_exception: fleet,
    detention_claim: fleet,
    accident_reported: fleet,
    company_document_expiry: fleet,
    pm_due: companyTruck,
    odometer_request: companyTruck,
    service_due: { route: unitService, records: [['service-schedule'], ['equipment']] },
    marketplace_lead: { route: '/market/leads', records: [['market', 'my-leads']] },
    marketplace_listing_published: ownListing,
    marketplace_listing_rejected: ownListing,
    listing_moderation: { ...ownListing, icon: Store, tint: accentPurple },
    listing_expiry: { ...ownListing, icon: CalendarClock, tint: warning },
    promotion_ended: { ...ownListing, icon: Rocket, tint: muted },
    saved_item_update: {
      route: '/market/favorites',
      records: [
        ['market', 'favorites'],
        ['market', 'job-favorites'],
      ],
      icon: Heart,
      tint: danger,
    },
    training_overdue: { icon: GraduationCap, tint: warning },
    broadcast: { icon: Megaphone, tint: accentPurple },
  }),
);

const GENERIC = { icon: Bell, tint: colors.muted };

/** All that the app knows of a type, also of one that is new to it. */
export const typeRow = (type = '') => ({ ...GENERIC, ...TYPES.get(type) });

/** Every type that leads somewhere without a link of its own. */
export const ROUTED_TYPES = [...TYPES].flatMap(([type, { route }]) => (route ? type : []));
