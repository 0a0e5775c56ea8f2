import { fetchData } from '@/core/api/records';
import { useWrite } from '@/core/api/useWrite';
import type { RoadsideReport } from './records';

/** Alerts the company's dispatchers and gives how many of them got it. */
export async function reportRoadside({ kind, note, lat, lng, address, canMove, unit }: RoadsideReport) {
  const body = { kind, note: note || null, lat, lng, address: address || null, can_move: canMove, unit: unit || null };
  // An answer without data, such as a truck stop's sign-in page, fails here: nobody has been alerted.
  const { notified = 0 } = await fetchData<{ notified?: number }>('/api/v1/driver/roadside', { json: body });
  return notified;
}

export const useReportRoadside = () => useWrite(reportRoadside);
