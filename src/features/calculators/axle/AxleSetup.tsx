import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Accordion, AppText, FieldRow, layout, Select } from '@/kit';
import type { AxleFormProps } from './axleForm';
import { DigitsField, WeightFields } from './fields';
import { AXLE_DEFAULTS, feet } from './rig';

/** The measures of the rig. These fields are never empty, so a tap selects the number and typing replaces it. */
export function AxleSetup({ form, onChange }: AxleFormProps) {
  const { t } = useTexts();
  return (
    <Accordion title={t('axle.setup')} subtitle={t('axle.setupHint')} testID="axle-setup">
      <View style={layout.stack}>
        <Select
          label={t('axle.state')}
          value={form.state || 'federal'}
          options={[
            { value: 'federal', label: t('axle.stateFederal') },
            { value: 'CA', label: t('axle.stateCA') },
          ]}
          onChange={(rules) => onChange({ state: rules === 'federal' ? '' : rules })}
          testID="axle-rules"
        />
        <FieldRow>
          <DigitsField
            label={t('axle.wheelbase')}
            hint={t('axle.inches')}
            isLength
            value={form.wheelbase_in}
            onChange={(inches) => onChange({ wheelbase_in: inches ?? 0 })}
            selectTextOnFocus
          />
          <DigitsField
            label={t('axle.trailerLength')}
            hint={t('axle.feet')}
            isLength
            value={feet(form.trailer_length_in)}
            onChange={(length) => onChange({ trailer_length_in: (length ?? 0) * 12 })}
            selectTextOnFocus
          />
        </FieldRow>
        <FieldRow>
          <DigitsField
            label={t('axle.steerRating')}
            hint={t('axle.steerRatingHint')}
            value={form.steer_limit}
            onChange={(lbs) => onChange({ steer_limit: lbs ?? 0 })}
            selectTextOnFocus
          />
          <DigitsField
            label={t('axle.holeSpacing')}
            hint={t('axle.inches')}
            isLength
            value={form.hole_in}
            onChange={(inches) => onChange({ hole_in: inches || AXLE_DEFAULTS.hole_in })}
            selectTextOnFocus
          />
        </FieldRow>
        {form.mode === 'ticket' ? (
          <>
            <AppText variant="caption">{t('axle.bobtailForFifth')}</AppText>
            <WeightFields
              form={form}
              onChange={onChange}
              fields={[
                ['steer_bobtail', 'axle.steerBobtail'],
                ['drive_bobtail', 'axle.drivesBobtail'],
              ]}
            />
          </>
        ) : null}
      </View>
    </Accordion>
  );
}
