import { type Query, type QueryClient, type QueryKey, queryOptions } from '@tanstack/react-query';
import { getActiveCompanyIdSync, setActiveCompanyId } from '@/core/api/credentials';
import { ApiError, hasRefused } from '@/core/api/errors';
import { holdsTyping } from '@/core/api/heldWork';
import { whileSignedIn } from '@/core/api/signIn';
import { isDemo } from '@/demo/switches';
import { t, unrecordedLanguage } from '@/i18n/i18n';
import { timeZoneName } from '@/platform/device/device';
import { cancelQuestions, showDialog } from '@/platform/ui/dialogs';
import { fetchMe, updateProfile } from './account';
import { claimPhone, forgetKeptUser, keepUser } from './keptUser';
import type { SessionCore, SessionState } from './sessionCore';
import { activeMembership } from './status';
import type { SessionUser } from './user';

export const ME_KEY = ['me'] as const;

const APPROVAL_INTERVAL_MS = 60_000;

/** The server has answered and won't have this user, as opposed to not being reached. */
export const isTurnedAway = (error: unknown): boolean =>
  hasRefused(error) || (error instanceof ApiError && error.isUnauthorized);

async function loadMe(core: SessionCore, signal?: AbortSignal): Promise<SessionUser> {
  const user = await fetchMe({ signal });
  await whileSignedIn(claimPhone(user));
  // Last, so that the record follows at once: until it is there, the screens still show the former company.
  followCompany(core, user);
  return user;
}

/** A gateway that refuses everything must not close the screens of somebody at work: only the start turns people away. */
function isAtWork({ queryClient }: SessionCore): boolean {
  const { dataUpdateCount = 0, errorUpdateCount = 0 } = queryClient.getQueryState(ME_KEY) ?? {};
  return dataUpdateCount + errorUpdateCount > 0;
}

export const meQuery = (core: SessionCore) =>
  queryOptions({
    queryKey: ME_KEY,
    queryFn: async ({ signal }) => {
      try {
        return await loadMe(core, signal);
      } catch (error) {
        if (isTurnedAway(error) && !isAtWork(core)) {
          forgetKeptUser();
          core.set({ keptUser: null });
        }
        throw error;
      }
    },
    staleTime: 300_000,
    meta: { staysWhenRefused: true },
    // After a start without signal it is the kept record that waits for approval.
    refetchInterval: ({ state }) =>
      (state.data ?? core.get().keptUser)?.pending_approval ? APPROVAL_INTERVAL_MS : false,
    retry: (earlierFailures, error) => earlierFailures < 2 && !isTurnedAway(error),
  });

type Fetching = { data: SessionUser | undefined; failureCount: number; errorUpdateCount: number };

/**
 * The record in force, and whether fetching one has failed. Both hold while the next attempt runs, so that the
 * screens don't come and go with the signal.
 */
export function recordInForce({ data, failureCount, errorUpdateCount }: Fetching, state: SessionState) {
  const { keptUser, isServerLate } = state;
  const unreachable = isServerLate || failureCount > 0 || errorUpdateCount > 0;
  return {
    user: data ?? (unreachable ? keptUser : null) ?? null,
    failed: errorUpdateCount > 0 && keptUser !== undefined,
  };
}

/** Takes over the record that answers a change. */
export async function takeRecord(client: QueryClient, user: SessionUser): Promise<void> {
  // A read that began before would bring the old record back.
  await client.cancelQueries({ queryKey: ME_KEY });
  client.setQueryData(ME_KEY, user);
}

/** How often the server had answered each query when its user left the company. */
const companysAnswers = new WeakMap<object, number>();

/** Whether the server has answered a query since the user has left the last company. */
export function hasAnswered(client: QueryClient, queryKey: QueryKey): boolean {
  const query = client.getQueryCache().find({ queryKey });
  return query !== undefined && query.state.dataUpdateCount > (companysAnswers.get(query) ?? 0);
}

/** All that is cached beside the user's own record. */
const otherRecords = { predicate: ({ queryKey }: Query) => queryKey[0] !== ME_KEY[0] };

/** What is on its way was asked for the last company. It is asked again, and whoever waits for it gets that answer. */
function readAnew({ queryClient }: SessionCore): void {
  for (const query of queryClient.getQueryCache().findAll(otherRecords)) {
    if (query.state.fetchStatus === 'idle') continue;
    void query.cancel({ silent: true });
    // Also for a screen that is left before the answer.
    query.invalidate();
    query.fetch().catch(() => {});
  }
  void queryClient.invalidateQueries(otherRecords, { cancelRefetch: false });
}

export const dropRecords = ({ queryClient }: SessionCore): void => queryClient.removeQueries(otherRecords);

/**
 * Makes the record's company the active one, before the record or anything that was read earlier is shown. Records of one
 * company are never shown under another, and a question that it left open is not answered there.
 */
export function followCompany(core: SessionCore, user: SessionUser): void {
  const before = getActiveCompanyIdSync();
  const { lastCompany, companyChanges } = core.get();
  const company = activeMembership(user);
  // Until one of several is chosen, the last one stays.
  const active = company?.ulid ?? (user.companies.length > 0 ? before : null);
  // The id is in force at once: requests that this record sets off already carry it.
  if (active !== before) setActiveCompanyId(active);
  if (company && lastCompany && company.ulid !== lastCompany) {
    cancelQuestions();
    if (holdsTyping()) {
      showDialog({ title: t('auth.companyChanged', { company: company.name }), message: t('auth.companyChangedBody') });
    }
    dropRecords(core);
    core.set({ companyChanges: companyChanges + 1 });
  } else if (active !== before || (company && !lastCompany)) {
    // Whoever loses the company keeps the screens, with what is typed there: the onboarding would close them.
    if (!active) {
      core.set({ onboardingSeen: true });
      for (const query of core.queryClient.getQueryCache().findAll(otherRecords)) {
        companysAnswers.set(query, query.state.dataUpdateCount);
      }
    }
    readAnew(core);
  }
  if (company && company.ulid !== lastCompany) core.set({ lastCompany: company.ulid });
}

/** What the phone keeps in step with every new record. */
export async function followRecord(core: SessionCore, user: SessionUser): Promise<void> {
  followCompany(core, user);
  const locale = unrecordedLanguage(user.locale);
  if (locale) updateProfile({ locale }).catch(() => {});
  await keepUser(user);
}

/** Tells the server where the phone is. `known` is undefined when the server keeps no time zones. */
export async function reportTimeZone(known: string | null | undefined): Promise<void> {
  const timezone = timeZoneName();
  if (isDemo() || known === undefined || !timezone || timezone === known) return;
  await updateProfile({ timezone });
}
