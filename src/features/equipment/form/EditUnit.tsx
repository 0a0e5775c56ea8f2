/*
 * Loads an existing unit and hands it to the equipment form, with a failure card or placeholders
 * until there is a record to edit. `useRecordToEdit` decides when the read record may fill the
 * form, and `whyNotNewest` gives the reason when it can't. Reading, photo and saving all use the
 * same type and ulid.
 */
import { protectedSource } from '@/core/api/address';
import { useRecordToEdit, whyNotNewest } from '@/core/api/useRecordToEdit';
import { FailedCard } from '@/core/screen/FailedCard';
import { useTexts } from '@/i18n/i18n';
import { radius, Skeleton } from '@/kit';
import { unitWrites } from '../mutations';
import { unitPhotoUrl } from '../photos/unitPhoto';
import { useUnit } from '../queries';
import type { UnitType } from '../records';
import { EquipmentForm } from './EquipmentForm';
import { useSaveUnit } from './useSaveUnit';

type EditUnitProps = { unitType: UnitType; ulid: string; onSaved: () => void };

/** The form with a unit that is there already, once it has been read. */
export function EditUnit({ unitType, ulid, onSaved }: EditUnitProps) {
  const { t } = useTexts();
  const query = useUnit(unitType, ulid);
  const unit = useRecordToEdit(query, unitWrites(unitType));
  const { mutateAsync: save } = useSaveUnit(unitType, ulid);

  if (unit) {
    return (
      <EquipmentForm
        kind={unitType}
        initial={unit}
        submitLabel={t('equipment.new.save')}
        autoFocus
        existingPhoto={unit.has_photo ? protectedSource(unitPhotoUrl(unitType, ulid)) : null}
        onSubmit={(body, photo) => save({ body, photo })}
        onSaved={onSaved}
      />
    );
  }
  // Reached only without a unit to edit, so a failure never takes the place of an open form here.
  const failure = whyNotNewest(query);
  return failure ? <FailedCard error={failure} onRetry={query.refetch} /> : <FormSkeleton />;
}

/**
 * The heights are also the keys, so they must differ from one another.
 */
const FormSkeleton = () =>
  [190, 280, 240].map((height) => <Skeleton key={height} height={height} radius={radius.card} />);
