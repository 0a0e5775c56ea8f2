/*
 * Lists expenses for a period picked in the header. The chosen period lives here, because the
 * control in the header and the list in the sheet both need it. The add button opens the form for
 * a new expense on top of this screen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppHeader } from '@/core/screen/AppHeader';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useRouter } from '@/core/screen/useRouter';
import { ExpenseList } from '@/features/books/expenses/ExpenseList';
import { PERIODS, type Period } from '@/features/books/expenses/periods';
import { useTexts } from '@/i18n/i18n';
import { AddButton, ContentSheet, Screen, SegmentedControl, spacing } from '@/kit';

export default function ExpensesScreen() {
  const { t } = useTexts();
  const router = useRouter();
  const [period, setPeriod] = useState<Period>('all');
  // The period is also the list's `key`, so a change of period mounts a fresh list and drops
  // whatever state the old one held. The sheet neither scrolls nor pads, which leaves both to the
  // list.
  return (
    <Screen>
      <AppHeader
        title={t('expenses.title')}
        onBack={useCloseScreen()}
        right={
          <AddButton label={t('expenses.new')} onPress={() => router.push('/expenses/new')} testID="expenses-add" />
        }
      >
        <SegmentedControl
          options={PERIODS.map((value) => ({ value, label: t(`expenses.period.${value}`) }))}
          value={period}
          onChange={setPeriod}
          style={styles.periods}
        />
      </AppHeader>
      <ContentSheet scroll={false} contentStyle={{ padding: 0, paddingBottom: 0 }}>
        <ExpenseList key={period} period={period} />
      </ContentSheet>
    </Screen>
  );
}

const styles = StyleSheet.create({ periods: { marginTop: spacing.sm, marginHorizontal: spacing.screen } });
