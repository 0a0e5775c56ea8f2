/*
 * Shows one screen for two jobs: with a `ulid` it edits that unit, without one it creates a truck
 * or a trailer. The route parameters settle the unit type, the title and which form is mounted.
 * One close function serves the back button, a finished save and the button that puts the first
 * truck off.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { EditUnit } from '@/features/equipment/form/EditUnit';
import { EquipmentForm } from '@/features/equipment/form/EquipmentForm';
import { useSaveUnit } from '@/features/equipment/form/useSaveUnit';
import type { UnitType } from '@/features/equipment/records';
import { useTexts } from '@/i18n/i18n';
import { AppText, Button, Card, ContentSheet, layout, Screen } from '@/kit';

/** Opened with `type`, with `ulid` to edit that unit, and with `intro=1` for somebody's first truck. */
export default function NewEquipmentScreen() {
  const { t } = useTexts();
  const close = useCloseScreen();
  const { type, ulid, intro } = useTextParams('type', 'ulid', 'intro');
  // Anything but the exact text 'trailer' opens as a truck, a missing `type` included.
  const unitType = type === 'trailer' ? 'trailer' : 'truck';
  // `as const` keeps the template a literal type, so `t` still gets a checked key: 'trailer' gives
  // 'equipment.new.trailerTitle'.
  const title = ulid ? 'equipment.editTitle' : (`equipment.new.${unitType}Title` as const);
  return (
    <Screen>
      <AppHeader title={t(title)} onBack={close} />
      <ContentSheet keyboardAware contentStyle={layout.stack}>
        {ulid ? (
          <EditUnit unitType={unitType} ulid={ulid} onSaved={close} />
        ) : (
          <NewUnit unitType={unitType} hasIntro={intro === '1' && unitType === 'truck'} onClose={close} />
        )}
      </ContentSheet>
    </Screen>
  );
}

type NewUnitProps = { unitType: UnitType; hasIntro: boolean; onClose: () => void };

/**
 * `hasIntro` adds both the card above the form and the button that leaves without saving. The
 * caller sets it for trucks only, since the card's text is about a truck.
 */
function NewUnit({ unitType, hasIntro, onClose }: NewUnitProps) {
  const { t } = useTexts();
  // `mutateAsync` returns a promise, so `onSubmit` hands the form the outcome of the save, and a
  // failure rejects there.
  const { mutateAsync: save } = useSaveUnit(unitType);
  return (
    <>
      {hasIntro ? (
        <Card>
          <AppText>{t('equipment.new.introTruck')}</AppText>
        </Card>
      ) : null}
      <EquipmentForm
        kind={unitType}
        submitLabel={t('equipment.new.save')}
        autoFocus
        footer={hasIntro && <Button variant="secondary" label={t('equipment.new.later')} onPress={onClose} />}
        onSubmit={(body, photo) => save({ body, photo })}
        onSaved={onClose}
      />
    </>
  );
}
