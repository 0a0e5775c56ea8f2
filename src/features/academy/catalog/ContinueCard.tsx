/*
 * Draws the navy card at the top of the catalogue, which is one large button. The lesson id in
 * `next` settles both what the card shows and where a press leads, and the lesson's state settles
 * the wording and the progress bar. The stats below are drawn in either case.
 */
import { StyleSheet, View } from 'react-native';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  ChevronRight,
  Clock,
  colors,
  dotted,
  layout,
  NavyCard,
  ProgressBar,
  radius,
  Star,
  spacing,
  Touchable,
} from '@/kit';
import type { AcademyContinue, AcademyStats } from '../data/records';
import { Metrics, ON_NAVY_LINE } from './Metrics';

const GOLD = '#f5c84a';

type ContinueCardProps = {
  next: AcademyContinue | null;
  /**
   * Null or absent stats become an empty record, so the totals still show, with their fallbacks.
   */
  stats: AcademyStats | null | undefined;
  onOpen: (ulid: string) => void;
  onPractice: () => void;
};

/** The lesson to take now, or the way to practice when none is left, over the learner's totals. */
export function ContinueCard({ next, stats, onOpen, onPractice }: ContinueCardProps) {
  const { t } = useTexts();
  // The id decides, not `next` itself: without one the press goes to practice and the all-done
  // title takes the lesson's place. A truthy id also proves to TypeScript that `next` is there.
  const ulid = next?.lesson_ulid;
  const isResuming = next?.state === 'resume';
  // A lesson being resumed shows its percentage, with 0 standing in for a missing one. Otherwise
  // the id chooses between the "next" and the "all done" wording.
  const status = isResuming
    ? t('academy.continueCard.inProgress', { pct: next.progress_percent ?? 0 })
    : t(ulid ? 'academy.continueCard.nextPill' : 'academy.continueCard.allDoneLabel');
  return (
    <Touchable onPress={() => (ulid ? onOpen(ulid) : onPractice())} pressedOpacity={0.92} testID="academy-continue">
      <NavyCard testID="academy-continue-card">
        <View style={layout.stack}>
          <View style={layout.rowXs}>
            <View style={styles.pills}>
              <Pill text={t('academy.continueCard.label')} background="rgba(96,165,250,0.22)" />
              <Pill text={status} background={isResuming ? '#16a34a' : '#2563eb'} />
            </View>
            <ChevronRight size={18} color={colors.onDarkMuted} />
          </View>
          {ulid ? <Lesson next={next} /> : <Headline text={t('academy.continueCard.allDoneTitle')} />}
          <Metrics stats={stats ?? {}} />
        </View>
      </NavyCard>
    </Touchable>
  );
}

/**
 * Fills in for a sparse record: missing minutes count as 1 and missing XP as 0, so a resumed
 * lesson with nothing but an id reads "≈ 1 min left" and "+0 XP".
 */
function Lesson({ next }: { next: AcademyContinue }) {
  const { t } = useTexts();
  const isResuming = next.state === 'resume';
  // Null means no bar, which differs from 0. A resumed lesson at 40 gets a share of 0.4, and one
  // at 0 an empty track; one without a percentage gets no bar, though its pill says 0%.
  const percent = isResuming ? (next.progress_percent ?? null) : null;
  return (
    <>
      <View style={layout.stackXs}>
        <AppText variant="caption" color={colors.onDarkMuted} numberOfLines={1}>
          {dotted(next.course_title, next.unit_title)}
        </AppText>
        <Headline text={next.lesson_title ?? ''} numberOfLines={2} />
      </View>
      <View style={layout.rowXs}>
        <Clock size={14} color={colors.onDarkMuted} />
        <AppText variant="label" color={colors.onDarkMuted}>
          {t(`academy.continueCard.${isResuming ? 'minutesLeft' : 'minutes'}`, { count: next.minutes ?? 1 })}
        </AppText>
        <View style={styles.dot} />
        <Star size={14} color={GOLD} fill={GOLD} />
        <AppText variant="label" color={colors.onDarkMuted}>
          {t('academy.xpReward', { xp: next.xp_reward ?? 0 })}
        </AppText>
      </View>
      {percent === null ? null : (
        <ProgressBar share={percent / 100} color="#4ade80" track={ON_NAVY_LINE} testID="academy-continue-progress" />
      )}
    </>
  );
}

/**
 * The line limit is passed on when given, so a lesson title stops at two lines and the all-done
 * title has no limit.
 */
const Headline = ({ text, ...lines }: { text: string; numberOfLines?: number }) => (
  <AppText variant="h2" color={colors.onDark} style={styles.headline} {...lines}>
    {text}
  </AppText>
);

const Pill = ({ text, background }: { text: string; background: string }) => (
  <View style={[styles.pill, { backgroundColor: background }]}>
    <AppText variant="caption" color={colors.onDark}>
      {text}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  pills: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing.xs },
  pill: { paddingVertical: spacing.xs, paddingHorizontal: spacing.sm, borderRadius: radius.full },
  headline: { fontSize: 22 },
  dot: { width: 3, height: 3, borderRadius: 2, marginHorizontal: spacing.xs, backgroundColor: colors.onDarkFaint },
});
