/*
 * Lists the ways to practise: review, exam and glossary. The stats only change labels and whether
 * the review can be opened; the other two rows always lead on.
 */
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import { AppText, BookOpen, colors, Group, ListRow, RotateCcw, ShieldCheck } from '@/kit';
import type { AcademyStats } from '../data/records';

/** `isUnread`: the figures are on their way or could not be read, which is not the same as having nothing to review. */
export function PracticeRows({ stats, isUnread }: { stats: AcademyStats | null | undefined; isUnread: boolean }) {
  const { t } = useTexts();
  const router = useRouter();
  // With 3 due the row shows the count and opens the review. With 0, or without stats, it gets no
  // press handler.
  const due = stats?.review_due ?? 0;
  // Null is kept apart from 0: a best result of 0 is shown as a percentage, while null shows the
  // hint.
  const best = stats?.elp_best ?? null;
  // Used only when nothing is due; unread figures get the neutral label instead of a claim that
  // there is nothing to review.
  const withoutDue = t(isUnread ? 'academy.review' : 'academy.reviewNone');
  return (
    <Group title={t('academy.quickPractice')} footnote={t('academy.voiceTipAndroid')}>
      <ListRow
        icon={RotateCcw}
        label={due > 0 ? t('academy.reviewDue', { count: due }) : withoutDue}
        onPress={due > 0 ? () => router.push('/academy/review') : undefined}
        divider
        testID="academy-review"
      />
      <ListRow
        icon={ShieldCheck}
        label={t('academy.exam.title')}
        right={
          <AppText variant="label" color={colors.accentPurple}>
            {best === null ? t('academy.exam.hint') : t('academy.exam.best', { percent: best })}
          </AppText>
        }
        onPress={() => router.push('/academy/exam')}
        divider
        testID="academy-exam"
      />
      <ListRow
        icon={BookOpen}
        label={t('academy.glossary')}
        onPress={() => router.push('/academy/glossary')}
        testID="academy-glossary"
      />
    </Group>
  );
}
