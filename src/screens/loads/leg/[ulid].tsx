/*
 * Shows one leg with its summary, its stops and its shipment papers. `LoadScreen` is given the
 * leg's `ulid` like that of any load and hands the result to the three functions here.
 */
import { useTextParams } from '@/core/screen/useTextParams';
import { AddDocumentFab } from '@/features/loads/detail/AddDocumentFab';
import { LoadScreen } from '@/features/loads/detail/LoadScreen';
import { LegSummaryCard } from '@/features/loads/detail/SummaryCard';
import { ShipmentCard } from '@/features/loads/documents/ShipmentCard';
import { StopsTimeline } from '@/features/loads/stops/StopsTimeline';
import { useTexts } from '@/i18n/i18n';

/** One leg of a trip, by its own stops and papers. */
export default function LegDetailScreen() {
  const { t } = useTexts();
  const { ulid } = useTextParams('ulid');
  // An empty or missing load number falls back to the general title. `ownStops` asks the timeline
  // for the leg's own stops.
  return (
    <LoadScreen
      ulid={ulid}
      title={({ load_number }) => load_number || t('loads.detailTitle')}
      floating={(leg) => <AddDocumentFab load={leg} />}
    >
      {(leg) => (
        <>
          <LegSummaryCard load={leg} />
          <StopsTimeline load={leg} ownStops />
          <ShipmentCard load={leg} />
        </>
      )}
    </LoadScreen>
  );
}
