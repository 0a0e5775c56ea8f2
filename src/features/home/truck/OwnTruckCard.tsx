/*
 * Shows one of the user's own trucks with its next service and the state of its papers. The truck
 * comes from the parent, while the plan and the cab are two reads of their own, so either line can
 * wait or fail without the other. Each line hands its read to `TruckLine`, which replaces the line
 * when the read has failed, and draws a skeleton until there is data.
 */
import { Place } from '@/core/screen/Place';
import { serviceTypeLabel } from '@/features/equipment/maintenance/serviceTypes';
import type { Truck } from '@/features/equipment/records';
import { dueLine } from '@/features/equipment/service/dueTexts';
import { useServiceSchedule } from '@/features/equipment/service/queries';
import type { ServiceSchedule } from '@/features/equipment/service/records';
import { ServiceMeter } from '@/features/equipment/service/ServiceMeter';
import { cabSubtitle, dueColor, nextService } from '@/features/equipment/tiles/summaries';
import { useTexts } from '@/i18n/i18n';
import { AppText, FileText, formatMiles, Gauge, Skeleton } from '@/kit';
import { useCab } from '@/wallet/cab/cab';
import type { Cab } from '@/wallet/cab/records';
import { isProblem } from '@/wallet/cab/slots';
import { DueRow, TruckCard, TruckLine } from './TruckCard';

export function OwnTruckCard({ truck: { ulid, unit_number, odometer } }: { truck: Truck }) {
  const { language } = useTexts();
  const plan = useServiceSchedule('truck', ulid);
  // An officer at the roadside asks for these papers, and there the phone may only have what it has read here.
  const cab = useCab('truck', ulid);
  // The plan's odometer wins over the one in the truck's record, which fills in while the plan
  // loads, fails or has none. With 513,000 in the plan and 512,340 on the truck the caption reads
  // `513,000 mi`.
  const miles = plan.data?.currentOdometer ?? odometer;
  // Both lines open their screens with the same parameters.
  const params = { ulid, type: 'truck', unit: unit_number };
  return (
    <TruckCard
      unitNumber={unit_number}
      caption={miles == null ? '' : formatMiles(miles, language)}
      opens={{ pathname: '/equipment/[ulid]', params: { ulid, type: 'truck' } }}
      testID="home-my-truck"
    >
      <Place name="next service" reads={[plan]}>
        <TruckLine
          icon={Gauge}
          opens={{ pathname: '/equipment/service', params }}
          read={plan}
          testID="home-my-truck-service"
        >
          {plan.data ? <NextService plan={plan.data} /> : <Skeleton width="60%" height={14} />}
        </TruckLine>
      </Place>
      <TruckLine icon={FileText} opens={{ pathname: '/equipment/cab', params }} read={cab} testID="home-my-truck-cab">
        {cab.data ? <Papers cab={cab.data} /> : <Skeleton width="50%" height={14} />}
      </TruckLine>
    </TruckCard>
  );
}

function NextService({ plan }: { plan: ServiceSchedule }) {
  const { t, language } = useTexts();
  // Services of unknown status are passed over, so a plan with nothing else gives none and the
  // line asks for a setup instead.
  const next = nextService(plan.items);
  if (!next) return <AppText variant="caption">{t('service.tileSetup')}</AppText>;
  return (
    <>
      <DueRow title={serviceTypeLabel(next.service_type, t)} due={dueLine(next, t, language)} color={dueColor(next)} />
      <ServiceMeter item={next} />
    </>
  );
}

/** Names the first paper that needs seeing to, not the worst. */
function Papers({ cab: { summary, slots } }: { cab: Cab }) {
  const { t } = useTexts();
  // The order of the slots decides: a missing registration ahead of an expired insurance is the
  // one named. An optional paper that is missing doesn't count, nor does one that is merely
  // expiring.
  const problem = slots.find(isProblem);
  // Gets one slot at most, so the text can't name another paper. With no problem the list is empty
  // and the summary speaks, as in `4 of 4 required papers`.
  const { text, color } = cabSubtitle({ summary, slots: problem ? [problem] : [] }, t);
  return (
    <AppText variant="label" color={color} numberOfLines={1}>
      {text}
    </AppText>
  );
}
