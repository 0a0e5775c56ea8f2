/*
 * Shows a stop's detention clock in one of three forms: free time still running, billable time
 * running, or the final total with a button that shares the claim as text. `useClock` supplies the
 * present time, and `readClock` works out the figures from it, the server's record and the
 * departure. Between the server's answers the count moves on by the phone's clock. A periodic
 * invalidation has the load fetched again, and a new record comes in through the props.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Copy,
  colors,
  formatCents,
  formatDateTimeWithTz,
  layout,
  radius,
  spacing,
  Timer,
  Touchable,
  TouchMargin,
} from '@/kit';
import { shareText } from '@/platform/sharing/share';
import { showDialog } from '@/platform/ui/dialogs';
import { loadsKeys } from '../keys';
import { type DetentionClaim, detentionClaimText, hoursMinutes, readClock } from './detention';

/**
 * The texts show whole minutes, so a tick each half minute keeps them less than a minute behind.
 */
const TICK_MS = 30_000;
const REFRESH_MS = 120_000;

type DetentionCardProps = DetentionClaim & {
  /** The load that is read again while the clock runs; empty for none. */
  refreshUlid: string;
  testID: string;
};

/** How long the truck has been held at a stop, and what that is worth. */
export function DetentionCard({ refreshUlid, testID, ...claim }: DetentionCardProps) {
  const { t, language } = useTexts();
  const { detention, departedAt } = claim;
  const { running } = detention;
  // Stays above the early return below: hooks have to run in the same order in each render.
  const now = useClock(running, refreshUlid);
  // A running clock with a departure inside the free time hides the card too, for instance 60
  // minutes of 120.
  const { elapsed, isOver, held, hasAmount } = readClock(detention, departedAt, now);
  // A wait with nothing to bill isn't shown once it has ended.
  if (running ? departedAt && !isOver : detention.billable_minutes === 0) return null;

  const share = async () => {
    const isShared = await shareText(detentionClaimText(claim));
    if (!isShared) showDialog({ title: t('common.error') });
  };

  // Gives the title and the caption; a caption that is false or empty isn't drawn.
  const texts = () => {
    if (running && !isOver) {
      const free = t('detention.freeUntil', { time: formatDateTimeWithTz(detention.free_until, language) });
      return [t('detention.onDock', { time: hoursMinutes(elapsed) }), free];
    }
    const { amount_cents } = detention;
    const title = t(running ? 'detention.running' : 'detention.total', { time: hoursMinutes(held) });
    // Loose equality takes in a missing amount as well as null. An amount of 0 isn't a missing
    // rate and goes on to the next line, where `hasAmount` decides whether it is shown.
    if (amount_cents == null) return [title, t('detention.noRate')];
    return [title, hasAmount && t('detention.amount', { amount: formatCents(amount_cents, 'USD', language) })];
  };
  const [title, caption] = texts();
  return (
    <View accessibilityRole="summary" style={[styles.card, isOver && styles.over]} testID={testID}>
      <Timer size={18} color={isOver ? colors.warning : colors.accentPurple} strokeWidth={2} />
      <View style={layout.texts}>
        <AppText variant="bodyStrong" testID={`${testID}-${running ? 'elapsed' : 'total'}`}>
          {title}
        </AppText>
        {caption ? <AppText variant="caption">{caption}</AppText> : null}
        {running ? null : <ClaimButton onPress={share} testID={`${testID}-claim`} />}
      </View>
    </View>
  );
}

/** The present time, moving on while the server's clock runs; the server is asked for its own from time to time. */
function useClock(running: boolean, refreshUlid: string): number {
  const client = useQueryClient();
  // `Date.now` is passed uncalled, so React calls it for the initial state and not again on later
  // renders. After a stop the state keeps its last value.
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (!running) return;
    const tick = setInterval(() => setNow(Date.now()), TICK_MS);
    const refresh = setInterval(() => {
      if (refreshUlid) void client.invalidateQueries({ queryKey: loadsKeys.detail(refreshUlid) });
    }, REFRESH_MS);
    // Runs when the clock stops, the load changes or the card goes away. Without it the old
    // intervals would go on next to the new ones.
    return () => {
      clearInterval(tick);
      clearInterval(refresh);
    };
  }, [running, refreshUlid, client]);
  return now;
}

function ClaimButton({ onPress, testID }: { onPress: () => void; testID: string }) {
  const { t } = useTexts();
  return (
    <Touchable aria-label={t('detention.shareClaim')} onPress={onPress} testID={testID} style={styles.claim}>
      <Copy size={14} color={colors.accentPurple} strokeWidth={2} />
      <AppText variant="label" color={colors.accentPurple}>
        {t('detention.shareClaim')}
      </AppText>
      <TouchMargin x={8} y={8} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: spacing.sm,
    padding: spacing.md,
    borderRadius: radius.cardSm,
    backgroundColor: colors.indigoTint,
  },
  over: { backgroundColor: colors.warningBg },
  claim: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    marginTop: spacing.xs,
  },
});
