/*
 * Works out axle weights from a stored form as the driver types. On each render the form is
 * checked, turned into input for computeAxles and shown as a result, or as a prompt while it isn't
 * ready. The mode switch, the weights and the setup fields write back through the same change
 * function, so an edit leads straight to a new result. Nothing computed is kept in state.
 */
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { AxleSetup } from '@/features/calculators/axle/AxleSetup';
import {
  axleReady,
  isReadable,
  isSetupUsable,
  loadAxleForm,
  saveAxleForm,
  toAxleInput,
} from '@/features/calculators/axle/axleForm';
import { computeAxles } from '@/features/calculators/axle/computeAxles';
import { FixCard } from '@/features/calculators/axle/FixCard';
import { ResultCard } from '@/features/calculators/axle/ResultCard';
import { WeightsCard } from '@/features/calculators/axle/WeightsCard';
import { useStoredForm } from '@/features/calculators/shared/useStoredForm';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, ContentSheet, colors, FormError, layout, Screen, SegmentedControl } from '@/kit';

export default function AxleWeightsScreen() {
  const { t } = useTexts();
  const [form, change] = useStoredForm(loadAxleForm, saveAxleForm);
  // The check comes first, so toAxleInput never sees a form that isn't ready. Null brings up the
  // prompt card instead of the result.
  const result = axleReady(form) ? computeAxles(toAxleInput(form)) : null;
  const setupProblem = isSetupUsable(form) ? null : 'axle.setupInvalid';
  // An unreadable field outranks an unusable setup, so one message shows at a time. When both
  // checks pass and the form still isn't ready, this is null and the prompt stands alone.
  const problem = isReadable(form) ? setupProblem : 'common.fixMarked';
  return (
    <Screen>
      <AppHeader title={t('axle.title')} onBack={useCloseScreen()} />
      <ContentSheet keyboardAware contentStyle={layout.stack}>
        <SegmentedControl
          surface="onLight"
          value={form.mode}
          onChange={(mode) => change({ mode })}
          options={[
            { value: 'plan', label: t('axle.modePlan') },
            { value: 'ticket', label: t('axle.modeTicket') },
          ]}
        />
        {result ? (
          <ResultCard axles={result.axles} />
        ) : (
          <Card style={layout.stackSm} testID="axle-prompt">
            <AppText color={colors.muted}>{t(form.mode === 'plan' ? 'axle.enterPlan' : 'axle.enterTicket')}</AppText>
            <FormError text={problem && t(problem)} />
          </Card>
        )}
        {result && !result.ok ? <FixCard result={result} holeInches={form.hole_in} /> : null}
        <WeightsCard form={form} onChange={change} />
        <AxleSetup form={form} onChange={change} />
        <AppText variant="caption">{t('axle.disclaimer')}</AppText>
      </ContentSheet>
    </Screen>
  );
}
