import { useQuery, useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { applyAccountLanguage } from '@/i18n/i18n';
import { followRecord, meQuery, recordInForce, reportTimeZone } from './me';
import { createOperations } from './operations';
import { createSessionCore } from './sessionCore';
import { startSession } from './start';
import { sessionStatus, standingOf } from './status';
import { SessionContext } from './useSession';

/** Holds who is signed in. Mounted once, around everything that asks for it. */
export function SessionProvider({ children }: { children: ReactNode }) {
  const queryClient = useQueryClient();
  const [core] = useState(() => createSessionCore(queryClient));
  const [operations] = useState(() => createOperations(core));
  const state = useSyncExternalStore(core.subscribe, core.get);
  const { tokenState, view, onboardingSeen } = state;
  const { data, failureCount, errorUpdateCount } = useQuery({ ...meQuery(core), enabled: tokenState === 'present' });
  const { user, failed } = recordInForce({ data, failureCount, errorUpdateCount }, state);

  useEffect(() => startSession(core), [core]);

  useEffect(() => {
    if (data) followRecord(core, data).catch(() => {});
  }, [core, data]);

  const locale = user?.locale;
  useEffect(() => {
    void applyAccountLanguage(locale);
  }, [locale]);

  const { id, timezone } = data ?? {};
  useEffect(() => {
    if (id !== undefined) reportTimeZone(timezone).catch(() => {});
  }, [id, timezone]);

  const session = {
    ...standingOf(user, view),
    ...operations,
    status: sessionStatus(tokenState, user, failed),
    onboardingSeen,
  };
  return <SessionContext value={session}>{children}</SessionContext>;
}
