/*
 * Draws a link card out of the catalogue query: the data decides whether there is a card at all,
 * and its stats decide the caption. A streak above 0 gives a flame, the day count and today's XP,
 * while a streak of 0 or none gives one plain line.
 */
import { StyleSheet, View } from 'react-native';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, colors, Flame, GraduationCap, LinkCard } from '@/kit';
import { academyColors } from './academyColors';
import { useAcademyCatalog } from './data/queries';

/** The way from Home into the academy. It draws nothing until there is a course to take. */
export function AcademyHomeCard() {
  const { t } = useTexts();
  const router = useRouter();
  const catalog = useAcademyCatalog().data;
  // Absent data, a null list and an empty one all end here. The hooks stand above it because React
  // needs them to run on every render.
  if (!catalog?.courses?.length) return null;
  const streak = catalog.stats?.streak_days ?? 0;
  const today = { xp: catalog.stats?.xp_today ?? 0, goal: catalog.stats?.daily_goal_xp ?? 0 };
  return (
    <LinkCard
      icon={<GraduationCap size={22} color={academyColors.primary} />}
      title={t('academy.title')}
      caption={
        streak > 0 ? (
          <View style={styles.streak}>
            <Flame size={14} color={colors.warning} style={styles.flame} />
            <AppText variant="caption" color={colors.warning}>
              {t('academy.streak', { count: streak })}
            </AppText>
            <AppText variant="caption">{` · ${t('academy.xpToday', today)}`}</AppText>
          </View>
        ) : (
          t('academy.homeBody')
        )
      }
      onPress={() => router.push('/academy')}
      testID="home-academy"
    />
  );
}

const styles = StyleSheet.create({
  streak: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  flame: { marginRight: 4 },
});
