/*
 * Shows what has become of an attempt as one of four views: a spinner while it is sent, a notice
 * while it waits, the server's message when it is refused, or the XP earned with the day's
 * figures. The checks return one after another, so the code after the last of them deals only with
 * an outcome that carries `xp` and `stats`.
 */
import { ActivityIndicator, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, Flame, layout } from '@/kit';
import { useIsStored } from '@/outbox/useOfflineQueue';
import { academyColors } from '../academyColors';
import type { AttemptOutcome } from '../data/attempts';

/** What has become of the attempt so far. */
export function Outcome({ outcome }: { outcome: AttemptOutcome | 'sending' }) {
  const { t } = useTexts();
  const isStored = useIsStored();
  // 'sending' is a bare string without a `status`, so it has to be dealt with before
  // `outcome.status` is read.
  if (outcome === 'sending') {
    return (
      <View style={[layout.centred, layout.stackSm]} testID="academy-result-sending">
        <ActivityIndicator color={academyColors.primary} />
        <AppText variant="caption">{t('academy.result.sending')}</AppText>
      </View>
    );
  }
  // The queued text is shown only while `isStored` holds; otherwise the no-room text takes its
  // place under the same test id.
  if (outcome.status === 'queued') {
    return (
      <AppText align="center" color={colors.muted} testID="academy-result-pending">
        {t(isStored ? 'academy.result.queued' : 'offline.noRoomBody')}
      </AppText>
    );
  }
  if (outcome.status === 'rejected') {
    return (
      <AppText align="center" color={colors.danger2} role="alert" aria-live="polite" testID="academy-result-rejected">
        {t('academy.result.rejected', { message: outcome.message })}
      </AppText>
    );
  }
  const { xp, stats } = outcome;
  // Missing stats and a missing `streak_days` both count as 0, which hides the flame row; a streak
  // of 1 already shows it.
  const streak = stats?.streak_days ?? 0;
  return (
    <View style={[layout.centred, layout.stackSm]} testID="academy-result-stats">
      <AppText variant="h1" color={academyColors.primary}>
        {t('academy.result.xpEarned', { xp })}
      </AppText>
      {stats ? (
        <AppText>{t('academy.result.today', { xp: stats.xp_today ?? 0, goal: stats.daily_goal_xp ?? 0 })}</AppText>
      ) : null}
      {streak > 0 ? (
        <View style={layout.rowXs}>
          <Flame size={18} color={colors.warning} />
          <AppText variant="bodyStrong" color={colors.warning}>
            {t('academy.streak', { count: streak })}
          </AppText>
        </View>
      ) : null}
    </View>
  );
}
