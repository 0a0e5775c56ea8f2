/*
 * Draws the driver's drug tests from two hooks over the same query: useDrugTests gives the page
 * and the state of its read, usePendingDrugTest the one test to show in full. The rest become rows
 * of a history, further pending tests included. A page may be drawn while its read is still
 * running or has failed, so the statement that nothing is ordered waits for a read that succeeded.
 */
import { StyleSheet, View } from 'react-native';
import { FailedCard } from '@/core/screen/FailedCard';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { useSession } from '@/core/session/useSession';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Badge,
  Card,
  CheckCircle2,
  colors,
  formatDateTimeWithTz,
  Group,
  layout,
  Skeleton,
  spacing,
} from '@/kit';
import { labelOf } from '../labels';
import { type DrugTest, useDrugTests, usePendingDrugTest } from './drugTests';
import { testTitle, testTone } from './labels';
import { OpenTest } from './OpenTest';

/** The open order, and all others as a history. */
export function TestList() {
  const { t } = useTexts();
  // Outside company mode the query is disabled and no answer would come, so the mode must be
  // checked before the loading card can be chosen.
  const isCompany = useSession().mode === 'company';
  const { data: page, dataUpdatedAt, error, refetch } = useDrugTests();
  const open = usePendingDrugTest();
  if (!isCompany) return <NoneOrdered />;
  // A kept "no tests" says nothing about today: somebody who was just notified must not rely on it.
  const untilRead = error ? <FailedCard error={error} onRetry={refetch} /> : <Loading />;
  // A page alone is not enough: there must also be a time of reading above 0 and no error.
  const isRead = dataUpdatedAt > 0 && !error;
  if (!page) return untilRead;

  // Takes the place of the open test when none is pending; the history below it is drawn either
  // way.
  const withoutOrder = isRead ? <NoneOrdered /> : untilRead;
  // With A completed and B and C pending, B is open and A and C are listed. With nothing open, the
  // comparison is with undefined and every test stays.
  const others = page.tests.filter(({ ulid }) => ulid !== open?.ulid);
  return (
    <>
      {open ? (
        <FallsAlone key={open.ulid}>
          <OpenTest test={open} page={page} />
        </FallsAlone>
      ) : (
        withoutOrder
      )}
      {others.length > 0 ? (
        <Group title={t('drugTest.history')}>
          {others.map((test, index) => (
            <View key={test.ulid} style={index > 0 && layout.ruleAbove}>
              <FallsAlone>
                <PastTest test={test} />
              </FallsAlone>
            </View>
          ))}
        </Group>
      ) : null}
    </>
  );
}

function PastTest({ test }: { test: DrugTest }) {
  const { t, language } = useTexts();
  return (
    <View style={[layout.row, styles.row]} testID={`drug-test-${test.ulid}`}>
      <View style={layout.texts}>
        <AppText variant="bodyStrong">{testTitle(test, t)}</AppText>
        <AppText variant="caption">{formatDateTimeWithTz(test.ordered_at, language)}</AppText>
      </View>
      <Badge tone={testTone(test)} style={styles.badge}>
        {labelOf('drugTest.status.', test.status, t)}
      </Badge>
    </View>
  );
}

const Loading = () => (
  <Card style={layout.stack}>
    <Skeleton width="60%" height={18} />
    <Skeleton width="85%" height={12} />
  </Card>
);

function NoneOrdered() {
  const { t } = useTexts();
  return (
    <Card style={[layout.row, styles.none]}>
      <CheckCircle2 size={22} color={colors.success} />
      <AppText variant="bodyStrong" style={layout.texts}>
        {t('drugTest.none')}
      </AppText>
    </Card>
  );
}

const styles = StyleSheet.create({
  none: { minHeight: 76 },
  row: { paddingVertical: spacing.md },
  badge: { alignSelf: 'center' },
});
