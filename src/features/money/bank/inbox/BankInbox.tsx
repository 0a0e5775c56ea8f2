/*
 * Lists the transactions that wait and lets each be filed by a swipe or through a sheet of
 * choices. Both ways end in the functions of useFiling, which reports back when a filing is sent,
 * to close the sheet, or when nothing was filed, to close the rows. The rows come straight from
 * the inbox query and no copy is kept here.
 */
import { useState } from 'react';
import { List } from '@/core/screen/List';
import { Unread } from '@/core/screen/Unread';
import { useTexts } from '@/i18n/i18n';
import { AppText, BottomSheet, Card, CheckCircle2, ContentSheet, colors, EmptyState, spacing } from '@/kit';
import { useInbox } from '../queries';
import type { BankTransaction } from '../records';
import { FilingChoices } from './FilingChoices';
import { TransactionRow } from './TransactionRow';
import { useFiling } from './useFiling';

/** The transactions that wait to be filed. */
export function BankInbox() {
  const { t } = useTexts();
  const read = useInbox();
  // The transaction stays while its sheet slides out.
  const [sheet, setSheet] = useState<{ transaction?: BankTransaction; isOpen: boolean }>({ isOpen: false });
  // Sets the transaction and the flag together, so the sheet never opens with the choices of the
  // one before.
  const open = (transaction: BankTransaction) => setSheet({ transaction, isOpen: true });
  // Changes only the flag and keeps the transaction, which the sheet's content still needs during
  // the animation.
  const close = () => setSheet((current) => ({ ...current, isOpen: false }));
  // A swipe that filed nothing leaves no row open: dragging it back too far would file it the other way.
  const [closings, setClosings] = useState(0);
  // The number itself means nothing. Each change of it is the signal to the rows, which is why it
  // counts up instead of switching a flag that would need resetting.
  const closeRows = () => setClosings((count) => count + 1);
  // Leaving the sheet also counts as filing nothing: the row whose swipe opened it may still be
  // dragged aside.
  const cancel = () => {
    close();
    closeRows();
  };
  // Swipes on rows go through swipe, which the sheet's buttons don't use. A quick second flick can
  // hit the row that has just moved up, while a press in the sheet belongs to a known transaction.
  const { file, fileExpense, swipe } = useFiling({ onSent: close, onNotFiled: closeRows });
  // Undefined until the inbox has been read. The list gets an empty array in that case, but the
  // text for an empty list looks at rows itself, so "all filed" appears only after a read that
  // really found nothing.
  const rows = read.data?.data;
  const opened = sheet.transaction;

  return (
    <>
      <ContentSheet scroll={false} contentStyle={{ padding: 0, paddingBottom: 0 }}>
        <List
          topInset={0}
          data={rows ?? []}
          keyExtractor={({ ulid }) => ulid}
          ListHeaderComponent={
            rows?.length ? (
              <Card elevation="none" style={{ marginBottom: spacing.md }}>
                <AppText variant="caption">{t('bank.swipeHint')}</AppText>
              </Card>
            ) : null
          }
          ListEmptyComponent={rows ? <AllFiled /> : <Unread read={read} />}
          renderItem={({ item }) => (
            <TransactionRow
              transaction={item}
              onOpen={() => open(item)}
              onQuickExpense={() => {
                // A swipe can file an expense only with a category. With a suggestion of "repairs"
                // it is sent at once; with none the sheet opens to ask for one.
                const category = item.suggested_category;
                if (category) swipe(() => fileExpense(item, category));
                else open(item);
              }}
              onQuickPersonal={() => swipe(() => file(item, { action: 'personal' }))}
              closings={closings}
            />
          )}
          testID="bank-inbox"
        />
      </ContentSheet>
      <BottomSheet visible={sheet.isOpen} onClose={cancel} closeLabel={t('common.cancel')} testID="filing-sheet">
        {opened ? (
          <FilingChoices
            transaction={opened}
            onExpense={(category) => fileExpense(opened, category)}
            onFile={(filing) => file(opened, filing)}
          />
        ) : null}
      </BottomSheet>
    </>
  );
}

/**
 * Shown only for a list that was read and is empty; a failed or unfinished read gets Unread in its
 * place.
 */
function AllFiled() {
  const { t } = useTexts();
  return (
    <Card>
      <EmptyState
        icon={<CheckCircle2 size={24} color={colors.success} />}
        title={t('bank.inboxEmpty')}
        message={t('bank.inboxEmptyHint')}
      />
    </Card>
  );
}
