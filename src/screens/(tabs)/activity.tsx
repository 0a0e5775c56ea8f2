/*
 * Draws the approvals for a session with `officeView`; any other session, or none, gets the
 * driver's activity.
 */
import { useOptionalSession } from '@/core/session/useSession';
import { DriverActivityScreen } from '@/features/money/DriverActivityScreen';
import { Approvals } from '@/features/office/approvals/Approvals';

export default function ActivityScreen() {
  return useOptionalSession()?.officeView ? <Approvals /> : <DriverActivityScreen />;
}
