import { apiFetch } from '@/core/api/client';
import { isRecord } from '@/core/api/json';
import { useWrite } from '@/core/api/useWrite';
import type { RoadsideReport } from './records';

export const ALERT_PATH = '/api/v1/driver/roadside';

type Answer = { data?: { notified?: number | null } | null };

/** Alerts the company's dispatchers and gives how many of them got it. */
export async function reportRoadside(report: RoadsideReport): Promise<number> {
  const { kind, note, lat, lng, address, canMove, unit, companyId } = report;
  const json = { kind, note: note || null, lat, lng, address: address || null, can_move: canMove, unit: unit || null };
  // An answer that doesn't say that somebody got the alert must not pass for a success: the driver has to call.
  const answer = await apiFetch<Answer>(ALERT_PATH, { json, companyId, isWhole: isRecord });
  return answer.data?.notified ?? 0;
}

export const useReportRoadside = () => useWrite(reportRoadside);
