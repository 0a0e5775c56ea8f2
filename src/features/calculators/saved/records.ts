type Numbers<Name extends string> = { [Key in Name]?: number | null };

export type ProfitView = 'operating' | 'cash' | 'economic';

/** A planned period, or one as it turned out. The server has worked out every figure. */
export type Calculation = {
  ulid: string;
  name: string | null;
  kind?: 'forecast' | 'actual';
  /** The forecast that an actual was made from. */
  source_ulid?: string | null;
  /** With or without a leading "v". */
  formula_version?: string;
  period_start: string | null;
  period_end: string | null;
  input_payload?: { start?: string | null; end?: string | null } & Numbers<
    'gross_cents' | 'loaded_miles' | 'empty_miles' | 'working_days'
  >;
  result_payload?: Numbers<'gross_cents'> & {
    profit?: Numbers<`${ProfitView}_profit_cents`>;
    /** In thousandths of a cent per mile. */
    rpm?: Numbers<'all_miles_rpm_milli' | 'loaded_rpm_milli'>;
    fleet?: Numbers<'economic_cents'>;
  };
};

export type CalculationTemplate = { key: string; name: string; description: string; recurring_costs?: unknown[] };

export type VarianceRow = { metric?: string; variance_amount: number; variance_percent: number | null };

export type ConvertToActualBody = {
  name: string;
  kind: 'actual';
  start: string;
  end: string;
  gross_cents: number;
  loaded_miles: number;
  empty_miles: number;
  working_days: number;
};

export type CalculationBody = Omit<ConvertToActualBody, 'kind'> & { kind: 'forecast' | 'actual' };

export const numberOr = <Otherwise>(value: unknown, otherwise: Otherwise): number | Otherwise =>
  typeof value === 'number' ? value : otherwise;
