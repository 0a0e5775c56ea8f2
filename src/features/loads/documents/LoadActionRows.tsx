/*
 * Sorts the papers of a load into five groups and draws a row for each, with further rows for
 * lumpers and for checking the rate confirmation. Each group joins what the server's record holds
 * with what the offline queue still has to send, so a fresh file shows as waiting before the
 * record knows of it. A press either opens a paper by its address or goes to the screen that shows
 * or adds files.
 */
import { View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { Camera, FileText, FileUp, HandCoins, Images, Layers, ShieldAlert } from '@/kit';
import { useOfflineQueue } from '@/outbox/useOfflineQueue';
import type { UploadRouteParams } from '@/uploader/routeParams';
import { useAllowedDocTypes } from '@/uploader/useAllowedDocTypes';
import type { Load, LoadDocument } from '../records';
import { DocumentRow } from './DocumentRow';
import { type LoadFiles, pickFiles, picturesOf } from './loadFiles';
import { openDocument } from './openDocument';
import { isDeliveryShot, isPickupShot } from './photoShots';

/**
 * A document whose type is neither here nor in one of the other four groups shows in no row.
 */
const OTHER_TYPES = ['lumper_receipt', 'scale_ticket', 'other'];

/** A load's papers by sort, with what is still on its way to the server, and the screens that show or add them. */
export function LoadActionRows({ load }: { load: Load }) {
  const { t } = useTexts();
  const router = useRouter();
  // The whole queue, with the files of other loads too; pickFiles keeps those of this load and
  // leaves out refused ones.
  const { items } = useOfflineQueue();
  const { canUpload, restricted } = useAllowedDocTypes();
  const { ulid } = load;
  const loadNumber = load.load_number ?? '';

  const bol = pickFiles(load, items, (type) => type === 'bol');
  // The two photo groups never share a file: a photo with the stage "seal", or with none, goes to
  // pickup, while a "delivery" photo and every "pod" go to delivery.
  const pickup = pickFiles(load, items, isPickupShot);
  const delivery = pickFiles(load, items, isDeliveryShot);
  const others = pickFiles(load, items, (type) => OTHER_TYPES.includes(type));
  const rateConfirmations = pickFiles(load, items, (type) => type === 'rate_confirmation');
  // The first one serves both the row that opens it and the row that checks it, so both speak of
  // the same paper.
  const [rateConfirmation] = rateConfirmations.documents;

  // Counts only what the server has: with one file sent and two queued, the row says 1 attached
  // and, on its own line, 2 waiting.
  const attached = ({ documents }: LoadFiles) => t('loads.row.filesAttached', { count: documents.length });
  // The type leaves out loadUlid, so a caller can't send a file to another load by mistake.
  const upload = (params: Omit<UploadRouteParams, 'loadUlid'>) =>
    router.push({ pathname: '/upload', params: { loadUlid: ulid, loadNumber, ...params } });
  const showPhotos = (bucket: 'pickup' | 'delivery') =>
    router.push({ pathname: '/loads/photos', params: { loadUlid: ulid, loadNumber, bucket } });
  // Left undefined when the driver may not upload this type; with no paper to open either, the row
  // can't be pressed.
  const addBol = canUpload('bol') ? () => upload({ defaultType: 'bol', lockType: '1' }) : undefined;

  // The BOL row opens the last paper when that has an address and otherwise leads to adding one.
  // The rate confirmation draws a divider only when the check row follows it.
  return (
    <View testID="load-documents">
      <DocumentRow
        icon={FileText}
        title={t('loads.row.bol')}
        subtitle={bol.documents.length > 0 ? t('loads.row.view') : attached(bol)}
        waiting={bol.queued.length}
        onPress={opening(bol.documents.at(-1)) ?? addBol}
        testID="row-bol"
      />
      <DocumentRow
        icon={Camera}
        title={t('loads.row.picturesPickup')}
        subtitle={attached(pickup)}
        waiting={pickup.queued.length}
        pictures={picturesOf(pickup)}
        onPress={() => showPhotos('pickup')}
        testID="row-pictures-pickup"
      />
      <DocumentRow
        icon={Images}
        title={t('loads.row.picturesDelivery')}
        subtitle={attached(delivery)}
        waiting={delivery.queued.length}
        pictures={picturesOf(delivery)}
        onPress={() => showPhotos('delivery')}
        testID="row-pictures"
      />
      <DocumentRow
        icon={Layers}
        title={t('loads.row.documents')}
        subtitle={attached(others)}
        waiting={others.queued.length}
        onPress={() => upload({ defaultType: restricted ? 'scale_ticket' : 'other' })}
        testID="row-documents"
      />
      <DocumentRow
        icon={HandCoins}
        title={t('lumper.row')}
        subtitle={t('lumper.rowHint')}
        onPress={() => router.push({ pathname: '/lumpers/new', params: { load: ulid } })}
        testID="row-lumper"
      />
      <DocumentRow
        icon={FileUp}
        title={t('loads.row.rateConfirmation')}
        subtitle={t(rateConfirmation ? 'loads.row.view' : 'loads.row.waitingDispatch')}
        waiting={rateConfirmations.queued.length}
        onPress={opening(rateConfirmation)}
        divider={Boolean(rateConfirmation?.ulid)}
        testID="row-rate-confirmation"
      />
      {rateConfirmation?.ulid ? (
        <DocumentRow
          icon={ShieldAlert}
          title={t('ratecon.row')}
          subtitle={t('ratecon.rowHint')}
          onPress={() =>
            router.push({
              pathname: '/loads/ratecon-check',
              params: { load: ulid, doc: rateConfirmation.ulid, loadNumber },
            })
          }
          divider={false}
          testID="row-ratecon-check"
        />
      ) : null}
    </View>
  );
}

/** Nothing for a document that has no address. */
function opening(document: LoadDocument | undefined): (() => void) | undefined {
  // A missing document and one without an address end alike in undefined, which lets a caller fall
  // back with ?? or leave the row unpressable.
  const url = document?.url;
  return url ? () => openDocument(url) : undefined;
}
