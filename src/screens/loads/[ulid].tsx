/*
 * Shows one load through `LoadScreen`, which takes functions for the title, the floating parts and
 * the body and hands them the load.
 */
import { useTextParams } from '@/core/screen/useTextParams';
import { AddDocumentFab } from '@/features/loads/detail/AddDocumentFab';
import { LoadScreen } from '@/features/loads/detail/LoadScreen';
import { LoadView } from '@/features/loads/detail/LoadView';
import { LoadActionBar } from '@/features/loads/stops/LoadActionBar';
import { useTexts } from '@/i18n/i18n';

export default function LoadDetailScreen() {
  const { t } = useTexts();
  const { ulid } = useTextParams('ulid');
  // A load with a `trip` gets the trip title and no button for adding a document; the action bar
  // is there in both cases.
  return (
    <LoadScreen
      ulid={ulid}
      title={({ trip }) => t(trip ? 'loads.trip.title' : 'loads.detailTitle')}
      floating={(load) => (
        <>
          <LoadActionBar load={load} />
          {load.trip ? null : <AddDocumentFab load={load} />}
        </>
      )}
    >
      {(load) => <LoadView load={load} />}
    </LoadScreen>
  );
}
