/*
 * Lets the driver choose the unit of an inspection and shows what is known of it, with an odometer
 * field for trucks. The units, the choice and the errors come from the form state, and choices go
 * back to it. When there is nothing to choose, it tells a failed read from a driver who truly has
 * no unit, and offers the matching way out.
 */
import { FailedCard } from '@/core/screen/FailedCard';
import { useRouter } from '@/core/screen/useRouter';
import { useCapabilities } from '@/core/session/capabilities';
import { useTexts } from '@/i18n/i18n';
import { Button, Card, dotted, layout, Select, TextField } from '@/kit';
import { SpecRow } from './SpecRow';
import type { DvirFormState } from './useDvirForm';

export function UnitFields({ form }: { form: DvirFormState }) {
  const { t } = useTexts();
  const router = useRouter();
  const { canManageEquipment } = useCapabilities();
  const { unit, unitType, units, failed, isKnown } = form;
  // An empty list proves nothing until isKnown is true; before that the units may still be on
  // their way or have failed to load.
  const hasNone = isKnown && units.length === 0;
  // Who may manage equipment gets another text, and the button to add a unit below. The same text
  // replaces the select's error, since asking for a choice makes no sense with nothing to choose.
  const whyNone = hasNone ? t(canManageEquipment ? 'dvir.noOwnUnits' : 'dvir.noUnits') : undefined;
  // A failed read matters here only if no unit is left to choose. The card shows the first
  // failure, but its retry repeats all reads that failed.
  const error = units.length === 0 && failed[0]?.error;
  return (
    <>
      <Select
        label={t('dvir.unitId')}
        placeholder={t('dvir.selectUnit')}
        options={units.map(({ ulid, unit_number }) => ({ value: ulid, label: unit_number || '—' }))}
        value={unit?.ulid}
        onChange={form.chooseUnit}
        error={form.unitError && (whyNone ?? form.unitError)}
        emptyText={whyNone}
        testID="dvir-unit"
      />
      {error ? <FailedCard error={error} onRetry={() => Promise.all(failed.map(({ refetch }) => refetch()))} /> : null}
      {hasNone && canManageEquipment ? (
        <Button
          variant="secondary"
          label={t('equipment.add')}
          onPress={() => router.push({ pathname: '/equipment/new', params: { type: unitType } })}
          testID="dvir-add-unit"
        />
      ) : null}
      {unit ? (
        <Card elevation="list" style={layout.stackSm} testID="dvir-specs">
          <SpecRow label={t('dvir.specs.makeModel')} value={dotted(String(unit.year ?? ''), unit.make, unit.model)} />
          <SpecRow label={t('equipment.fields.vin')} value={unit.vin} />
          <SpecRow label={t('equipment.fields.plate')} value={unit.plate && dotted(unit.plate, unit.plate_state)} />
        </Card>
      ) : null}
      {unitType === 'truck' ? (
        <TextField
          label={t('dvir.odometer')}
          keyboardType="number-pad"
          value={form.odometer}
          onChangeText={(odometer) => form.enter({ odometer })}
          error={form.errors.odometer}
          testID="dvir-odometer"
        />
      ) : null}
    </>
  );
}
