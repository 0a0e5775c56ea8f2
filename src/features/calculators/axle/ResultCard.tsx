/*
 * Shows whether a weighed rig is legal, with a bar for each axle group and a line for each fault
 * that the bars can't express. The verdict is taken from axles.ok and not worked out again, so it
 * can be negative while no bar is red. Problems then gives the reason.
 */
import { View } from 'react-native';
import { AppText, Card, CheckCircle2, colors, layout, ProgressBar, TriangleAlert } from '@/kit';
import { tintedBox } from '../shared/tintedBox';
import { useFormats } from '../shared/useFormats';
import { type AxleGroups, feetInches, nearest } from './rig';

/**
 * Each row holds a text key, the field with the weight and the field with its limit. The constant
 * types let both fields index AxleGroups directly.
 */
const GROUPS = [
  ['axle.steer', 'steer', 'steer_limit'],
  ['axle.drives', 'drive', 'drive_limit'],
  ['axle.trailer', 'trailer', 'trailer_limit'],
  ['axle.gross', 'gross', 'gross_allowed'],
] as const;

/** Above this share of its limit a group is close. */
const CLOSE = 0.97;

const VERDICTS = {
  legal: { Icon: CheckCircle2, color: colors.success, backgroundColor: colors.successBg },
  notLegal: { Icon: TriangleAlert, color: colors.danger, backgroundColor: colors.dangerBg },
};

export function ResultCard({ axles }: { axles: AxleGroups }) {
  const { t, grouped } = useFormats();
  const verdict = axles.ok ? 'legal' : 'notLegal';
  const { Icon, color, backgroundColor } = VERDICTS[verdict];
  return (
    <Card style={layout.stack} testID="axle-result">
      <View style={[tintedBox, layout.row, { backgroundColor }]}>
        <Icon size={22} color={color} />
        <AppText variant="cardTitle" color={color} aria-live="polite" style={layout.fill}>
          {t(`axle.${verdict}`)}
        </AppText>
      </View>
      <Groups axles={axles} />
      <Problems axles={axles} />
      <AppText variant="caption">
        {t('axle.bridgeLine', {
          outer: axles.outer_bridge_ft,
          allowed: grouped(axles.gross_allowed),
          inner: axles.inner_bridge_ft,
          innerAllowed: grouped(axles.inner_allowed),
        })}
      </AppText>
    </Card>
  );
}

/**
 * Gives the filled share and colour of one bar. At a limit of 12,000, a weight of 11,640 is
 * exactly 0.97 and stays in the success colour, 12,000 gets the warning and 12,001 the danger
 * colour.
 */
export function groupBar(lbs: number, limit: number): { share: number; color: string } {
  // A negative weight gives an empty bar and an excess a full one. The floor of 1 under the limit
  // keeps 0 / 0 from becoming NaN.
  const fraction = Math.min(1, Math.max(0, lbs / Math.max(1, limit)));
  const withinLimit = fraction > CLOSE ? colors.warning : colors.success;
  // The excess is judged on the pounds, because the fraction is capped at 1 and can't show it.
  return { share: nearest(fraction * 100) / 100, color: lbs > limit ? colors.danger : withinLimit };
}

function Groups({ axles }: { axles: AxleGroups }) {
  const { t, grouped } = useFormats();
  return GROUPS.map(([label, group, limit]) => (
    <View key={group} style={layout.stackXs} testID={`axle-group-${group}`}>
      <View style={layout.row}>
        <AppText variant="label" style={layout.fill}>
          {t(label)}
        </AppText>
        <AppText variant="cardTitle" color={axles[group] > axles[limit] ? colors.danger : colors.ink}>
          {grouped(axles[group])}
          <AppText variant="caption">{` / ${grouped(axles[limit])}`}</AppText>
        </AppText>
      </View>
      <ProgressBar height={8} {...groupBar(axles[group], axles[limit])} />
    </View>
  ));
}

/** What is wrong although no bar shows it. */
function Problems({ axles }: { axles: AxleGroups }) {
  const { t, grouped } = useFormats();
  // Drives and trailer can each be within their limit and still be too heavy together: 33,500 and
  // 33,500 against 65,500 allowed is 1,500 over.
  const innerOver = axles.drive + axles.trailer - axles.inner_allowed;
  // Several lines can show at once. Without a kingpin limit kpra_max_in is null, and there is no
  // length to name.
  return [
    !axles.balanced && t('axle.unbalanced'),
    innerOver > 0 && t('axle.innerOver', { lbs: grouped(innerOver) }),
    !axles.kpra_ok && axles.kpra_max_in !== null && t('axle.kpraOver', { max: feetInches(axles.kpra_max_in) }),
  ].map((problem) =>
    problem ? (
      <AppText key={problem} variant="caption" color={colors.danger}>
        {problem}
      </AppText>
    ) : null,
  );
}
