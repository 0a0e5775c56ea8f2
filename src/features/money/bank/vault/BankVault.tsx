import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { List } from '@/core/screen/List';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  Card,
  ChevronRight,
  ContentSheet,
  colors,
  EmptyState,
  Inbox,
  layout,
  radius,
  Skeleton,
  spacing,
  Touchable,
  tabBarClearance,
} from '@/kit';
import { Unread } from '../../shared/Unread';
import { useBankAccounts, useBankTransactions, useUnfiledCount } from '../queries';
import { AccountsCard } from './AccountsCard';
import { HistoryRow } from './HistoryRow';

/** The Money tab's view of the bank. It is the tab's whole body, since a year of transactions needs a list. */
export function BankVault({ tabs }: { tabs?: ReactNode }) {
  const { t } = useTexts();
  const accounts = useBankAccounts();
  const transactions = useBankTransactions();
  const isLinked = Boolean(accounts.data?.data.length);
  const rows = (isLinked && transactions.data?.data) || [];

  const whenNoRows = transactions.data ? (
    <EmptyState title={t('bank.vault.empty')} message={t('bank.syncNote')} />
  ) : transactions.isError ? (
    <Unread read={transactions} />
  ) : (
    <Skeleton height={180} radius={radius.card} />
  );
  return (
    <ContentSheet scroll={false} contentStyle={styles.sheet}>
      <List
        {...usePullRefresh()}
        isGapless
        topInset={0}
        bottomInset={tabBarClearance}
        data={rows}
        keyExtractor={({ ulid }) => ulid}
        ListHeaderComponent={
          <View style={[layout.stack, styles.head]}>
            <AccountsCard tabs={tabs} accounts={accounts.data?.data} isLoading={accounts.isPending} />
            {accounts.isLoadingError ? <Unread read={accounts} /> : null}
            {isLinked ? <ToFileCard /> : null}
          </View>
        }
        ListEmptyComponent={isLinked ? whenNoRows : null}
        renderItem={({ item, index }) => (
          <HistoryRow
            transaction={item}
            beginsDay={item.date !== rows[index - 1]?.date}
            isFirst={index === 0}
            isLast={index === rows.length - 1}
          />
        )}
        testID="bank-vault"
      />
    </ContentSheet>
  );
}

function ToFileCard() {
  const { t } = useTexts();
  const router = useRouter();
  const count = useUnfiledCount();
  if (count === 0) return null;
  return (
    <Touchable onPress={() => router.push('/bank/inbox')}>
      <Card elevation="none" style={[layout.rowSm, styles.toFile]}>
        <Inbox size={20} color={colors.warning} />
        <AppText variant="bodyStrong" style={layout.fill}>
          {t('bank.reviewInbox', { count })}
        </AppText>
        <ChevronRight size={16} color={colors.warning} />
      </Card>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  sheet: { padding: 0, paddingBottom: 0 },
  head: { marginBottom: spacing.md },
  toFile: { backgroundColor: colors.warningBg },
});
