/*
 * Draws the foldable part of the axle form that holds the rig's measures and the rules to apply.
 * Each field turns what was typed into a partial change and passes it to onChange, while the form
 * itself stays with the caller. Lengths are kept in inches, whatever unit the field shows.
 */
import { View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { Accordion, AppText, FieldRow, layout, Select } from '@/kit';
import type { AxleFormProps } from './axleForm';
import { WeightFields, WholeField } from './fields';
import { AXLE_DEFAULTS, feet } from './rig';

/** The measures of the rig. These fields are never empty, so a tap selects the number and typing replaces it. */
export function AxleSetup(props: AxleFormProps) {
  const { t } = useTexts();
  const { form, onChange } = props;
  // The form keeps the federal rules as an empty string, and the select needs a real value, so the
  // two are swapped on the way in and out. A trailer typed as 53 feet is stored as 636 inches. An
  // emptied wheelbase becomes 0, which isSetupUsable refuses, whereas an emptied or zero hole
  // spacing falls back to its default. On a ticket the bobtail weights are optional, so they stand
  // here and not with the required ones.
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
          <WholeField
            {...props}
            name="wheelbase_in"
            label={t('axle.wheelbase')}
            hint={t('axle.inches')}
            store={(inches) => ({ wheelbase_in: inches ?? 0 })}
            selectTextOnFocus
          />
          <WholeField
            {...props}
            name="trailer_length_in"
            label={t('axle.trailerLength')}
            hint={t('axle.feet')}
            shown={feet(form.trailer_length_in)}
            store={(length) => ({ trailer_length_in: (length ?? 0) * 12 })}
            selectTextOnFocus
          />
        </FieldRow>
        <FieldRow>
          <WholeField
            {...props}
            name="steer_limit"
            label={t('axle.steerRating')}
            hint={t('axle.steerRatingHint')}
            store={(lbs) => ({ steer_limit: lbs ?? 0 })}
            selectTextOnFocus
          />
          <WholeField
            {...props}
            name="hole_in"
            label={t('axle.holeSpacing')}
            hint={t('axle.inches')}
            store={(inches) => ({ hole_in: inches || AXLE_DEFAULTS.hole_in })}
            selectTextOnFocus
          />
        </FieldRow>
        {form.mode === 'ticket' ? (
          <>
            <AppText variant="caption">{t('axle.bobtailForFifth')}</AppText>
            <WeightFields
              {...props}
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
