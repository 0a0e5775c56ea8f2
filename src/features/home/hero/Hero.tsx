/*
 * Draws the large card of one load or trip: its status, number, both ends with their times, and
 * the figures at its foot. All of it comes from a ready model, so the card needn't know whether it
 * shows one load or several legs. The whole card is a single press target that hands the model's
 * ulid to the caller, and the caller decides where that leads.
 */
import { StyleSheet, View } from 'react-native';
import { statusLabel, statusTone } from '@/features/loads/labels';
import { stopLabel } from '@/features/loads/places';
import type { LoadStop } from '@/features/loads/records';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  ArrowDown,
  type BadgeTone,
  Calendar,
  ChevronRight,
  colors,
  formatDateTimeWithTz,
  layout,
  NavyCard,
  radius,
  spacing,
  Touchable,
} from '@/kit';
import { HeroFigures } from './HeroFigures';
import type { HeroModel } from './heroModel';

/** A load that is under way is good news here: green, where the lists have amber. */
const STATUS_COLORS: Record<BadgeTone, string> = {
  success: '#16a34a',
  warning: '#16a34a',
  info: '#2563eb',
  danger: '#dc2626',
  neutral: 'rgba(255,255,255,0.16)',
};

/**
 * Without a width the card takes the room it is given, as a lone card does. The carousel has to
 * set one, because its pages lie in a strip that scrolls sideways.
 */
type HeroProps = { model: HeroModel; width?: number; onOpen: (ulid: string) => void; testID: string };

/** One load or trip: from where to where, when, and what it pays. */
export function Hero({ model, width, onOpen, testID }: HeroProps) {
  const { t } = useTexts();
  // What is pressed and what is shown can differ: for a trip, the ulid is that of the first leg,
  // while the status is that of the first leg not yet delivered. A model without a number leaves
  // out its line altogether.
  return (
    <Touchable onPress={() => onOpen(model.ulid)} style={{ width }} pressedOpacity={0.92} testID={testID}>
      <NavyCard>
        <View style={styles.top}>
          <Pill color="rgba(96,165,250,0.24)" label={t('home.redesign.currentTrip')} />
          <View style={layout.fill} />
          <Pill
            color={STATUS_COLORS[statusTone(model.status)]}
            label={statusLabel(model.status, t)}
            testID="hero-status"
          />
          <ChevronRight size={18} color={colors.onDarkMuted} />
        </View>
        {model.number ? (
          <AppText variant="caption" color={colors.onDarkFaint} numberOfLines={1}>
            {model.number}
          </AppText>
        ) : null}
        <End stop={model.origin} testID="hero-route" />
        <ArrowDown size={16} color={colors.onDarkFaint} style={styles.arrow} />
        <End stop={model.destination} />
        <HeroFigures model={model} />
      </NavyCard>
    </Touchable>
  );
}

/**
 * Stays on one line and may shrink, so that a long status is cut short before it pushes the
 * chevron out of the card.
 */
const Pill = ({ color, label, testID }: { color: string; label: string; testID?: string }) => (
  <View style={[styles.pill, { backgroundColor: color }]}>
    <AppText variant="label" color={colors.onDark} numberOfLines={1} style={styles.pillText} testID={testID}>
      {label}
    </AppText>
  </View>
);

/**
 * Copes with a stop that is unknown or has no time: a dash stands in for the missing part, so the
 * card keeps its height and both ends stay in line. The test ID goes to the place's name, and the
 * card sets it for the origin alone, which keeps it unique within a card.
 */
function End({ stop, testID }: { stop: LoadStop | null; testID?: string }) {
  const { language } = useTexts();
  return (
    <>
      <AppText variant="h2" color={colors.onDark} numberOfLines={1} style={styles.place} testID={testID}>
        {stopLabel(stop) ?? '—'}
      </AppText>
      <View style={styles.time}>
        <Calendar size={13} color={colors.onDarkMuted} />
        <AppText variant="caption" color={colors.onDarkMuted} numberOfLines={1}>
          {formatDateTimeWithTz(stop?.scheduled_at, language)}
        </AppText>
      </View>
    </>
  );
}

/**
 * The line height of a place is set along with its size, as the larger font would otherwise keep
 * the line height of its text variant.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, marginBottom: spacing.sm },
  pill: { flexShrink: 1, paddingVertical: spacing.xs, paddingHorizontal: 10, borderRadius: radius.full },
  pillText: { fontSize: 12 },
  place: { fontSize: 22, lineHeight: 27, letterSpacing: -0.3 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  arrow: { marginVertical: spacing.xs },
});
