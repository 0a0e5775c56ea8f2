/*
 * Opens the wizard on an existing listing, once a fresh record is there and no earlier save of it
 * is still held. Until then it shows placeholders, or the failure with a way to retry. `Editor` is
 * a component of its own so that `useEditedListing` first runs when there is a listing to give it.
 */
import { useState } from 'react';
import { whyNotNewest } from '@/core/api/useRecordToEdit';
import { AppHeader } from '@/core/screen/AppHeader';
import { FailedRead } from '@/core/screen/FailedRead';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTexts } from '@/i18n/i18n';
import { Card, ContentSheet, layout, Screen, Skeleton } from '@/kit';
import { useMyListing } from '../../sellerQueries';
import type { MyListing } from '../../sellerRecords';
import { useSubmission } from '../sending/submissions';
import { useEditedListing } from './useEditedListing';
import { Wizard } from './Wizard';

/** Waits for a record that was read after the screen opened: Save sends every field, and must not send old ones. */
export function EditListingWizard({ ulid }: { ulid: string }) {
  const { t } = useTexts();
  const close = useCloseScreen();
  const read = useMyListing(ulid);
  const { data, isSuccess, isFetching, isFetchedAfterMount, refetch } = read;
  const failure = whyNotNewest(read);
  const earlierSave = useSubmission(ulid);
  const [hasBegun, setHasBegun] = useState(false);
  // Setting state during render makes React render again at once, and the `!hasBegun` check keeps
  // that from looping. The flag never goes back, so a later refetch or the wizard's own submission
  // doesn't take the editor away while the seller is working.
  if (!hasBegun && isSuccess && isFetchedAfterMount && !isFetching && !earlierSave) setHasBegun(true);

  if (hasBegun && data) return <Editor listing={data} />;
  return (
    <Screen>
      <AppHeader title={t('market.my.editTitle')} onBack={close} />
      <ContentSheet>
        <Card style={layout.stack}>
          {failure ? (
            <FailedRead title={t('market.error')} error={failure} onRetry={refetch} />
          ) : (
            <>
              <Skeleton width="40%" />
              <Skeleton height={160} />
            </>
          )}
        </Card>
      </ContentSheet>
    </Screen>
  );
}

function Editor({ listing }: { listing: MyListing }) {
  return <Wizard subject={useEditedListing(listing)} />;
}
