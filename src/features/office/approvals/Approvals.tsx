import { useQueryClient } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FailedCard } from '@/core/screen/FailedCard';
import { useTexts } from '@/i18n/i18n';
import {
  AppText,
  BottomSheet,
  Button,
  Card,
  CheckCircle2,
  colors,
  EmptyState,
  layout,
  spacing,
  TextField,
} from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import { receiptSource } from '../api';
import { officeKeys } from '../keys';
import { LoadingCard, OfficePage } from '../OfficePage';
import { useApprovals } from '../queries';
import type { ApprovalKind } from '../records';
import { AdvanceCard, type Choices, ExpenseCard } from './ApprovalCards';
import { useDecisions } from './useDecisions';

/** The expenses and advances that wait for a decision: the Activity tab of the office view. */
export function Approvals() {
  const { t } = useTexts();
  const { data, error, refetch } = useApprovals();
  const decisions = useDecisions();
  const [receipt, setReceipt] = useState<string | null>(null);
  useFreshQueue();

  const choicesFor = (kind: ApprovalKind, ulid: string): Choices =>
    data?.can_decide
      ? { onApprove: () => decisions.approve({ kind, ulid }), onDecline: () => decisions.setDeclining({ kind, ulid }) }
      : null;

  return (
    <>
      <OfficePage title={t('office.approvals')}>
        {data ? (
          <View style={layout.stack}>
            {data.can_decide ? null : (
              <Card>
                <AppText variant="caption" testID="approvals-readonly">
                  {t('office.readOnly')}
                </AppText>
              </Card>
            )}
            {data.advances.length + data.expenses.length === 0 ? <AllClear /> : null}
            {data.advances.map((advance) => (
              <AdvanceCard key={advance.ulid} advance={advance} choices={choicesFor('advance', advance.ulid)} />
            ))}
            {data.expenses.map((expense) => (
              <ExpenseCard
                key={expense.ulid}
                expense={expense}
                choices={choicesFor('expense', expense.ulid)}
                onShowReceipt={() => setReceipt(expense.ulid)}
              />
            ))}
          </View>
        ) : error ? (
          <FailedCard error={error} onRetry={refetch} />
        ) : (
          <LoadingCard />
        )}
      </OfficePage>
      <DeclineSheet {...decisions} />
      <BottomSheet visible={receipt !== null} onClose={() => setReceipt(null)} closeLabel={t('common.close')}>
        {receipt ? <Picture {...receiptSource(receipt)} fit="contain" style={styles.receipt} /> : null}
      </BottomSheet>
    </>
  );
}

/** The tab stays mounted and the queue is not polled: each showing reads it again, unless it is still fresh. */
function useFreshQueue() {
  const client = useQueryClient();
  useFocusEffect(
    useCallback(() => {
      void client.refetchQueries({ queryKey: officeKeys.approvals, stale: true }, { cancelRefetch: false });
    }, [client]),
  );
}

function AllClear() {
  const { t } = useTexts();
  return (
    <Card>
      <EmptyState
        icon={<CheckCircle2 size={28} color={colors.success} />}
        title={t('office.allClear')}
        message={t('office.allClearHint')}
      />
    </Card>
  );
}

function DeclineSheet({ declining, setDeclining, note, setNote, confirmDecline }: ReturnType<typeof useDecisions>) {
  const { t } = useTexts();
  return (
    <BottomSheet
      visible={declining !== null}
      onClose={() => setDeclining(null)}
      closeLabel={t('common.cancel')}
      testID="approval-decline-sheet"
    >
      <View style={layout.stack}>
        <AppText variant="h2" role="heading">
          {t('office.declineTitle')}
        </AppText>
        <TextField
          label={t('office.declineReason')}
          placeholder={t('office.declinePlaceholder')}
          value={note}
          onChangeText={setNote}
          multiline
          inputStyle={styles.note}
          testID="approval-decline-note"
        />
        <Button
          variant="secondary"
          label={t('office.decline')}
          onPress={confirmDecline}
          fullWidth
          testID="approval-decline-confirm"
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  note: { maxHeight: 140 },
  receipt: { height: 520, flexShrink: 1, margin: spacing.sm },
});
