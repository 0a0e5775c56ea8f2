/*
 * Breaks one weekly total in cents down by year, week and day, then into its ranked lines. Where
 * the week's miles or the load's days are known, it also shows what falls on them. Costs that are
 * still missing come last, as rows that open the unit they belong to. The unit names serve both
 * the lines and those rows.
 */
import { View } from 'react-native';
import type { UnitType } from '@/features/equipment/records';
import {
  AppText,
  CalendarClock,
  Card,
  ChevronRight,
  colors,
  Figures,
  IconTile,
  Line,
  layout,
  TriangleAlert,
} from '@/kit';
import { forDays } from '../shared/round';
import { TouchableRow } from '../shared/TouchableRow';
import { useFormats } from '../shared/useFormats';
import { costLabel, rankedLines } from './fixedLines';
import { MileageShares } from './MileageShares';
import type { MissingCosts, SourcedLine } from './profile';

type MissingProps = {
  missing: MissingCosts;
  unitNames: Record<UnitType, string | null>;
  onOpenUnit: (type: UnitType) => void;
};

/**
 * Null, absent or 0 for `weekMiles` or `loadDays` leaves out the section that depends on it.
 */
type FixedCostsCardProps = MissingProps & {
  lines: SourcedLine[];
  totalWeeklyCents: number;
  weekMiles?: number | null;
  loadDays?: number | null;
};

/** What the truck costs in a week in which it doesn't run. */
export function FixedCostsCard({ lines, totalWeeklyCents, weekMiles, loadDays, ...units }: FixedCostsCardProps) {
  const { t, money } = useFormats();
  // Lines of 20,000 and 7,000 in a total of 30,000 leave 3,000 unnamed, so `rankedLines` adds a
  // third line for it; a rest of 100 or less gets none. `place` is taken after the sorting: it
  // tells the last line, which has no divider, and serves as the key, since a category may occur
  // more than once.
  const ranked = rankedLines(lines, totalWeeklyCents).map((line, place) => ({ ...line, place }));
  // A year is 52 times the weekly cents, for the total as for each line: 45,000 a week is
  // 2,340,000 a year. The yearly lines therefore differ from the yearly total by 52 times any
  // weekly rest.
  return (
    <Card style={layout.stack} testID="fixed-costs">
      <View style={layout.row}>
        <IconTile icon={CalendarClock} color={colors.accentPurple} background={colors.indigoTint} />
        <View style={layout.fill}>
          <AppText variant="cardTitle" role="heading">
            {t('profit.fixedCosts.title')}
          </AppText>
          <AppText variant="caption">{t('profit.fixedCosts.subtitle')}</AppText>
        </View>
      </View>
      <Figures
        divided
        labelsBelow
        figures={[
          { label: t('profit.fixedCosts.perYear'), value: money(totalWeeklyCents * 52) },
          { label: t('profit.fixedCosts.perWeek'), value: money(totalWeeklyCents) },
          { label: t('profit.fixedCosts.perDay'), value: money(forDays(totalWeeklyCents, 1)) },
        ]}
      />
      {ranked.length > 0 ? (
        <View testID="fixed-lines">
          {ranked.map(({ category, label, source, weeklyCents, place }) => (
            <Line
              key={place}
              title={costLabel(category, label, t)}
              captions={[source !== 'personal' && units.unitNames[source]]}
              amount={t('profit.fixedCosts.yr', { amount: money(weeklyCents * 52) })}
              amountCaption={t('profit.fixedCosts.wk', { amount: money(weeklyCents) })}
              divider={place < ranked.length - 1}
            />
          ))}
        </View>
      ) : null}
      {weekMiles ? <MileageShares weeklyCents={totalWeeklyCents} weekMiles={weekMiles} /> : null}
      {loadDays ? (
        <AppText variant="bodyStrong">
          {t('profit.fixedCosts.loadShare', { amount: money(forDays(totalWeeklyCents, loadDays)), days: loadDays })}
        </AppText>
      ) : null}
      <MissingRows {...units} />
    </Card>
  );
}

function MissingRows({ missing, unitNames, onOpenUnit }: MissingProps) {
  const { t } = useFormats();
  // The truck's costs come before the trailer's. Both may lack the same one, such as the
  // registration, so the key and the test ID need the type as well as the cost.
  const rows = (['truck', 'trailer'] as const).flatMap((type) => missing[type].map((cost) => ({ type, cost })));
  // Without this the hint below would stand alone under a card that lacks nothing.
  if (rows.length === 0) return null;
  return (
    <View>
      {rows.map(({ type, cost }) => (
        <TouchableRow key={type + cost} divider onPress={() => onOpenUnit(type)} testID={`missing-${type}-${cost}`}>
          <TriangleAlert size={16} color={colors.warning} />
          <AppText variant="label" color={colors.warning} style={layout.fill}>
            {t('profit.fixedCosts.missing', { item: costLabel(cost, null, t), unit: unitNames[type] ?? '' })}
          </AppText>
          <ChevronRight size={16} color={colors.muted3} />
        </TouchableRow>
      ))}
      <AppText variant="caption">{t('profit.fixedCosts.missingHint')}</AppText>
    </View>
  );
}
