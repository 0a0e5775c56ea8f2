import type { Page } from '@/core/api/records';
import type { UnitRef } from '@/wallet/records';

export const TRUCK_STATUSES = ['active', 'in_shop', 'sold'] as const;
export const OWNERSHIPS = ['owned', 'loan', 'lease', 'rent'] as const;
export const TRAILER_TYPES = ['dry_van', 'reefer', 'flatbed', 'stepdeck', 'other'] as const;

type UnitStatus = (typeof TRUCK_STATUSES)[number];
export type Ownership = (typeof OWNERSHIPS)[number];
export type TrailerType = (typeof TRAILER_TYPES)[number];
export type UnitType = UnitRef['type'];

/** What only the server sets. */
type ServerFields = {
  ulid: string;
  status: UnitStatus;
  has_photo: boolean;
  is_archived: boolean;
};

/** Amounts are in cents, dates "2024-03-05". */
type SharedFields = {
  /** The owner's own number for it. */
  unit_number: string;
  year: number | null;
  make: string | null;
  model: string | null;
  vin: string | null;
  plate: string | null;
  plate_state: string | null;
  purchase_price_cents: number | null;
  purchase_date: string | null;
  loan_balance_cents: number | null;
  /** Of the loan, the lease or the rent. */
  loan_monthly_payment_cents: number | null;
  /** Hundredths of a per cent. */
  loan_apr_bps: number | null;
  /** The last day on which a payment is due. */
  loan_payoff_on: string | null;
  /** The lender or the lessor. */
  lienholder: string | null;
};

type TruckFields = SharedFields & {
  ownership: Ownership;
  /** In miles. */
  odometer: number | null;
  fuel_loaded_per_mile_cents: number | null;
  /** The loaded rate holds where there is none. */
  fuel_empty_per_mile_cents: number | null;
  maintenance_per_mile_cents: number | null;
};

type TrailerFields = SharedFields & { trailer_type: TrailerType };

export type Truck = ServerFields &
  TruckFields & {
    /** The carrier that the truck drives for, and its record in that carrier's fleet. */
    leased_to?: { company: string; lease_effective_date: string | null; truck_ulid: string } | null;
  };
export type Trailer = ServerFields & TrailerFields;
export type Unit = Truck | Trailer;
/** A unit with its kind, which its record doesn't tell. */
export type OwnUnit = { type: 'truck'; unit: Truck } | { type: 'trailer'; unit: Trailer };
export type UnitPage<Kind extends Unit = Unit> = Page<Kind>;

/** Fields that are left out stay as they are, null clears one. */
export type UnitInput = Partial<TruckFields & TrailerFields> & Pick<SharedFields, 'unit_number'>;
