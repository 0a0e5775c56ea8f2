/*
 * Merges the load's documents with the outbox into one list of tiles, and gives that same list to
 * the grid and to the full-screen viewer. The two share a position held here: the grid sets it,
 * the viewer moves it and clears it. Loading, failure and emptiness are told apart from the state
 * of the read, while queued tiles need no answer from the server.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { whyNotNewest } from '@/core/api/useRecordToEdit';
import { FailedCard } from '@/core/screen/FailedCard';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, ContentSheet, colors, EmptyState, ImagePlus, layout, spacing } from '@/kit';
import { useOfflineQueue } from '@/outbox/useOfflineQueue';
import { useLoad } from '../queries';
import { PhotoGrid } from './PhotoGrid';
import { PhotoViewer } from './PhotoViewer';
import { bucketPhotos, type PhotoBucket } from './photoTiles';

type LoadPhotosProps = { loadUlid: string; bucket: PhotoBucket; onAdd: () => void };

/** A load's photos of one set. Those that wait on the phone show at once, whether or not the load can be read. */
export function LoadPhotos({ loadUlid, bucket, onAdd }: LoadPhotosProps) {
  const { t } = useTexts();
  const { bottom } = useSafeAreaInsets();
  const { items } = useOfflineQueue();
  const read = useLoad(loadUlid);
  const { data: load, isFetching, isSuccess, refetch } = read;
  const failure = whyNotNewest(read);
  // A reading with a known failure counts as failed, so the retry line takes the place of the
  // spinner.
  const isReading = isFetching && !failure;
  // An index into `tiles`, not a key. When [Q, D2, D1] becomes [D3, D2, D1] after Q was sent, an
  // open viewer at 0 goes on to show D3.
  const [position, setPosition] = useState<number | null>(null);
  const tiles = bucketPhotos(bucket, load ?? { ulid: loadUlid, documents: [] }, items);
  const isEmpty = tiles.length === 0;

  // Emptiness is only stated after a successful read with none under way. A failed first read with
  // one queued photo gives the grid and the short retry line; the same failure without photos
  // gives the failure card.
  return (
    <>
      <ContentSheet variant="sheet" contentStyle={styles.content}>
        {isEmpty ? null : <PhotoGrid tiles={tiles} onOpen={setPosition} />}
        {isReading && (isEmpty || !load) ? <ActivityIndicator size="large" color={colors.accentPurple} /> : null}
        {isReading || (isSuccess && !failure) ? null : <Failure error={failure} isEmpty={isEmpty} onRetry={refetch} />}
        {isEmpty && isSuccess && !isFetching ? <NoPhotos /> : null}
      </ContentSheet>
      <View style={[styles.footer, { paddingBottom: bottom + spacing.screen }]}>
        <Button variant="ink" label={t('loads.photos.add')} onPress={onAdd} testID="photos-add" />
      </View>
      <PhotoViewer
        position={position}
        tiles={tiles}
        onMove={setPosition}
        onClose={() => setPosition(null)}
        onAdd={onAdd}
      />
    </>
  );
}

function NoPhotos() {
  const { t } = useTexts();
  return (
    <Card>
      <EmptyState
        icon={<ImagePlus size={24} color={colors.muted3} />}
        title={t('loads.photos.emptyTitle')}
        message={t('loads.photos.emptyBody')}
      />
    </Card>
  );
}

type FailureProps = { error: unknown; isEmpty: boolean; onRetry: () => unknown };

/** A short line under photos: one that was sent just now is missing among them until the load is read again. */
function Failure({ error, isEmpty, onRetry }: FailureProps) {
  const { t } = useTexts();
  const title = t('loads.detailError');
  if (isEmpty) {
    return <FailedCard title={title} error={error} onRetry={onRetry} />;
  }
  return (
    <View style={layout.row}>
      <AppText variant="caption" style={layout.fill}>
        {title}
      </AppText>
      <Button variant="secondary" fullWidth={false} label={t('common.retry')} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: spacing.lg },
  footer: { paddingHorizontal: spacing.screen, paddingTop: spacing.md, backgroundColor: colors.bgAlt },
});
