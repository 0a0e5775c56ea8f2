import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useDeferredValue, useEffect, useState, useSyncExternalStore } from 'react';
import { applyAccountLanguage } from '@/i18n/i18n';
import { followRecord, meQuery, recordInForce, reportTimeZone } from './me';
import { createOperations } from './operations';
import type { SessionCore } from './sessionCore';
import { watchSession } from './start';
import { sessionStatus, standingOf } from './status';
import { SessionContext } from './useSession';

/** Holds who is signed in. Mounted once, around everything that asks for it. */
export function SessionProvider({ core, children }: { core: SessionCore; children: ReactNode }) {
  const [operations] = useState(() => createOperations(core));
  const state = useSyncExternalStore(core.subscribe, core.get);
  const { tokenState, view, onboardingSeen, companyChanges } = state;
  const { data, failureCount, errorUpdateCount } = useQuery({
    ...meQuery(core),
    enabled: tokenState === 'present',
    // A refusal that came before anything was drawn counts, or the start would ask a second time.
    retryOnMount: false,
  });
  const { user, failed } = recordInForce({ data, failureCount, errorUpdateCount }, state);

  useEffect(() => watchSession(core), [core]);

  useEffect(() => {
    if (data) followRecord(core, data).catch(() => {});
  }, [core, data]);

  const locale = user?.locale;
  useEffect(() => {
    void applyAccountLanguage(locale);
  }, [locale]);

  // Later than the first screen: a phone takes its time to name its time zone.
  const { id, timezone } = useDeferredValue(data, undefined) ?? {};
  useEffect(() => {
    if (id !== undefined) reportTimeZone(timezone).catch(() => {});
  }, [id, timezone]);

  const session = {
    ...standingOf(user, view),
    ...operations,
    status: sessionStatus(tokenState, user, failed),
    onboardingSeen,
    companyChanges,
  };
  return <SessionContext value={session}>{children}</SessionContext>;
}
