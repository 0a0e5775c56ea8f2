/*
 * Sums up a unit's maintenance in one line and lists the records below it. One sorted list feeds
 * both, so the record named in the subtitle is also the first row. The rows go through
 * `GrowingRows`, since a history can be long.
 */
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { colors, dotted, formatCents, formatDate, formatMiles, Wrench } from '@/kit';
import type { MaintenanceRecord } from '../maintenance/api';
import { useMaintenanceRecords } from '../maintenance/queries';
import { serviceTypeLabel } from '../maintenance/serviceTypes';
import { GrowingRows } from './GrowingRows';
import { SectionTile, type TileProps } from './SectionTile';
import { latestFirst } from './summaries';
import { Spent, TileRow } from './TileRow';

export function MaintenanceTile({ unitType, ulid, ...tile }: TileProps) {
  const { t, language } = useTexts();
  const router = useRouter();
  const read = useMaintenanceRecords(unitType, ulid);
  const records = latestFirst(read.data ?? [], ({ performed_on }) => performed_on);
  // Undefined for an empty list, which switches both the subtitle and the `empty` text.
  const [last] = records;
  // Says "none" while the records are still loading too, but `SectionTile` hides the subtitle
  // until the read has answered, and replaces it if the read fails. A record without a cost is
  // shown as 0.
  const text = last
    ? t('equipment.tiles.mnLast', {
        service: serviceTypeLabel(last.service_type, t),
        date: formatDate(last.performed_on, language),
        amount: formatCents(last.cost_cents ?? 0, 'USD', language),
      })
    : t('equipment.tiles.mnNone');
  return (
    <SectionTile
      {...tile}
      icon={Wrench}
      tint={colors.success}
      title={t('equipment.section.maintenance')}
      reads={[read]}
      subtitle={{ text }}
      onAdd={() =>
        router.push({ pathname: '/equipment/maintenance-new', params: { equipable: ulid, equipableType: unitType } })
      }
      empty={!last && t('maintenance.empty')}
      testID="tile-maintenance"
    >
      <GrowingRows rows={records} keyOf={(record) => record.ulid}>
        {(record) => <RecordRow record={record} />}
      </GrowingRows>
    </SectionTile>
  );
}

/**
 * The odometer is compared with null so that a reading of 0 still appears; a plain truth test
 * would drop it.
 */
function RecordRow({ record: { service_type, performed_on, odometer, cost_cents } }: { record: MaintenanceRecord }) {
  const { t, language } = useTexts();
  return (
    <TileRow
      title={serviceTypeLabel(service_type, t)}
      caption={dotted(formatDate(performed_on, language), odometer != null && formatMiles(odometer, language))}
      right={<Spent cents={cost_cents ?? 0} />}
    />
  );
}
