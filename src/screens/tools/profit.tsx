/*
 * Prices a week or a single load against the user's own costs. On each render the stored form and
 * the cost profile go through priceForm, and the chosen tab decides which of its outcomes is
 * shown. The same cost data decides whether a result may appear at all and on which side of the
 * fuel fields it stands. Both tabs edit one form, so switching between them keeps what was typed.
 */
import { useState } from 'react';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { FixedCostsCard } from '@/features/calculators/costs/FixedCostsCard';
import { UnreadCosts } from '@/features/calculators/costs/UnreadCosts';
import { useCalcProfile } from '@/features/calculators/costs/useCalcProfile';
import { CostsCard } from '@/features/calculators/profit/CostsCard';
import { LoadResult } from '@/features/calculators/profit/LoadResult';
import { FuelInputs, LoadInputs, WeekInputs } from '@/features/calculators/profit/ProfitInputs';
import {
  isReadable,
  loadProfitForm,
  type Mode,
  priceForm,
  saveProfitForm,
} from '@/features/calculators/profit/profitForm';
import { WeekResult } from '@/features/calculators/profit/WeekResult';
import { useStoredForm } from '@/features/calculators/shared/useStoredForm';
import type { UnitType } from '@/features/equipment/records';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  ContentSheet,
  colors,
  dotted,
  IconButton,
  layout,
  Screen,
  SegmentedControl,
  Settings2,
  spacing,
} from '@/kit';

export default function ProfitCalculatorScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const costs = useCalcProfile();
  const [form, change] = useStoredForm(loadProfitForm, saveProfitForm);
  const [mode, setMode] = useState<Mode>('week');

  // Both outcomes are priced together, and the one for the other tab is dropped. If the remaining
  // one is null, a caption asks for input or points at the marked fields.
  const priced = priceForm(form, costs.profile);
  const week = mode === 'week' ? priced.week : null;
  const load = mode === 'load' ? priced.load : null;
  // Both components take the same props, so the tab only swaps the type. React mounts the fields
  // anew on a switch, and their values come back from the form.
  const Inputs = mode === 'week' ? WeekInputs : LoadInputs;
  // A missing unit keeps its empty value here instead of a label, which lets the costs card fall
  // back to other words through "??".
  const unitNames = {
    truck: costs.truck && t('profit.truck', { unit: costs.truck.unit_number ?? '' }),
    trailer: costs.trailer && t('profit.trailer', { unit: costs.trailer.unit_number ?? '' }),
  };
  // A null truck can mean "none" or "not known yet", and knowsUnits tells them apart. Until this
  // holds, the costs card shows a dash and the fuel fields aren't mounted.
  const isTruckKnown = costs.truck !== null || costs.knowsUnits;
  // The question for a missing fuel cost comes before the result, which flatters the load without it. Then it stays
  // there: somebody may be answering it. Only the result changes sides, since fields that are mounted anew lose what is
  // being typed.
  const [fuelPlace, setFuelPlace] = useState<'first' | 'last' | null>(null);
  const wantedPlace = costs.hasFuel ? 'last' : 'first';
  // Setting state while rendering makes React render again before it draws, and the comparison
  // with wantedPlace ends the loop. Without a fuel cost, null becomes 'first' and stays so even
  // after hasFuel turns true. With one, null becomes 'last', and still moves to 'first' if the
  // cost goes missing later.
  if (isTruckKnown && fuelPlace !== 'first' && fuelPlace !== wantedPlace) setFuelPlace(wantedPlace);

  const editCosts = () => router.push('/calculator-settings');
  // The type doubles as the key into costs. A unit without a record there has no ulid, and the
  // press does nothing.
  const openUnit = (type: UnitType) => {
    const ulid = costs[type]?.ulid;
    if (ulid) router.push({ pathname: '/equipment/[ulid]', params: { ulid } });
  };

  // Built once and placed either before or after the fuel fields below. Until the costs are
  // complete it holds no figures, just UnreadCosts.
  const result = (
    <>
      <UnreadCosts costs={costs} />
      {costs.isComplete ? (
        <>
          {week ? <WeekResult week={week} /> : null}
          {load ? <LoadResult load={load} /> : null}
          {week || load ? null : (
            <AppText variant="caption" align="center">
              {t(isReadable(form, mode) ? `profit.${mode}Empty` : 'common.fixMarked')}
            </AppText>
          )}
          <FixedCostsCard
            lines={costs.fixedLines}
            totalWeeklyCents={priced.profile.fixedWeeklyCents}
            weekMiles={week?.allMiles ?? null}
            loadDays={load?.days ?? null}
            missing={costs.missing}
            unitNames={unitNames}
            onOpenUnit={openUnit}
          />
        </>
      ) : null}
    </>
  );

  return (
    <Screen>
      <AppHeader
        title={t('profit.title')}
        wrapsTitle
        onBack={useCloseScreen()}
        right={
          <IconButton
            icon={Settings2}
            label={t('profit.editCosts')}
            onPress={editCosts}
            size={22}
            color={colors.onDark}
            style={{ margin: -spacing.md }}
            testID="profit-settings"
          />
        }
      />
      <ContentSheet keyboardAware contentStyle={layout.stack}>
        <CostsCard
          units={dotted(unitNames.truck ?? (isTruckKnown ? t('profit.noTruck') : '—'), unitNames.trailer)}
          profile={costs.isComplete ? priced.profile : null}
          onAddCosts={costs.ready && costs.isComplete && !costs.hasCosts ? editCosts : undefined}
        />
        <SegmentedControl
          surface="onLight"
          value={mode}
          onChange={setMode}
          options={[
            { value: 'week', label: t('profit.tabWeek') },
            { value: 'load', label: t('profit.tabLoad') },
          ]}
        />
        <Inputs form={form} onChange={change} />
        {fuelPlace === 'first' ? null : result}
        {fuelPlace ? (
          <FuelInputs
            form={form}
            onChange={change}
            truckFuelCents={isTruckKnown ? costs.profile.fuelCentsPerMile : null}
          />
        ) : null}
        {fuelPlace === 'first' ? result : null}
      </ContentSheet>
    </Screen>
  );
}
