/*
 * Shows the pictures of a load for one bucket, pickup or delivery, and opens the upload screen to
 * add more. The bucket picks the title, the photos shown and the stage given to new ones, so all
 * three agree.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { useTextParams } from '@/core/screen/useTextParams';
import { LoadPhotos } from '@/features/loads/photos/LoadPhotos';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, Screen } from '@/kit';

/** Opened with `loadUlid`, `loadNumber` and `bucket`, "pickup" or "delivery". */
export default function LoadPhotosScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const close = useCloseScreen();
  const { loadUlid, loadNumber, ...params } = useTextParams('loadUlid', 'loadNumber', 'bucket');
  // Only the exact text 'delivery' selects that bucket; anything else shows pickup.
  const bucket = params.bucket === 'delivery' ? 'delivery' : 'pickup';
  const title = t(bucket === 'delivery' ? 'loads.row.picturesDelivery' : 'loads.row.picturesPickup');
  // The upload is pushed, not put in place of this screen, so closing it leads back to these
  // photos. It gets the bucket as `photoStage`, with the type preset to photo.
  const addPhotos = () =>
    router.push({
      pathname: '/upload',
      params: { loadUlid, loadNumber, defaultType: 'photo', photoStage: bucket, lockType: '1', autoCapture: '1' },
    });
  return (
    <Screen>
      <AppHeader title={title} onBack={close} aboveSheet>
        {loadNumber ? (
          <AppText variant="caption" color={colors.onDarkMuted} align="center">
            {t('upload.loadNumber', { number: loadNumber })}
          </AppText>
        ) : null}
      </AppHeader>
      <LoadPhotos loadUlid={loadUlid} bucket={bucket} onAdd={addPhotos} />
    </Screen>
  );
}
