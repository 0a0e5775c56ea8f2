import { useWrite } from '@/core/api/useWrite';
import { t } from '@/i18n/i18n';
import type { PickedImage } from '@/media/picked';
import { showDialog } from '@/platform/ui/dialogs';
import { useUnitWrite } from '../mutations';
import { useUploadPickedUnitPhoto } from '../photos/unitPhoto';
import type { UnitInput, UnitType } from '../records';

/**
 * What every screen with the equipment form does on submit: it saves the unit, a new one when there is no ulid, and
 * then its photo. Only the unit counts: the user is told of a photo that fails, and can add it later.
 */
export function useSaveUnit(unitType: UnitType, ulid = '') {
  const { mutateAsync: write } = useUnitWrite(unitType, ulid);
  const { mutateAsync: uploadPhoto } = useUploadPickedUnitPhoto();
  return useWrite(async ({ body, photo }: { body: UnitInput; photo: PickedImage | null }) => {
    const unit = await write(body);
    if (photo) await uploadPhoto({ unitType, ulid: unit.ulid, image: photo }).catch(explainMissingPhoto);
    return unit;
  });
}

const explainMissingPhoto = () =>
  showDialog({ title: t('equipment.form.photo'), message: t('equipment.form.photoFailed') });
