import { useRefreshOnFocus } from '@/core/api/useRefreshOnFocus';
import { useRouter } from '@/core/screen/useRouter';
import { earningsKeys } from '@/features/money/personalSettings';
import { LiveEarningsCard } from '@/features/money/week/LiveEarningsCard';

export function ThisWeek({ tone }: { tone: 'dark' | 'light' }) {
  const router = useRouter();
  // The Loads tab names the same sum, and reads it whenever it is opened.
  useRefreshOnFocus(earningsKeys.currentWeek);
  return <LiveEarningsCard tone={tone} onSetGoal={() => router.push('/weekly-goal')} testID="live-earnings" />;
}
