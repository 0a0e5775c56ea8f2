/*
 * Reminds the driver on Home of the pre-trip inspection and leads to the form for a new one.
 */
import { useToday } from '@/core/screen/useNow';
import { useRouter } from '@/core/screen/useRouter';
import { needsPreTripToday } from '@/features/equipment/dvir/preTrip';
import { useDvirs } from '@/features/equipment/dvir/queries';
import { useTexts } from '@/i18n/i18n';
import { ClipboardCheck, colors, LinkCard } from '@/kit';

/** Stands until today's pre-trip inspection is filed; one that waits in the outbox counts. */
export function PreTripCard() {
  const { t } = useTexts();
  const router = useRouter();
  const { data: reports, hasAnswer } = useDvirs();
  // Comes from a hook, so the card returns when the app is picked up on a later day.
  const today = useToday();
  // Without an answer nothing shows, as the inspection may already be filed.
  if (!hasAnswer || !reports || !needsPreTripToday(reports.data, today)) return null;
  return (
    <LinkCard
      icon={<ClipboardCheck size={22} color={colors.warning} />}
      title={t('dvir.reminderTitle')}
      caption={t('dvir.reminderBody')}
      style={{ backgroundColor: colors.warningBg }}
      onPress={() => router.push('/dvir/new')}
      testID="home-pretrip"
    />
  );
}
