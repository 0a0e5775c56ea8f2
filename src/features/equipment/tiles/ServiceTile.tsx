/*
 * Shows the start of a unit's service plan, with a meter and a due text for each row. The rows and
 * the link at the end lead to the same full plan, where the rest can be seen. There is no plus
 * here, as this tile passes no `onAdd`.
 */
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, Gauge } from '@/kit';
import { serviceTypeLabel } from '../maintenance/serviceTypes';
import { dueLine } from '../service/dueTexts';
import { useServiceSchedule } from '../service/queries';
import { ServiceMeter } from '../service/ServiceMeter';
import { SectionTile, type TileProps } from './SectionTile';
import { dueColor, serviceSubtitle } from './summaries';
import { LinkRow, TileRow } from './TileRow';

/**
 * A plan of 7 entries shows 4 rows, and the link leads to the other 3. The rows are cut in the
 * order the plan arrives in, so that order decides what is seen here.
 */
const SHOWN = 4;

export function ServiceTile({ unitType, ulid, unitNumber, ...tile }: TileProps & { unitNumber: string }) {
  const { t, language } = useTexts();
  const router = useRouter();
  const plan = useServiceSchedule(unitType, ulid);
  // The subtitle gets this whole list, so it can also take account of entries that have no row.
  const items = plan.data?.items ?? [];
  const openPlan = () =>
    router.push({ pathname: '/equipment/service', params: { ulid, type: unitType, unit: unitNumber } });
  return (
    <SectionTile
      {...tile}
      icon={Gauge}
      tint="#0f766e"
      title={t('service.title')}
      reads={[plan]}
      subtitle={serviceSubtitle(items, t, language)}
      testID="tile-service"
    >
      {items.slice(0, SHOWN).map((item) => (
        <TileRow
          key={item.ulid}
          title={serviceTypeLabel(item.service_type, t)}
          right={
            <AppText variant="caption" color={dueColor(item)} align="right" style={{ maxWidth: 200 }}>
              {dueLine(item, t, language)}
            </AppText>
          }
          onPress={openPlan}
          testID={`service-row-${item.ulid}`}
        >
          <ServiceMeter item={item} />
        </TileRow>
      ))}
      <LinkRow title={t('service.openPlan')} onPress={openPlan} testID="open-service" />
    </SectionTile>
  );
}
