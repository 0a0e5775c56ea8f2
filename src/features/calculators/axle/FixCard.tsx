/*
 * Tells the user how to make an overloaded or badly placed rig legal, from a result that was
 * worked out beforehand. Advice picks one remedy, and the caption under it says how much weight
 * one hole or one notch moves.
 */
import type { TextKey } from '@/i18n/i18n';
import { AppText, Card, colors, layout } from '@/kit';
import { useFormats } from '../shared/useFormats';
import type { AxleResult } from './computeAxles';
import { AXLE_DEFAULTS } from './rig';

type FixCardProps = { result: AxleResult; holeInches: number };

/** What to do about a rig that isn't legal. */
export function FixCard({ result, holeInches }: FixCardProps) {
  const { t, grouped } = useFormats();
  const { per_hole_lbs, per_notch_lbs } = result;
  // A ticket without both bobtail weights has no figure per notch, so the caption then speaks of
  // holes alone.
  return (
    <Card style={layout.stackSm} testID="axle-fix">
      <AppText variant="micro" role="heading">
        {t('axle.howToFix')}
      </AppText>
      <Advice result={result} holeInches={holeInches} />
      <AppText variant="caption">
        {per_notch_lbs === null
          ? t('axle.perHole', { hole: grouped(per_hole_lbs) })
          : t('axle.perHoleNotch', { hole: grouped(per_hole_lbs), notch: grouped(per_notch_lbs) })}
      </AppText>
    </Card>
  );
}

function Advice({ result: { suggestion, over_gross_by, load_shift_ft }, holeInches }: FixCardProps) {
  const { t, grouped } = useFormats();
  // The sign picks the text and the size fills it: -3 holes of 6 inches give the forward text with
  // 3 and 18. Zero steps draw nothing, so a slide without a notch change is a single line.
  const move = (steps: number, inchesEach: number, negative: TextKey, positive: TextKey) => {
    const n = Math.abs(steps);
    if (n === 0) return null;
    return (
      <AppText variant="h3">{t(steps < 0 ? negative : positive, { n, count: n, inches: n * inchesEach })}</AppText>
    );
  };

  if (suggestion) {
    const { steer, drive, trailer } = suggestion.axles;
    return (
      <>
        {move(suggestion.holes, holeInches, 'axle.slideForward', 'axle.slideBack')}
        {move(suggestion.notches, AXLE_DEFAULTS.notch_in, 'axle.fifthBack', 'axle.fifthForward')}
        <AppText variant="caption" color={colors.ink}>
          {t('axle.thenWeights', { steer: grouped(steer), drive: grouped(drive), trailer: grouped(trailer) })}
        </AppText>
      </>
    );
  }
  // No slide helps from here on. Excess gross weight is named first, since load_shift_ft is null
  // in that case too.
  if (over_gross_by > 0 || load_shift_ft === null) {
    return (
      <AppText variant="h3" color={colors.danger}>
        {over_gross_by > 0 ? t('axle.overGross', { lbs: grouped(over_gross_by) }) : t('axle.cannotSlide')}
      </AppText>
    );
  }
  return move(load_shift_ft, 12, 'axle.shiftForward', 'axle.shiftBack');
}
