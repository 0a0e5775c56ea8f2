import { useWrite } from '@/core/api/useWrite';
import { useRepeatKey } from '@/core/form/useRepeatKey';
import { t } from '@/i18n/i18n';
import type { PickedImage } from '@/media/picked';
import { showDialog } from '@/platform/ui/dialogs';
import { cabKeys } from '@/wallet/cab/cab';
import { createTrailer, createTruck, updateTrailer, updateTruck } from '../api';
import { equipmentKeys } from '../keys';
import { useUploadPickedUnitPhoto } from '../photos/unitPhoto';
import type { UnitInput, UnitType } from '../records';

const REQUESTS = {
  truck: { create: createTruck, update: updateTruck, touched: equipmentKeys.allTrucks },
  trailer: { create: createTrailer, update: updateTrailer, touched: equipmentKeys.allTrailers },
};

/**
 * What every screen with the equipment form does on submit: it saves the unit, a new one when there is no ulid, and
 * then its photo. Only the unit counts: the user is told of a photo that fails, and can add it later.
 */
export function useSaveUnit(unitType: UnitType, ulid = '') {
  const { create, update, touched } = REQUESTS[unitType];
  const { mutateAsync: uploadPhoto } = useUploadPickedUnitPhoto();
  const keyOf = useRepeatKey();
  const save = async ({ body, photo }: { body: UnitInput; photo: PickedImage | null }) => {
    const unit = await (ulid ? update(ulid, body) : create({ ...body, idempotencyKey: keyOf(body) }));
    if (photo) await uploadPhoto({ unitType, ulid: unit.ulid, image: photo }).catch(explainMissingPhoto);
    return unit;
  };
  // Which papers a unit must carry depends on who owns it.
  return useWrite(save, touched, cabKeys.unit(ulid));
}

const explainMissingPhoto = () =>
  showDialog({ title: t('equipment.form.photo'), message: t('equipment.form.photoFailed') });
