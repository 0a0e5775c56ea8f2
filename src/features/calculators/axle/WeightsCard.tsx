/*
 * Collects the weights and the positions of the tandem and the fifth wheel, for a planned load or
 * for a scale ticket. The mode in the form picks the weight fields, and every edit goes to
 * onChange as a partial change, so nothing is held here.
 */
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, layout, Slider } from '@/kit';
import type { AxleFormProps } from './axleForm';
import { WeightFields } from './fields';
import { AXLE_DEFAULTS, feet, feetInches } from './rig';
import { Stepper } from './Stepper';

/** What is on the rig, and where its tandem and its fifth wheel stand. */
export function WeightsCard(props: AxleFormProps) {
  const { t } = useTexts();
  const { form, onChange } = props;
  const isPlan = form.mode === 'plan';
  // The steps are given as functions of the current form, so quick taps add up even before a new
  // render. One hole forward from 480 with holes 6 inches apart gives 474. The fifth wheel can be
  // moved in a plan only.
  return (
    <Card style={layout.stack} testID="axle-weights">
      {isPlan ? <PlannedWeights {...props} /> : <TicketWeights {...props} />}
      <Stepper
        label={t(isPlan ? 'axle.tandems' : 'axle.tandemsNow')}
        value={feetInches(form.kpra_in)}
        caption={t('axle.kpra')}
        minusLabel={t('axle.holeForward')}
        plusLabel={t('axle.holeBack')}
        onStep={(holes) => onChange(({ kpra_in, hole_in }) => ({ kpra_in: kpra_in + holes * hole_in }))}
      />
      {isPlan ? (
        <Stepper
          label={t('axle.fifthWheel')}
          value={t('axle.fifthAhead', { inches: form.fifth_in })}
          minusLabel={t('axle.notchBack')}
          plusLabel={t('axle.notchForward')}
          onStep={(notches) => onChange(({ fifth_in }) => ({ fifth_in: fifth_in + notches * AXLE_DEFAULTS.notch_in }))}
        />
      ) : null}
    </Card>
  );
}

/**
 * All four weights must be entered before axleReady lets the plan be worked out, and 0 counts as
 * entered.
 */
function PlannedWeights(props: AxleFormProps) {
  const { t } = useTexts();
  const { load_center_pct: pct, trailer_length_in } = props.form;
  // The center is stored as a percentage of the trailer's length, so it moves along when the
  // length changes: 40 percent of 636 inches is 254.4 inches.
  return (
    <>
      <AppText variant="micro">{t('axle.tractorBobtail')}</AppText>
      <WeightFields
        {...props}
        fields={[
          ['steer_bobtail', 'axle.steer'],
          ['drive_bobtail', 'axle.drives'],
        ]}
      />
      <WeightFields
        {...props}
        fields={[
          ['trailer_empty', 'axle.trailerEmpty'],
          ['load_lbs', 'axle.loadWeight'],
        ]}
      />
      <AppText variant="label">{t('axle.loadCenter', { pct, ft: feet((pct * trailer_length_in) / 100) })}</AppText>
      <Slider
        value={pct}
        min={0}
        max={100}
        onChange={(load_center_pct) => props.onChange({ load_center_pct })}
        labels={[t('axle.front'), t('axle.center'), t('axle.rear')]}
        accessibilityLabel={t('axle.loadCenterA11y')}
        accessibilityValueText={`${pct}%`}
        testID="axle-center"
      />
      <AppText variant="caption">{t('axle.loadCenterHint')}</AppText>
    </>
  );
}

/**
 * These three are required for a ticket. The optional bobtail weights are entered in AxleSetup.
 */
function TicketWeights(props: AxleFormProps) {
  const { t } = useTexts();
  return (
    <>
      <AppText variant="micro">{t('axle.ticketTitle')}</AppText>
      <WeightFields
        {...props}
        fields={[
          ['steer', 'axle.steer'],
          ['drive', 'axle.drives'],
          ['trailer', 'axle.trailer'],
        ]}
      />
      <AppText variant="caption">{t('axle.ticketHint')}</AppText>
    </>
  );
}
