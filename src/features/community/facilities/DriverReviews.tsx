/*
 * Shows the reviews of a facility as cards, each with a button to report it, or an invitation when
 * there are none. A report goes out only after the user has confirmed it, and a failure is shown
 * in a message.
 */
import { StyleSheet, View } from 'react-native';
import { askToConfirm } from '@/core/form/askToConfirm';
import { showFailure } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { AppText, Card, colors, Flag, formatDate, IconButton, layout, RatingStar, spacing, useOneAtATime } from '@/kit';
import { useReportReview } from './queries';
import type { FacilityReview } from './records';

/** What drivers say of a facility, without their names. */
export function DriverReviews({ reviews }: { reviews: FacilityReview[] }) {
  const { t, language } = useTexts();
  const { mutateAsync: reportReview } = useReportReview();
  // One guard serves all the cards, so it spans the question whichever flag was pressed. The
  // request isn't awaited: the guarded function ends once it has been started, and its failure is
  // handled apart.
  const report = useOneAtATime(async (reviewUlid: string) => {
    const question = { title: t('facilities.reportTitle'), message: t('facilities.reportBody') };
    if (await askToConfirm({ ...question, action: t('facilities.report') }))
      reportReview({ reviewUlid }).catch(showFailure);
  });
  // This return has to stay below the hooks, which must run in the same order whether or not there
  // are reviews.
  if (reviews.length === 0) {
    return (
      <AppText variant="caption" align="center">
        {t('facilities.beFirst')}
      </AppText>
    );
  }
  // The single star is just a sign beside the number, which is rounded to a whole one: 4.5 shows
  // as 5. A review without text is a card with its top row alone.
  return (
    <>
      <AppText variant="caption" role="heading">
        {t('facilities.driverReviews')}
      </AppText>
      {reviews.map(({ ulid, rating, created_at, text }) => (
        <Card key={ulid} elevation="list" style={layout.stackSm} testID={`review-${ulid}`}>
          <View style={layout.rowXs}>
            <RatingStar size={14} />
            <AppText variant="bodyStrong">{Math.round(rating)}</AppText>
            <AppText variant="caption" style={styles.author}>
              {`${t('facilities.anonymous')} · ${formatDate(created_at, language)}`}
            </AppText>
            <IconButton
              icon={Flag}
              size={15}
              color={colors.muted3}
              label={t('facilities.report')}
              onPress={() => report(ulid)}
              style={styles.flag}
              testID={`report-${ulid}`}
            />
          </View>
          {text ? <AppText>{text}</AppText> : null}
        </Card>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  author: { flex: 1, marginLeft: spacing.xs },
  flag: { margin: -spacing.md, marginLeft: 0 },
});
