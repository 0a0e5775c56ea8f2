export type OfficeKpis = {
  revenue_cents: number | null;
  prev_revenue_cents: number | null;
  loads: number;
  miles: number;
  rpm_cents: number | null;
  in_transit: number;
  driver_pay_cents: number | null;
  expenses_cents: number | null;
};

/** The tone "red" means urgent, any other a warning. */
type AttentionItem = { key: string; count: number; tone?: string };

export type OfficeAttention = { approvals: number; idle_trucks: number; exceptions: number; items: AttentionItem[] };

export type FleetTruck = {
  ulid: string;
  unit_number: string;
  driver: string | null;
  load_number: string | null;
  /** "moving", "idle", "parked", "no_signal" or "no_tracker". */
  status: string;
  still_minutes: number | null;
  lat: number | null;
  lng: number | null;
};

/** A paper or a filing; `days_left` below 0 means that it has expired. */
export type Renewal = { kind: string; title: string; subject: string | null; days_left: number };

export type FleetNextStop = {
  name: string | null;
  city: string | null;
  state: string | null;
  type: string;
  arrived_at: string | null;
  scheduled_at: string | null;
};

export type FleetTrip = {
  ulid: string;
  load_number: string;
  trip_number: string | null;
  status: string;
  driver: string | null;
  stops_done: number;
  stops_total: number;
  next_stop: FleetNextStop | null;
};

export type OfficeDashboard = {
  /** When false no amount is shown, also one that the answer holds. */
  can_see_money: boolean;
  kpis?: OfficeKpis | null;
  attention?: OfficeAttention;
  trucks?: FleetTruck[];
  renewals?: Renewal[];
  trips?: FleetTrip[];
};

export type ApprovalExpense = {
  ulid: string;
  category: string;
  amount_cents: number;
  driver: string | null;
  expense_date: string;
  vendor: string | null;
  load_number: string | null;
  truck: string | null;
  notes: string | null;
  has_receipt: boolean;
};

export type ApprovalAdvance = { ulid: string; driver: string; amount_cents: number; reason: string | null };

/** What the drivers of the company wait for a decision on. */
export type OfficeApprovals = { can_decide: boolean; expenses: ApprovalExpense[]; advances: ApprovalAdvance[] };

export type ApprovalKind = 'expense' | 'advance';

export type ApprovalDecision = { kind: ApprovalKind; ulid: string; approve: boolean; note?: string | null };

export const ANNOUNCEMENT_CATEGORIES = ['weather', 'road', 'rules', 'general'] as const;

type AnnouncementCategory = (typeof ANNOUNCEMENT_CATEGORIES)[number];

export type Announcement = {
  ulid: string;
  category: string;
  title: string;
  body: string;
  urgent: boolean;
  created_at: string | null;
  /** Both only in the office's list. */
  recipients?: number;
  author?: string | null;
};

export type AnnouncementDraft = { category: AnnouncementCategory; title: string; body: string; urgent: boolean };

/** What the company has sent, or what a driver has received. */
export type AnnouncementScope = 'office' | 'driver';

/** A driver's own request for an advance on their pay. */
export type AdvanceRequest = {
  ulid: string;
  amount_cents: number;
  reason: string | null;
  requested_at: string | null;
  status: 'pending' | 'approved' | 'rejected';
  decision_note: string | null;
};
