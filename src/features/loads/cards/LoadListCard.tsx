/*
 * Lays out the card that a single load and a trip share, from plain values that the caller has
 * already worked out. The top row joins number and pickup day beside the caller's badge, the
 * middle row sets the two stops against the price, and the bottom row holds whichever figures are
 * known. Only the formatting depends on the language; the card keeps no state, and the whole of it
 * is one press target.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  amountOrDash,
  Badge,
  Card,
  ChevronRight,
  colors,
  distanceText,
  dotted,
  formatCents,
  type LucideIcon,
  layout,
  numberFormat,
  radius,
  spacing,
  Touchable,
} from '@/kit';
import { stopLabel } from '../places';
import type { LoadStop } from '../records';
import { formatStopDay, formatStopTime } from '../times';

type LoadListCardProps = {
  /**
   * Null falls back to the translated word for an assignment, so the top row is not left without a
   * name.
   */
  number: string | null;
  numberIcon?: LucideIcon;
  /** A badge. */
  status: ReactElement;
  origin: LoadStop | null;
  destination: LoadStop | null;
  rateCents: number | null;
  /**
   * A null figure is left out of the bottom row, while 0 is still shown, since the checks are for
   * null alone.
   */
  miles: number | null;
  deadheadMiles: number | null;
  rpmCents: number | null;
  /** The load or trip is over, and the driver has been or will be paid: the price is green. */
  paid?: boolean;
  /** The pay week. */
  week?: string | null;
  onPress: () => void;
  testID: string;
};

/** What the cards of single loads and of trips have in common. */
export function LoadListCard({
  number,
  numberIcon: NumberIcon,
  status,
  origin,
  destination,
  rateCents,
  paid = false,
  onPress,
  testID,
  ...figures
}: LoadListCardProps) {
  // The rest object figures holds what was not destructured above: miles, deadheadMiles, rpmCents
  // and week. A prop added to the type but not named there would end up in Figures as well.
  const { t, language } = useTexts();
  return (
    <Touchable onPress={onPress} pressedOpacity={0.85} testID={testID}>
      <Card style={layout.stack}>
        <View style={layout.rowSm}>
          {NumberIcon ? <NumberIcon size={14} color={colors.accentPurple} strokeWidth={2} /> : null}
          <AppText variant="caption" numberOfLines={2} style={layout.fill}>
            {dotted(number ?? t('home.assignment'), formatStopDay(origin?.scheduled_at, language))}
          </AppText>
          {status}
        </View>
        <View style={layout.rowSm}>
          <View style={layout.fill} testID={`${testID}-route`}>
            <End stop={origin} isPickup />
            <End stop={destination} />
          </View>
          <View style={styles.price}>
            <AppText
              variant="cardTitle"
              color={paid ? colors.success : undefined}
              numberOfLines={1}
              adjustsFontSizeToFit
              style={styles.amount}
              testID={`${testID}-price`}
            >
              {amountOrDash(rateCents, language)}
            </AppText>
            <ChevronRight size={16} color={colors.faint2} strokeWidth={2} />
          </View>
        </View>
        <Figures {...figures} testID={testID} />
      </Card>
    </Touchable>
  );
}

/**
 * One end of the route. The pickup gets a ring and a dashed line that fills the rest of the rail;
 * its bottom padding makes the row taller, so the line reaches towards the dot of the destination.
 * A missing stop shows a dash, and a time that can't be formatted leaves no empty line.
 */
function End({ stop, isPickup = false }: { stop: LoadStop | null; isPickup?: boolean }) {
  const { language } = useTexts();
  const time = formatStopTime(stop?.scheduled_at, language);
  return (
    <View style={styles.end}>
      <View style={styles.rail}>
        <View style={[styles.mark, isPickup ? styles.ring : styles.dot]} />
        {isPickup ? <View style={styles.way} /> : null}
      </View>
      <View style={[layout.fill, isPickup && styles.pickup]}>
        <AppText variant="bodyStrong" numberOfLines={1}>
          {stopLabel(stop) ?? '—'}
        </AppText>
        {time ? <AppText variant="caption">{time}</AppText> : null}
      </View>
    </View>
  );
}

type FiguresProps = Pick<LoadListCardProps, 'miles' | 'deadheadMiles' | 'rpmCents' | 'week' | 'testID'>;

function Figures({ miles, deadheadMiles, rpmCents, week, testID }: FiguresProps) {
  const { t, language } = useTexts();
  // Without this return, a card with no figures would still draw the hairline and padding of an
  // empty row.
  if (miles === null && deadheadMiles === null && rpmCents === null && !week) return null;
  // Deadhead miles are grouped by language: 1624 becomes 1,624 in English.
  const grouped = (number: number) => numberFormat(language).format(number);
  return (
    <View style={[layout.rowSm, styles.figures]}>
      {miles === null ? null : <AppText variant="label">{distanceText(miles, t, language)}</AppText>}
      {deadheadMiles === null ? null : <Badge>{t('loads.card.deadhead', { miles: grouped(deadheadMiles) })}</Badge>}
      {rpmCents === null ? null : (
        <Badge tone="success">{t('loads.card.rpm', { amount: formatCents(rpmCents, 'USD', language) })}</Badge>
      )}
      {week ? (
        <AppText variant="caption" style={styles.week} testID={`${testID}-week`}>
          {week}
        </AppText>
      ) : null}
    </View>
  );
}

/**
 * The rail and the marks share this width, which keeps the ring, the line and the dot on one axis.
 */
const MARK = 10;

const styles = StyleSheet.create({
  end: { flexDirection: 'row', gap: spacing.sm },
  rail: { width: MARK, alignItems: 'center', paddingTop: 4 },
  mark: { width: MARK, height: MARK, borderRadius: radius.full },
  ring: { borderWidth: 2, borderColor: colors.accentPurple },
  dot: { backgroundColor: colors.accentPurple },
  // Android dashes a border only when all four sides have it.
  way: { flex: 1, width: 0, marginVertical: 2, borderWidth: 0.5, borderStyle: 'dashed', borderColor: colors.faint2 },
  pickup: { paddingBottom: spacing.md },
  price: { maxWidth: '45%', flexDirection: 'row', alignItems: 'center', gap: 2 },
  amount: { flexShrink: 1 },
  figures: { paddingTop: spacing.md, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.hairline },
  week: { marginLeft: 'auto' },
});
