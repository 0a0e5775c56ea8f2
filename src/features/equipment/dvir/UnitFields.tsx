import { FailedCard } from '@/core/screen/FailedCard';
import { useTexts } from '@/i18n/i18n';
import { Card, dotted, layout, Select, TextField } from '@/kit';
import { SpecRow } from './SpecRow';
import type { DvirFormState } from './useDvirForm';

export function UnitFields({ form }: { form: DvirFormState }) {
  const { t } = useTexts();
  const { unit, units, failed } = form;
  const error = units.length === 0 && failed[0]?.error;
  return (
    <>
      <Select
        label={t('dvir.unitId')}
        placeholder={t('dvir.selectUnit')}
        options={units.map(({ ulid, unit_number }) => ({ value: ulid, label: unit_number || '—' }))}
        value={unit?.ulid}
        onChange={form.chooseUnit}
        error={form.unitError}
        testID="dvir-unit"
      />
      {error ? <FailedCard error={error} onRetry={() => Promise.all(failed.map(({ refetch }) => refetch()))} /> : null}
      {unit ? (
        <Card elevation="list" style={layout.stackSm} testID="dvir-specs">
          <SpecRow label={t('dvir.specs.makeModel')} value={dotted(String(unit.year ?? ''), unit.make, unit.model)} />
          <SpecRow label={t('equipment.fields.vin')} value={unit.vin} />
          <SpecRow label={t('equipment.fields.plate')} value={unit.plate && dotted(unit.plate, unit.plate_state)} />
        </Card>
      ) : null}
      {form.unitType === 'truck' ? (
        <TextField
          label={t('dvir.odometer')}
          keyboardType="number-pad"
          value={form.odometer}
          onChangeText={(odometer) => form.set({ odometer })}
          error={form.errors.odometer}
          testID="dvir-odometer"
        />
      ) : null}
    </>
  );
}
