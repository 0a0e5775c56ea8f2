/*
 * Shows the queue and lets a member decide on it. The advances and expenses that were read become
 * one list, `useKeptPlaces` puts it in a steady order, and `useDecisions` gets that same list to
 * watch what leaves it. Each card calls back with its own request: approving sends at once,
 * declining opens the one `DeclineSheet` that all cards share. A second sheet shows a receipt in
 * full.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FallsAlone } from '@/core/screen/FallsAlone';
import { Unread } from '@/core/screen/Unread';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Card, CheckCircle2, colors, EmptyState, layout, spacing } from '@/kit';
import { Picture } from '@/platform/ui/Picture';
import { receiptSource } from '../api';
import { officeKeys } from '../keys';
import { LoadingCard, OfficePage } from '../OfficePage';
import { useApprovals } from '../queries';
import { AdvanceCard, type Choices, ExpenseCard } from './ApprovalCards';
import { DeclineSheet } from './DeclineSheet';
import { type ApprovalRequest, useDecisions } from './useDecisions';
import { useKeptPlaces } from './useKeptPlaces';

/** The expenses and advances that wait for a decision: the Activity tab of the office view. */
export function Approvals() {
  const { t } = useTexts();
  const read = useApprovals();
  // Undefined until there is an answer, and then both lists below count as empty; "all clear" is
  // not shown for that, as it is drawn only inside the branch that has data.
  const { data } = read;
  // Advances come before expenses. `kind` is added because the rows share one list from here on:
  // it picks the card and goes along with the decision.
  const requests = useKeptPlaces([
    ...(data?.advances ?? []).map((advance) => ({ ...advance, kind: 'advance' as const })),
    ...(data?.expenses ?? []).map((expense) => ({ ...expense, kind: 'expense' as const })),
  ]);
  const decisions = useDecisions(requests);
  // The ulid of the expense whose receipt is open; null keeps the sheet closed.
  const [receipt, setReceipt] = useState<string | null>(null);
  useFreshQueue();

  // Null unless the server says `can_decide`, which takes the buttons off the cards. Each pair of
  // callbacks is bound to its own request, so a press can't reach another one by its position in
  // the list.
  const choicesFor = (request: ApprovalRequest): Choices =>
    data?.can_decide
      ? { onApprove: () => decisions.approve(request), onDecline: () => decisions.decline(request) }
      : null;

  // Both sheets stand beside the page and not within a card, so they stay when the card that
  // opened them leaves the queue.
  return (
    <>
      <OfficePage title={t('office.approvals')} isQueue>
        {data ? (
          <View style={layout.stack}>
            {data.can_decide ? null : (
              <Card>
                <AppText variant="caption" testID="approvals-readonly">
                  {t('office.readOnly')}
                </AppText>
              </Card>
            )}
            {requests.length === 0 ? <AllClear /> : null}
            {requests.map((request) => (
              <FallsAlone key={request.ulid}>
                {request.kind === 'advance' ? (
                  <AdvanceCard advance={request} choices={choicesFor(request)} />
                ) : (
                  <ExpenseCard
                    expense={request}
                    choices={choicesFor(request)}
                    onShowReceipt={() => setReceipt(request.ulid)}
                  />
                )}
              </FallsAlone>
            ))}
          </View>
        ) : (
          <Unread read={read}>
            <LoadingCard />
          </Unread>
        )}
      </OfficePage>
      <DeclineSheet {...decisions.declining} />
      <BottomSheet visible={receipt !== null} onClose={() => setReceipt(null)} closeLabel={t('common.close')}>
        {receipt ? <Picture {...receiptSource(receipt)} fit="contain" style={styles.receipt} /> : null}
      </BottomSheet>
    </>
  );
}

/** The tab stays mounted: whenever it comes into view, the queue is read again, unless it is still fresh. */
function useFreshQueue() {
  const client = useQueryClient();
  // `useFocusEffect` runs again whenever its callback changes, so the callback is memoized:
  // without that each render in view would ask for the queue.
  useFocusEffect(
    useCallback(() => {
      // `stale: true` passes over a queue that is still fresh, and `cancelRefetch: false` lets a
      // read that is already running finish instead of starting it over.
      void client.refetchQueries({ queryKey: officeKeys.approvals, stale: true }, { cancelRefetch: false });
    }, [client]),
  );
}

/**
 * Also shown as soon as the last card has been decided on, since that card leaves the list before
 * the server answers.
 */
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

/**
 * The receipt takes 520 points where there is room and shrinks on a lower screen.
 */
const styles = StyleSheet.create({
  receipt: { height: 520, flexShrink: 1, margin: spacing.sm },
});
