/*
 * Shows the current week's gross, its progress toward the goal and a few trip figures, in a dark
 * or a light frame. One query feeds everything: a week that has been read stays on screen even
 * when a later read fails, an error shows only when there is no week at all, and a skeleton fills
 * the time before that. The clamped progress drives both the bar and the haptic that marks
 * reaching the goal.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { failureText } from '@/core/form/failures';
import { useToday } from '@/core/screen/useNow';
import {
  AnimatedAmount,
  AppText,
  Button,
  Card,
  colors,
  Figures,
  layout,
  NavyCard,
  Skeleton,
  spacing,
  Target,
  Touchable,
  TouchMargin,
} from '@/kit';
import { haptic } from '@/platform/device/haptics';
import { onNavy } from '../shared/onNavy';
import { useMoneyTexts } from '../shared/useMoneyTexts';
import { useCurrentWeek } from './currentWeek';
import { GoalBar } from './GoalBar';
import type { CurrentWeek } from './records';

/**
 * Each tone brings its own frame component along with its colors, so the markup below is shared
 * between the two.
 */
const TONES = {
  dark: {
    Frame: NavyCard,
    ink: colors.onDark,
    muted: colors.onDarkMuted,
    accent: onNavy.blue,
    track: colors.onDarkRule,
  },
  light: { Frame: Card, ink: colors.ink, muted: colors.muted, accent: colors.accentPurple, track: colors.chipBg },
};

type LiveEarningsCardProps = { onSetGoal: () => void; tone?: keyof typeof TONES; testID?: string };

/**
 * Clamps to 0 to 100 and takes a missing week or percentage as 0: 120 gives 100, and -5 gives 0. A
 * goal counts as reached at exactly 100 after clamping, so 99.6 is not there yet.
 */
const fillOf = (week?: CurrentWeek) => Math.min(100, Math.max(0, week?.progress_pct ?? 0));

/** This week's gross against the weekly goal. Without signal it may still be an earlier week's: then its dates show. */
export function LiveEarningsCard({ onSetGoal, tone = 'dark', testID }: LiveEarningsCardProps) {
  const { t, day } = useMoneyTexts();
  const { data: week, error, refetch } = useCurrentWeek();
  const today = useToday();
  // Dates in year-month-day form sort as text. A week ending 2026-12-26 is still current on that
  // day and is over on 2026-12-27. Without an end date it never counts as over.
  const isOver = !!week?.week_end && week.week_end < today;
  const { Frame, ink, muted } = TONES[tone];
  const isDark = tone === 'dark';

  const isReached = fillOf(week) === 100;
  // Starts from the first render, so a card that opens on a cached week already at its goal gives
  // no haptic.
  const wasReached = useRef(isReached);
  // Fires on the step from not reached to reached. Going from 100 to 120 leaves the flag unchanged
  // and the effect idle; dropping to 80 arms it again for the next time.
  useEffect(() => {
    if (isReached && !wasReached.current) haptic('success');
    wasReached.current = isReached;
  }, [isReached]);

  return (
    <Frame testID={testID}>
      <View style={layout.rowSm}>
        <AppText variant={isDark ? 'micro' : 'label'} color={muted} style={layout.fill}>
          {isOver
            ? `${day(week.week_start)} – ${day(week.week_end)}`
            : t(isDark ? 'earnings.thisWeek' : 'home.redesign.thisWeek')}
        </AppText>
        {week?.days_left == null || isOver ? null : (
          <AppText variant="caption" color={muted}>
            {t('earnings.daysLeft', { count: week.days_left })}
          </AppText>
        )}
      </View>
      {week ? (
        <>
          <AnimatedAmount cents={week.gross_cents ?? 0} variant="hero" color={ink} />
          {isDark && (week.total_miles ?? 0) > 0 ? <Stats week={week} isDark /> : null}
          <Goal week={week} tone={tone} onSetGoal={onSetGoal} />
          {isDark ? null : <Stats week={week} isDark={false} />}
        </>
      ) : error ? (
        <View style={[layout.rowSm, styles.below]}>
          <AppText color={ink} style={layout.fill}>
            {failureText(error, t)}
          </AppText>
          <Button variant="secondary" label={t('common.retry')} onPress={() => refetch()} />
        </View>
      ) : (
        <>
          {/* As high as a week with a goal. */}
          <View style={[styles.waiting, isDark && styles.faint]}>
            <Skeleton width="55%" height={38} />
            <Skeleton width="80%" height={29} />
            {isDark ? <Skeleton height={32} /> : null}
          </View>
          {isDark ? null : <Stats week={{}} isDark={false} />}
        </>
      )}
    </Frame>
  );
}

/**
 * The dark card shows this row above the goal and only when there are miles; the light one shows
 * it below, and also while loading, with an empty week. Zero or missing miles become a dash, but
 * zero trips stay "0", since only a missing count gets the dash.
 */
function Stats({ week, isDark }: { week: CurrentWeek; isDark: boolean }) {
  const { t, dollars, miles } = useMoneyTexts();
  const driven = week.total_miles ?? 0;
  return (
    <Figures
      onDark={isDark}
      divided={!isDark}
      figures={[
        { label: t('home.rpm'), value: dollars(week.rpm_cents) },
        { label: t(isDark ? 'home.distance' : 'home.miles'), value: driven > 0 ? miles(driven) : '—' },
        { label: t('home.trips'), value: String(week.trips ?? '—') },
      ]}
    />
  );
}

type GoalProps = { week: CurrentWeek; tone: keyof typeof TONES; onSetGoal: () => void };

/**
 * A null or absent goal turns the section into a button for setting one. Otherwise the bar uses
 * the clamped percentage while the caption keeps the server's own, so a week at 120 has a full bar
 * in the success color and still reads 120%.
 */
function Goal({ week, tone, onSetGoal }: GoalProps) {
  const { t, dollars } = useMoneyTexts();
  const { muted, accent, track } = TONES[tone];
  if (week.goal_cents == null) {
    return (
      <Touchable onPress={onSetGoal} style={[layout.rowSm, styles.below]}>
        <Target size={16} color={accent} />
        <AppText variant="bodyStrong" color={accent}>
          {t('earnings.setGoal')}
        </AppText>
        <TouchMargin y={12} />
      </Touchable>
    );
  }
  const fill = fillOf(week);
  return (
    <View style={[layout.stackSm, styles.below]}>
      <GoalBar fill={fill} color={fill === 100 ? colors.success : accent} trackColor={track} />
      <AppText variant="caption" color={muted}>
        {t('earnings.goalProgress', { pct: week.progress_pct ?? 0, goal: dollars(week.goal_cents) })}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  below: { marginTop: spacing.md },
  waiting: { gap: spacing.md, marginTop: spacing.sm },
  faint: { opacity: 0.2 },
});
