/*
 * Sample records, server answers and a cache for the marketplace's tests. The builders make the
 * smallest valid row and let a test add or replace members, page and pages wrap rows as the fake
 * network's answers, and inCache gives the providers that a hook or widget needs around it.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { NetworkAnswer } from '@/core/api/network.testing';
import { createQueryClient } from '@/core/api/queryClient';
import type { JobRow, ListingSummary } from './records';
import type { MarketCategory } from './taxonomy/records';

export const M = '/api/v1/marketplace';

/**
 * The title is the ulid, so a test can find a row on the screen by the id it gave. Members in
 * `more` come last and win.
 */
export const truck = (ulid: string, more: Partial<ListingSummary> = {}): ListingSummary => ({
  ulid,
  kind: 'equipment_sale',
  title: ulid,
  ...more,
});

export const service = (ulid: string, more: Partial<ListingSummary> = {}) => truck(ulid, { kind: 'service', ...more });

export const job = (ulid: string, more: Partial<JobRow> = {}): JobRow => ({ ulid, kind: 'job', title: ulid, ...more });

/**
 * Without a cursor this is the last page.
 */
export const page = (data: unknown[], next_cursor: string | null = null) => ({ body: { data, next_cursor } });

/** Answers each page by its cursor, the first one by the empty text. */
export const pages =
  (byCursor: Record<string, { status?: number; body?: unknown }>): NetworkAnswer =>
  ({ query }) =>
    byCursor[new URLSearchParams(query).get('cursor') ?? ''] ?? { status: 404 };

/**
 * Three levels under Trucks, and deeper or later entries that leave out counts, children or even
 * the name, as optional members may be.
 */
export const TREE: MarketCategory[] = [
  {
    id: 2,
    slug: 'trucks',
    name: 'Trucks',
    kind_scope: ['equipment_sale', 'equipment_rent'],
    active_count: 12,
    children: [{ id: 20, slug: 'tractors', name: 'Tractors', active_count: 1, children: [{ id: 200, slug: 'heavy' }] }],
  },
  { id: 4, slug: 'parts', name: 'Parts', kind_scope: ['equipment_sale'] },
  { id: 9, slug: 'business-sale', name: 'Businesses', kind_scope: ['equipment_sale'] },
  { id: 18, slug: 'repair-services', name: 'Repair services', kind_scope: ['service'] },
];

/**
 * Given up front because no native side measures the screen in a test, and SafeAreaProvider shows
 * its children only once it knows the insets.
 */
const METRICS = { frame: { x: 0, y: 0, width: 412, height: 915 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

/** The app's own cache, for a hook or a widget that is tested without the screens. */
export function inCache() {
  const client = createQueryClient();
  // Setting the defaults replaces the old ones, so the app's own are spread in first. With an
  // endless gcTime, unused entries stay readable and no clean-up timer outlives the test.
  client.setDefaultOptions({
    queries: { ...client.getDefaultOptions().queries, gcTime: Number.POSITIVE_INFINITY },
    mutations: { ...client.getDefaultOptions().mutations, gcTime: Number.POSITIVE_INFINITY },
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <SafeAreaProvider initialMetrics={METRICS}>
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    </SafeAreaProvider>
  );
  return { client, wrapper };
}
