import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { apiFetch } from '@/core/api/client';
import { wholeRecord } from '@/core/api/records';
import { freshToday } from '@/core/screen/useNow';
import { earningsKeys } from '../personalSettings';
import type { CurrentWeek } from './records';
import { snapshotFromCurrentWeek, writeWidgetSnapshot } from './widgetSnapshot';

export async function fetchCurrentWeek(signal?: AbortSignal): Promise<CurrentWeek> {
  return wholeRecord(await apiFetch('/api/v1/personal/insights/current-week', { signal }));
}

/** This week's figures. While they are on screen, the home-screen widget's snapshot follows them. */
export function useCurrentWeek() {
  const read = useQuery({
    queryKey: earningsKeys.currentWeek,
    queryFn: ({ signal }) => fetchCurrentWeek(signal),
    staleTime: freshToday(60_000),
  });
  // The cache keeps the same object when an answer brings nothing new.
  const week = read.data;
  useEffect(() => {
    if (week) writeWidgetSnapshot(snapshotFromCurrentWeek(week, new Date().toISOString()));
  }, [week]);
  return read;
}
