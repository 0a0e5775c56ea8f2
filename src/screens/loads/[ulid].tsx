import { useTextParams } from '@/core/screen/useTextParams';
import { AddDocumentFab } from '@/features/loads/detail/AddDocumentFab';
import { LoadScreen } from '@/features/loads/detail/LoadScreen';
import { LoadView } from '@/features/loads/detail/LoadView';
import { ACTION_BAR_HEIGHT, LoadActionBar } from '@/features/loads/stops/LoadActionBar';
import { hasNextAction } from '@/features/loads/stops/nextStep';
import { useTexts } from '@/i18n/i18n';

export default function LoadDetailScreen() {
  const { t } = useTexts();
  const { ulid } = useTextParams('ulid');
  return (
    <LoadScreen
      ulid={ulid}
      title={({ trip }) => t(trip ? 'loads.trip.title' : 'loads.detailTitle')}
      floating={(load) => (
        <>
          {load.trip ? null : <AddDocumentFab load={load} above={hasNextAction(load) ? ACTION_BAR_HEIGHT : 0} />}
          <LoadActionBar load={load} />
        </>
      )}
    >
      {(load) => <LoadView load={load} />}
    </LoadScreen>
  );
}
