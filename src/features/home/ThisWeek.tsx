import { useRouter } from '@/core/screen/useRouter';
import { LiveEarningsCard } from '@/features/money/week/LiveEarningsCard';

export function ThisWeek({ tone }: { tone: 'dark' | 'light' }) {
  const router = useRouter();
  return <LiveEarningsCard tone={tone} onSetGoal={() => router.push('/weekly-goal')} testID="live-earnings" />;
}
