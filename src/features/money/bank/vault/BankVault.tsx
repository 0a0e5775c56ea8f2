/*
 * Draws the bank's history as one scrolling list whose header holds the accounts card, a failed
 * read of the accounts and the link to the inbox. Accounts and transactions are read by separate
 * queries, and the accounts decide whether any transactions show. The number of unfiled ones comes
 * from a third query, inside ToFileCard.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { List } from '@/core/screen/List';
import { Unread } from '@/core/screen/Unread';
import { usePullRefresh } from '@/core/screen/usePullRefresh';
import { useRouter } from '@/core/screen/useRouter';
import { useTexts } from '@/i18n/i18n';
import {
  ContentSheet,
  colors,
  EmptyState,
  Inbox,
  LinkCard,
  layout,
  radius,
  Skeleton,
  spacing,
  tabBarClearance,
} from '@/kit';
import { useBankAccounts, useBankTransactions, useUnfiledCount } from '../queries';
import { AccountsCard } from './AccountsCard';
import { HistoryRow } from './HistoryRow';

/** The Money tab's view of the bank. It is the tab's whole body, since a year of transactions needs a list. */
export function BankVault({ tabs }: { tabs?: ReactNode }) {
  const { t } = useTexts();
  const accounts = useBankAccounts();
  const transactions = useBankTransactions();
  // False while the accounts load, after a failed first load and for an empty list. Rows, inbox
  // link and empty state all wait for at least one known account.
  const isLinked = Boolean(accounts.data?.data.length);
  // The transactions query runs whether or not an account is linked, so rows that are already in
  // the cache are held back here. The [] also covers a list that hasn't arrived.
  const rows = (isLinked && transactions.data?.data) || [];

  // Used only when an account is linked. Data without rows means that the server answered with an
  // empty list; no data means that the read is still running or has failed.
  const whenNoRows = transactions.data ? (
    <EmptyState title={t('bank.vault.empty')} message={t('bank.syncNote')} />
  ) : (
    <Unread read={transactions}>
      <Skeleton height={180} radius={radius.card} />
    </Unread>
  );
  // A row begins a day when its date differs from that of the row before: dates 3, 3, 2 give
  // headings to the first and third rows. Nothing is sorted here, so a day whose rows arrive apart
  // would get several headings.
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

/**
 * A component of its own, so that the vault reads the inbox count only once an account is linked
 * and this is mounted.
 */
function ToFileCard() {
  const { t } = useTexts();
  const router = useRouter();
  const count = useUnfiledCount();
  // 0 also stands for a count that isn't known, so no card shows while the inbox loads.
  if (count === 0) return null;
  return (
    <LinkCard
      icon={<Inbox size={20} color={colors.warning} />}
      title={t('bank.reviewInbox', { count })}
      style={{ backgroundColor: colors.warningBg }}
      onPress={() => router.push('/bank/inbox')}
    />
  );
}

const styles = StyleSheet.create({
  sheet: { padding: 0, paddingBottom: 0 },
  head: { marginBottom: spacing.md },
});
